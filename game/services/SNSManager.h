#pragma once

#include <string>

#include "engine/base/Instance.h"

namespace dov {

/// Where a post goes; `Share` lets the phone ask.
enum class SNSType { Facebook = 1, Twitter = 2, Share = 3, Weibo = 4 };

/// Takes pictures of the game for the player to keep or to post. `action` names the screen that asks, for the
/// analytics.
class SNSManager : public Instance<SNSManager> {
  public:
    /// The camera: takes a picture of the screen and offers to keep or to post it.
    void postScreenShot(const std::string& action);
    /// Posts a text with a picture of the screen, or one drawn of a dish or a farmer's vegetable.
    void postScreenShot(SNSType type, const std::string& text, const std::string& action);
    void postDishImage(SNSType type, const std::string& text, int dishId, const std::string& action);
    void postFarmerImage(SNSType type, const std::string& text, int huntTargetId, const std::string& action);
};

}  // namespace dov
