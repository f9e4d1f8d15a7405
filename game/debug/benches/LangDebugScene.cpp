/*
 * Lists languages for testing; a tap stores the language's number and then sets up the search path
 * again.
 */
#include "game/debug/benches/LangDebugScene.h"

#include "engine/io/Settings.h"
#include "game/app/LangManager.h"

namespace dov {

bool LangDebugScene::init() {
    const auto chooses = [](int language) {
        // Copies the number, because the row's action runs after init has returned.
        return [language] {
            settings().set("dev_lang", language);
            LangManager::setupSearchPath();
        };
    };
    const DebugRows languages{
        {"リセット", chooses(99)},
        {"en", chooses(0), "英語にしました"},
        {"kr", chooses(8), "韓国語にしました"},
        {"zh", chooses(1), "繁体字にしました"},
        {"zh_cn", chooses(20), "簡体字にしました"},
    };
    return DebugListScene::init(languages, upperIndexed);
}

}  // namespace dov
