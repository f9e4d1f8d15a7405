#pragma once

#include <optional>
#include <string>

namespace dov {

/// The content of a backup.
struct BackupPayload {
    std::string database;  // the encrypted file
    std::string settings;  // the settings backup file
    std::string deviceId;  // of the device that made the backup; may be empty

    /// The text that the cloud stores.
    std::string toJson() const;
    /// Null when the text is no payload, or when one of its files is empty or can't be decoded.
    static std::optional<BackupPayload> fromJson(const std::string& text);
};

}  // namespace dov
