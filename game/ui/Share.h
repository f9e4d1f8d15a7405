#pragma once

#include <functional>

#include "game/ui/MenuItemFile.h"

namespace dov::kit {

/// The blue button that says "シェア", and the wide one that says "シェアする". Both can be tapped again and
/// again, because a post may be given up. `tapped` makes the post:
///
///     kit::shareButton(panel, {391, 224}, [this] { share(SNSType::Share); });
MenuItemFile* shareButton(Node* panel, Vec2 at, std::function<void()> tapped);
MenuItemFile* largeShareButton(Node* panel, Vec2 at, std::function<void()> tapped);

/// Rewards sharing once: `pay` runs when a post has been made, for as long as the owner lives and until it
/// has returned true. A payment that could not be stored returns false, so the next post tries again.
void onFirstShare(Node& owner, std::function<bool()> pay);

}  // namespace dov::kit
