/*
 * Hides the content and the names of packed files from plain view and keeps their paths in one
 * place, so that writers and checks agree on them.
 */
#include "tools/assetc/data/Scramble.h"

#include <string_view>

#include "tools/assetc/core/Sources.h"

namespace dov {

std::string scrambled(std::string text) {
    constexpr std::string_view key = DOVRELIN_ASSET_KEY;
    static_assert(key.size() == 32, "the asset key has 32 letters and digits");
    // The key repeats after 32 bytes, and a second pass restores the text.
    for (size_t i = 0; i < text.size(); i++) text[i] = static_cast<char>(text[i] ^ key[i % key.size()]);
    return text;
}

// Takes the name with its ending, while stagePath adds ".json" itself.
std::string masterDataPath(const std::string& name) { return "master_data_enc/" + md5(name); }
std::string stagePath(const std::string& stage) { return "stages_enc/" + md5(stage + ".json"); }
std::string shareTextPath() { return "json/" + md5("sns_text.json"); }
std::string seedPath() { return "data/" + md5("data.sql"); }

}  // namespace dov
