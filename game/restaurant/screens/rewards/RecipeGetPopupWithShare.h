#pragma once

#include "game/restaurant/screens/rewards/RecipeGetPopup.h"
#include "game/services/SNSBridge.h"

namespace dov {

/// The recipe that comes with an animal's first catch in a hunt. Sharing it from here brings dia, once.
class RecipeGetPopupWithShare final : public Made<RecipeGetPopupWithShare, RecipeGetPopup> {
  public:
    bool init(int recipe, int huntTarget);

  private:
    void share(SNSType type);
    bool getDiaByShare();

    int recipeId = 0;
    int targetId = 0;
    bool hasShared = false;  // with this popup's button; the card below has one, too
};

}  // namespace dov
