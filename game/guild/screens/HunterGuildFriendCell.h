#pragma once

#include "engine/scene/Node.h"
#include "game/guild/GuildUserData.h"

namespace dov {

class Foods;

/// A row of the friend list: who it is and what they share. Its buttons only send events. The built-in friend
/// has a look of his own and can't be removed.
class HunterGuildFriendCell final : public Made<HunterGuildFriendCell, Node> {
  public:
    bool init(Size rowSize, const GuildUserData& member);

  private:
    static void addShare(Node* plate, float x, int sharedId, const Foods& arriving);
};

}  // namespace dov
