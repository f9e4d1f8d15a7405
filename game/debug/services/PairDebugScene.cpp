/*
 * Sends requests to AwsBridgeForPairing from a column of buttons. The requests return nothing
 * here: answers arrive later as events, and the handlers set up in init() put them into the label
 * or a message box. Registering and updating have no handler in this scene. The number of another
 * player is typed into a popup first, which passes it on to the request.
 */
#include "game/debug/services/PairDebugScene.h"

#include "engine/widget/EditBox.h"
#include "game/app/LangManager.h"
#include "game/guild/AwsBridgeForPairing.h"
#include "game/guild/Events.h"
#include "game/guild/screens/PairingNumberEnterPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/FormField.h"
#include "game/ui/Kit.h"

namespace dov {

bool PairDebugScene::init() {
    if (!DebugScreen::init()) return false;
    using Service = AwsBridgeForPairing;
    // Done before the buttons exist, so no request can be sent from here without it.
    Service::initCognito();
    const kit::FieldLook nickname{kit::skins::alert, {500, 300}, 32, 8, false, LangManager::getFontName()};
    // In a narrow window the field overlaps "back", whose grey is readable on both backgrounds.
    kit::field(this, {visibleCenter.x, topLeft().y - 100}, nickname, "ニックネーム");
    addBackButton(colors::grey);
    const std::vector<Button> requests{
        {"register", Service::registerUserData},
        {"getPairId", Service::getPairingId},
        {"Enter PairID", askForNumber},
        {"getFriendList", Service::getFriendList},
        {"update UserData", [] { Service::updateUserData("ほげにゃん", 8, 511); }},
    };
    addTextButtons(requests, 30);
    Label* const number = kit::text(this, "PairId: ", visibleCenter + Vec2{0, 300}, 20, colors::white);

    // The label is captured as a plain pointer, so this handler must not outlive the scene's
    // nodes.
    on(events::getPairingID, [number](const events::PairingId& answer) { number->setText(answer.pairId); });
    on(events::findPairingUser, [](const events::PairingUser& user) {
        AlertView::showMessageBox("発見", format("%s\nを発見", user.userName));
    });
    on(events::friendList, [](const events::FriendListJson& answer) { showFriends(answer.friend_list); });
    return true;
}

void PairDebugScene::askForNumber() {
    const ref<PairingNumberEnterPopup> keypad = PairingNumberEnterPopup::create();
    // The popup calls the request directly with what was entered. The user found is shown by the
    // findPairingUser handler in init().
    keypad->setEnterCallback(AwsBridgeForPairing::getPairingUserData);
    keypad->show();
}

void PairDebugScene::showFriends(const std::string& json) {
    std::string names;
    // A list that can't be parsed counts as empty, so the message box still opens, only without
    // names.
    for (const GuildUserData& member :
         AwsBridgeForPairing::parseFriendList(json).value_or(std::vector<GuildUserData>()))
        names += member.getName() + "\n";
    AlertView::showMessageBox("友達リスト", names);
}

}  // namespace dov
