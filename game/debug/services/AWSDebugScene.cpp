/*
 * Offers buttons that register the device and check or set its backup flag through AwsBridge. The
 * answers to registering and checking are dropped, so this screen shows no result.
 */
#include "game/debug/services/AWSDebugScene.h"

#include "game/backup/AwsBridge.h"
#include "game/core/SystemData.h"

namespace dov {

bool AWSDebugScene::init() {
    if (!DebugScreen::init()) return false;
    AwsBridge::initCognito();
    const auto setsFlag = [](bool flag) {
        return [flag] {
            // The id is read at the tap, so one stored after the screen opened is found. Without
            // an id the tap does nothing.
            const std::string deviceId = SystemData::create()->getBackupId();
            if (!deviceId.empty()) AwsBridge::changeBackupFlag(deviceId, flag);
        };
    };
    const std::vector<Button> buttons{
        {"register", registerKey},
        {"check", [] { AwsBridge::checkBackupFlag([](bool) {}); }},
        {"change to false", setsFlag(false)},
        {"change to true", setsFlag(true)},
    };
    addBackButton();
    addTextButtons(buttons, 20);
    return true;
}

void AWSDebugScene::registerKey() {
    AwsBridge::registerDeviceIDToDDB([](const std::string&) {});
}

}  // namespace dov
