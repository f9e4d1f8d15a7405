#pragma once

#include <string>
#include <vector>

#include "game/core/tables/MasterDataRow.h"

namespace dov {

/// Scrambles or unscrambles a packed text file: XORs each byte with the next byte of the key.
std::string xorDecode(const std::string& bytes, const std::string& key);

/// Loads the pack's scrambled files, which are stored under the MD5 digests of their names: master tables,
/// stages, share texts and the seed script of the save.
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
