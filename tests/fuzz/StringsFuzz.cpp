#include <cstdint>
#include <filesystem>
#include <fstream>

#include "engine/base/Format.h"
#include "engine/io/Files.h"
#include "game/app/LocalizedString.h"

/// Reads any bytes as a strings file, looks up a text and fills in its placeholders.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    static const std::filesystem::path folder = [] {
        const std::string path = std::filesystem::temp_directory_path() / "dovrelin-fuzz-XXXXXX";
        std::string made = path;
        if (!mkdtemp(made.data())) std::abort();
        std::filesystem::create_directory(made + "/localized_strings");
        dov::files::setPack(made);
        return made;
    }();
    std::ofstream(folder / "localized_strings/Localized_jp", std::ios::binary)
        .write(reinterpret_cast<const char*>(data), static_cast<std::streamsize>(size));
    dov::PurgeLocalizedStringCache();
    dov::format(dov::LocalizedString("a", "%d"), 7, "text", 0.5);
    return 0;
}
