#pragma once

#include <string>
#include <vector>

#include "game/core/tables/MasterTable.h"

namespace dov {

/// The records of a master table, owned by their manager. They may cache values of the save, and pointers to
/// them stay valid as long as the game runs.
template <class Record>
class Catalogue {
  public:
    explicit Catalogue(const std::string& table) : records(masterTable<Record>(table)) {}

    /// In the table's order.
    std::vector<Record*> all() {
        std::vector<Record*> found;
        found.reserve(records.size());
        for (Record& record : records) found.push_back(&record);
        return found;
    }
    /// Null when none has this id.
    Record* find(int id) {
        for (Record& record : records)
            if (record.getId() == id) return &record;
        return nullptr;
    }

  private:
    std::vector<Record> records;  // never resized
};

}  // namespace dov
