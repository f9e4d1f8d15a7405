#pragma once

#include <functional>

#include "game/ui/MenuItemFile.h"

namespace dov::kit {

/// The blue button that says "シェア", and the wide one that says "シェアする". Both can be tapped
/// repeatedly, because the player can cancel a post. `tapped` makes the post:
///
///     kit::shareButton(panel, {391, 224}, [this] { share(SNSType::Share); });
MenuItemFile* shareButton(Node* panel, Vec2 at, std::function<void()> tapped);
MenuItemFile* largeShareButton(Node* panel, Vec2 at, std::function<void()> tapped);

/// Rewards sharing once: while the owner exists, `pay` runs after each post until it returns true. It returns
/// false if it gave no reward, so that the next post tries again.
void onFirstShare(Node& owner, std::function<bool()> pay);

}  // namespace dov::kit
