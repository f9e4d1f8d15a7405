#pragma once

#include <string>
#include <vector>

#include "game/guild/GuildUserData.h"
#include "game/ui/AnswerWait.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class Label;
class ListView;

/// The friend list, and the two ways to a new friend: showing a number, or entering one. The popup sends
/// requests to the service, and shows HunterGuildManager's list after each refresh.
class HunterGuildFriendsPopup final : public Made<HunterGuildFriendsPopup, PopupBaseLayer> {
  public:
    bool init();

  private:
    void addButtons(Node* panel);
    void listen();
    void refresh();

    bool hasRoomForAFriend() const;
    void moveToWaitingScene();
    void showPaingNumberPopup();
    void checkPairingNumber(const std::string& number);
    void didPair(const std::string& name);
    void removeFriendConfirm(const GuildUserData& member);

    std::vector<GuildUserData> friends;
    ListView* list = nullptr;
    Label* countLabel = nullptr;
    Node* noFriendView = nullptr;
    // Two objects, because the list can be refreshed while the popup waits for the answer to a change.
    AnswerWait listAnswer;
    AnswerWait changeAnswer;
};

}  // namespace dov
