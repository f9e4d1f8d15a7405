/*
 * Reads scrambled asset files, which are found under the MD5 digest of their name and decoded by
 * XOR with the asset key. Master tables are also parsed into rows of strings and kept in a map
 * shared by later calls, while the other getters return the decoded text and decode it anew each
 * time.
 */
#include "game/core/tables/ResourceUtils.h"

#include <picojson.h>

#include "engine/base/Instance.h"
#include "engine/base/Log.h"
#include "engine/io/Files.h"
#include "game/core/tables/MD5.h"

namespace dov {
namespace {

std::map<std::string, std::vector<MasterDataRow>> tables;

}  // namespace

// The key repeats along the text: with a key of 4 bytes, byte 5 is combined with key[1]. The same
// call also encodes, since XOR undoes itself. The key must not be empty, because the index is
// taken modulo its size.
std::string xorDecode(const std::string& bytes, const std::string& key) {
    std::string text = bytes;
    for (size_t i = 0; i < text.size(); ++i) text[i] = static_cast<char>(text[i] ^ key[i % key.size()]);
    return text;
}

std::string ResourceUtils::decryptoData(const std::string& path) {
    return xorDecode(files::read(path), DOVRELIN_ASSET_KEY);
}

std::vector<MasterDataRow> ResourceUtils::parseJson(const std::string& text) {
    picojson::value whole;
    const std::string fault = picojson::parse(whole, text);
    // Thrown so that getMasterData handles broken syntax in the same way as the exception from
    // get<>() for a value of the wrong type.
    if (!fault.empty()) throw std::runtime_error(fault);
    std::vector<MasterDataRow> rows;
    for (const picojson::value& record : whole.get<picojson::array>()) {
        MasterDataRow& row = rows.emplace_back();
        for (const auto& [column, value] : record.get<picojson::object>())
            row.columns[column] = value.to_str();
    }
    return rows;
}

const std::vector<MasterDataRow>& ResourceUtils::getMasterData(std::string_view name) {
    // Registers the clearing once per filling of the map: the entry added below makes it non-empty
    // until it is cleared.
    if (tables.empty()) instances::add([] { tables.clear(); });
    // The entry exists before the file is read, so a table that fails stays empty and is neither
    // read nor logged again until the map is cleared. Adding other tables doesn't move it, which
    // keeps returned references valid until then.
    const auto [place, isNew] = tables.try_emplace(std::string(name));
    if (isNew) {
        try {
            place->second = parseJson(decryptoData("master_data_enc/" + md5(place->first)));
        } catch (const std::runtime_error& error) {
            log::error("The table " + place->first + " can't be read: " + error.what());
        }
    }
    return place->second;
}

std::string ResourceUtils::getStageJson(const std::string& stage) {
    return decryptoData("stages_enc/" + md5(stage));
}

std::string ResourceUtils::getShareTextJson() { return decryptoData("json/" + md5("sns_text.json")); }

std::string ResourceUtils::getSQL() { return decryptoData("data/" + md5("data.sql")); }

}  // namespace dov
