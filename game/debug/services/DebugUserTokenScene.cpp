/*
 * Gives each method of UserTokenManager a button that calls it and shows the answer in a message
 * box titled with the method's name. Generating and storing are separate buttons because they are
 * separate calls.
 */
#include "game/debug/services/DebugUserTokenScene.h"

#include "game/core/UserTokenManager.h"
#include "game/ui/AlertView.h"

namespace dov {

bool DebugUserTokenScene::init() {
    if (!DebugScreen::init()) return false;
    addBackButton();
    UserTokenManager* const tokens = UserTokenManager::getInstance();
    const auto add = [this](const char* name, float y, std::function<std::string()> answer) {
        // Copies `name` and `answer`, because the button runs this long after add() has returned;
        // the token is thus read at the tap.
        addFlatButton({name, [name, answer] { AlertView::showMessageBox(name, answer()); }},
                      visibleCenter + Vec2{0, y});
    };
    add("hasUserToken", 150, [tokens] { return tokens->hasUserToken() ? "トークン所持" : "トークン未所持"; });
    add("getUserToken", 50, [tokens] { return tokens->getUserToken(); });
    add("setUserToken", -50, [tokens] {
        tokens->setUserToken();
        return "トークンを保存しました";
    });
    add("generateUserToken", -150, [tokens] {
        tokens->generateUserToken();
        return "トークンを生成しました";
    });
    return true;
}

}  // namespace dov
