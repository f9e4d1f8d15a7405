/*
 * Turns a backup into JSON text and back. Both files travel as Base64, since JSON text can't hold
 * arbitrary bytes, and the device id travels as plain text.
 */
#include "game/backup/BackupPayload.h"

#include "engine/io/Base64.h"
#include "engine/io/Json.h"

namespace dov {
namespace {

// Backups that are already stored can be read only as long as these names stay the same.
constexpr char databaseMember[] = "BackupData";
constexpr char deviceMember[] = "DeviceIdForBackup";
constexpr char settingsMember[] = "UserDefault";

}  // namespace

std::string BackupPayload::toJson() const {
    return json::write({Property::Map{{databaseMember, {base64::encode(database)}},
                                      {deviceMember, {deviceId}},
                                      {settingsMember, {base64::encode(settings)}}}});
}

std::optional<BackupPayload> BackupPayload::fromJson(const std::string& text) {
    const Property object = json::parse(text);
    // A missing or undecodable file becomes an empty string, which the check below refuses.
    const auto file = [&](const char* member) { return base64::decode(object[member].text()).value_or(""); };
    BackupPayload payload{file(databaseMember), file(settingsMember), object[deviceMember].text()};
    // An empty device id is accepted, but the member must be a string: a number or a missing
    // member makes the result null.
    const bool namesDevice = std::holds_alternative<std::string>(object[deviceMember].value);
    if (payload.database.empty() || payload.settings.empty() || !namesDevice) return std::nullopt;
    return payload;
}

}  // namespace dov
