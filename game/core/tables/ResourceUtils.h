#pragma once

#include <string>
#include <vector>

#include "game/core/tables/MasterDataRow.h"

namespace dov {

/// Undoes (and does) the scrambling of packed texts: each byte XORed with the next byte of the key.
std::string xorDecode(const std::string& bytes, const std::string& key);

/// Loads what is packed scrambled under the digests of its names: tables of rules, stages, share texts and
/// the seed of the save.
class ResourceUtils {
  public:
    /// The plain text of a scrambled file; empty when it is missing.
    static std::string decryptoData(const std::string& path);
    /// Throws when the text is not a list of records.
    static std::vector<MasterDataRow> parseJson(const std::string& text);

    /// The rows of a table such as "foods.json", read once and shared. A broken table is logged and has no
    /// rows.
    static const std::vector<MasterDataRow>& getMasterData(std::string_view name);
    static std::string getStageJson(const std::string& stage);
    static std::string getShareTextJson();
    static std::string getSQL();
};

}  // namespace dov
