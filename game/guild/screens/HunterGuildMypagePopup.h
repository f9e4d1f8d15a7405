#pragma once

#include <string>

#include "game/guild/screens/HunterGuildFoodSelectPopup.h"
#include "game/ui/AnswerWait.h"

namespace dov {

/// What friends see of the player: the nickname and the two shared foods, each with a button to change it.
/// The popup shows the stored record first, and then the service's.
class HunterGuildMypagePopup final : public Made<HunterGuildMypagePopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    using FoodType = HunterGuildFoodSelectPopup::FoodType;
    struct Share {
        Node* cell = nullptr;
        Label* label = nullptr;
        Sprite* picture = nullptr;
    };

    Share addShare(Node* panel, FoodType type, const std::string& caption, float y);
    void refresh();
    static void setFood(Share& share, const Foods* food);

    Label* nameLabel = nullptr;
    Share meat;
    Share vegetable;
    AnswerWait answer;
};

}  // namespace dov
