/*
 * Runs the save's upgrade and keeps values that belong to the device in the settings instead of
 * the save's table.
 */
#include "game/core/SystemData.h"

#include "engine/io/Settings.h"
#include "game/core/Migrations.h"

namespace dov {
namespace {

constexpr char deviceIdKey[] = "DefaultKeyDeviceId";

}  // namespace

bool SystemData::initData() { return migrations::run(*this); }

std::string SystemData::getBackupId() const { return settings().getText(deviceIdKey); }

void SystemData::setBackupId(const std::string& id) {
    settings().set(deviceIdKey, id);
    settings().flush();
}

bool SystemData::needShowUpdatePopup() {
    const bool isNeeded = settings().getBool(migrations::updatePopupKey);
    // Reading clears the flag, so the next call returns false until it is set again.
    if (isNeeded) settings().set(migrations::updatePopupKey, false);
    return isNeeded;
}

}  // namespace dov
