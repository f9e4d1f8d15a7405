#include <cstdint>
#include <cstdlib>

#include "game/backup/BackupPayload.h"
#include "game/backup/SettingsBackupFile.h"

namespace {

namespace file = dov::settingsBackupFile;

void readSettings(const std::string& text) {
    static const file::Keys listed = {{"integer", file::Type::integer},
                                      {"flag", file::Type::boolean},
                                      {"real", file::Type::doubleReal},
                                      {"text", file::Type::text}};
    const auto values = file::read(text, listed);
    if (values && !file::read(file::write(*values), listed)) std::abort();
}

}  // namespace

/// Reads any bytes as a downloaded backup and as its settings file. Valid data must survive the next backup.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    const std::string text(reinterpret_cast<const char*>(data), size);
    readSettings(text);
    if (const auto payload = dov::BackupPayload::fromJson(text)) {
        readSettings(payload->settings);
        const auto again = dov::BackupPayload::fromJson(payload->toJson());
        if (!again || again->database != payload->database || again->settings != payload->settings)
            std::abort();
    }
    return 0;
}
