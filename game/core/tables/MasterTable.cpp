/*
 * Turns the text cells of a table row into typed members of a record: the call operator in
 * MasterColumns fetches a cell through text(), and the member's type selects the read overload
 * that converts it.
 */
#include "game/core/tables/MasterTable.h"

#include "engine/base/Log.h"
#include "game/core/tables/MyStringUtils.h"
#include "game/core/tables/TextValues.h"

namespace dov {

const std::string& MasterColumns::text(const char* column) const {
    static const std::string nothing;
    const auto found = row.columns.find(column);
    if (found != row.columns.end()) return found->second;
    // The empty text is still converted and assigned, so a missing column overwrites the member's
    // default, unlike with optional().
    log::error(where + ": there is no column " + column);
    return nothing;
}

void MasterColumns::read(const std::string& text, int& member) { member = toInt(text); }

void MasterColumns::read(const std::string& text, float& member) {
    member = static_cast<float>(toNumber(text));
}

void MasterColumns::read(const std::string& text, bool& member) { member = toFlag(text); }

void MasterColumns::read(const std::string& text, std::string& member) {
    member = MyStringUtils::replaceBreakString(text);
}

void MasterColumns::read(const std::string& text, std::vector<int>& member) { member = toInts(text); }

void MasterColumns::read(const std::string& text, std::vector<std::pair<int, int>>& member) {
    // The pairs are appended one by one, so earlier content has to go first for the column to
    // replace it.
    member.clear();
    for (const std::string_view piece : split(text, ",")) {
        const std::vector<int> parts = toInts(piece);
        // Gaps are filled with 0: a piece with the single number 7 becomes (7, 0), and one without
        // numbers (0, 0). Numbers after the second are ignored.
        member.emplace_back(parts.empty() ? 0 : parts[0], parts.size() < 2 ? 0 : parts[1]);
    }
}

}  // namespace dov
