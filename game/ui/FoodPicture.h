/*
 * Turns a food's number and a size into a picture file and adds that picture to a parent.
 */
#pragma once

#include <string>

#include "engine/base/Format.h"
#include "game/ui/Kit.h"

namespace dov::kit {

/// Each food has pictures in three sizes: 50, 140 and 300 points square.
enum class FoodSize { tiny, small, large };

// The size serves as an index, so the files must stay in the order of FoodSize. Food 12 in large
// gives images/illust_food_l_12.png.
inline std::string foodFile(int foodId, FoodSize size = FoodSize::small) {
    constexpr const char* files[] = {"images/illust_food_xs_%d.png", "images/illust_food_s_%d.png",
                                     "images/illust_food_l_%d.png"};
    return format(files[static_cast<int>(size)], foodId);
}

inline Sprite* food(Node* parent, int foodId, Vec2 at, FoodSize size = FoodSize::small, float scale = 1) {
    return picture(parent, foodFile(foodId, size), at, scale);
}

}  // namespace dov::kit
