#pragma once

#include <optional>
#include <string>

namespace dov {

/// A save on its way between two devices.
struct BackupPayload {
    std::string database;  // the file as it lies on disk, encrypted
    std::string settings;  // the settings backup file
    std::string deviceId;  // of the device that made the backup; may be empty

    /// The text that the cloud keeps.
    std::string toJson() const;
    /// Nothing when the text is no payload, or when one of its files is empty or can't be decoded.
    static std::optional<BackupPayload> fromJson(const std::string& text);
};

}  // namespace dov
