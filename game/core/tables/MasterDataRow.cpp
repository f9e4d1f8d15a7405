/*
 * Looks up a row's cells by column name, falling back to an empty text, and converts them to
 * integers on request.
 */
#include "game/core/tables/MasterDataRow.h"

#include "engine/base/Log.h"
#include "game/core/tables/TextValues.h"

namespace dov {

const std::string& MasterDataRow::text(const std::string& column) const {
    // Static because a reference to it is returned and must outlive the call.
    static const std::string nothing;
    const auto found = columns.find(column);
    if (found != columns.end()) return found->second;
    log::errorOnce("A table lacks the column " + column);
    return nothing;
}

int MasterDataRow::integer(const std::string& column) const { return toInt(text(column)); }

}  // namespace dov
