/*
 * Lets a test build a record from a single master data row.
 */
#pragma once

#include "game/core/tables/MasterTable.h"

namespace dov {

template <class Record>
Record recordOf(const MasterDataRow& row) {
    MasterColumns columns(row, "test");
    Record record;
    record.read(columns);
    return record;
}

}  // namespace dov
