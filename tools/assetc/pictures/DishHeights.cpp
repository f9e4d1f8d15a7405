/*
 * Plans one JSON file that tells how high each large food picture is and how much space lies below
 * the food. The foods are picked from the drawings already in the project; the task draws them
 * again and measures them when the plan runs. Without such drawings, no task is added.
 */
#include "tools/assetc/pictures/DishHeights.h"

#include "assetc_versions.h"

namespace dov {

namespace {

constexpr std::string_view largeFoods = "images/illust_food_l_";

/// Whether the row has a mostly opaque pixel; shadows and steam don't count.
bool isSolid(const Image& image, int y) {
    for (int x = 0; x < image.size().width; x++)
        if (image.pixel(x, y) >> 24 > 128) return true;
    return false;
}

std::string measured(const Image& image) {
    // If rows 10 to 79 of 100 are solid, `top` is 10 and `foot` 80, which gives height 70 and
    // bottom_y 20. An empty picture gives 0 for both.
    int top = 0, foot = image.size().height;
    while (top < foot && !isSolid(image, top)) top++;
    while (foot > top && !isSolid(image, foot - 1)) foot--;
    return R"({"height": )" + std::to_string(foot - top) + R"(, "bottom_y": )" +
           std::to_string(image.size().height - foot) + "}";
}

}  // namespace

void planDishHeights(Project& project) {
    std::map<std::string, Drawing> foods;
    Task task{{"json/food_l/height.json"}, picturesVersion, {}, {"illust_food_l"}};
    for (const auto& [path, drawing] : project.drawings)
        if (path.starts_with(largeFoods)) {
            // Cuts off "images/" and the four characters of ".png".
            foods[path.substr(7, path.size() - 11)] = drawing;
            // The recipe covers every drawing, so it changes as soon as one of them does.
            task.recipe += path + drawing.recipe;
        }
    if (foods.empty()) return;
    task.weight = 1e7;
    task.make = [foods](Reader& reader) {
        std::string text;
        for (const auto& [name, drawing] : foods)
            text += (text.empty() ? "{\n  \"" : ",\n  \"") + name + "\": " + measured(drawing.draw(reader));
        return std::vector{text + "\n}\n"};
    };
    project.plan.add(std::move(task));
}

}  // namespace dov
