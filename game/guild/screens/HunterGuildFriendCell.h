#pragma once

#include "engine/scene/Node.h"
#include "game/guild/GuildUserData.h"

namespace dov {

class Foods;

/// A row of the friend list: the name and the shared foods. Its buttons only send events. The built-in friend
/// looks different and can't be removed.
class HunterGuildFriendCell final : public Made<HunterGuildFriendCell, Node> {
  public:
    bool init(Size rowSize, const GuildUserData& member);

  private:
    static void addShare(Node* plate, float x, int sharedId, const Foods& arriving);
};

}  // namespace dov
