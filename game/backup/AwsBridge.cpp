/*
 * Connects the game to the Java class that keeps backup ids and their flags. The device's own id
 * lives in SystemData: registerDeviceIDToDDB creates it once, and checkBackupFlag later asks about
 * it.
 */
#include "game/backup/AwsBridge.h"

#include "engine/app/Seed.h"
#include "engine/base/Format.h"
#include "engine/java/Java.h"
#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/app/Messages.h"
#include "game/backup/Events.h"
#include "game/core/SystemData.h"
#include "game/core/tables/MD5.h"

namespace dov {
namespace {

constexpr java::Class awsManager{"jp/velmora/pravutils/AwsManager"};
constexpr int takenOver = 99;

}  // namespace

std::string AwsBridge::getPoolId() { return DOVRELIN_IDENTITY_POOL; }

void AwsBridge::initCognito() { awsManager.call("initCognito", getPoolId()); }

// A stored id skips the loop and goes straight to done. Otherwise new ids are drawn until one is
// unused, at most mostDraws times. If all are taken, the error event is sent and done is not
// called.
void AwsBridge::registerDeviceIDToDDB(const std::function<void(const std::string&)>& done) {
    const ref<SystemData> data = SystemData::create();
    for (int draw = 0; draw < mostDraws && data->getBackupId().empty(); ++draw) {
        const std::string id = generateHash();
        if (checkDeviceIdExist(id)) continue;
        awsManager.call("registerDeviceIDToDDB", id);
        data->setBackupId(id);
    }
    if (data->getBackupId().empty()) return events::backupDataRegisterError.send();
    if (done) done(data->getBackupId());
}

std::string AwsBridge::generateHash() {
    std::string numbers;
    // The space keeps the numbers apart: 1 and 23 would otherwise join to the same text as 12 and
    // 3.
    for (int i = 0; i < 4; ++i) numbers += std::to_string(seed::next()) + ' ';
    return md5(numbers);
}

bool AwsBridge::checkDeviceIdExist(const std::string& deviceId) {
    return awsManager.ask<bool>("checkDeviceIDExist", deviceId);
}

void AwsBridge::checkBackupFlag(const std::function<void(bool)>& done) {
    const std::string id = SystemData::create()->getBackupId();
    // Without an id there is nothing to ask, so the data counts as the device's own.
    const bool isOwn = id.empty() || awsManager.ask<int>("checkBackupFlag", id) != takenOver;
    if (done) done(isOwn);
}

void AwsBridge::changeBackupFlag(const std::string& deviceId, bool flag) {
    awsManager.call("changeBackupFlag", deviceId, flag);
}

void AwsBridge::error(const std::string& message) {
    // The message is captured by copy, because the posted job may run after the caller's string is
    // gone.
    director().post([message] {
        tellPlayer(LocalizedString("aws_bridge_error_title", "エラー"),
                   format(LocalizedString("aws_bridge_error_body", "エラーがおきました\n%s"), message));
    });
}

}  // namespace dov
