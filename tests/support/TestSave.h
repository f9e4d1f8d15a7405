#pragma once

#include <functional>
#include <string>

#include "tests/support/TemporaryFolder.h"

namespace dov {

/// A new player's save in a folder of its own, with the game's real asset pack. Its destructor deletes all
/// managers.
class TestSave {
  public:
    TestSave();
    ~TestSave();

    /// Ends the game and starts it again on the same save.
    void restart();

    const TemporaryFolder folder;
};

/// While this object exists, reads of a key/value table fail and writes succeed.
class UnreadableTable {
  public:
    explicit UnreadableTable(const std::string& table);
    ~UnreadableTable();

  private:
    const std::string name;
};

/// Repeats an operation and makes its first write fail, then its second one, and so on until all succeed.
/// After each failure the save must be unchanged, and `isUntouched` must confirm the same for cached values,
/// events and settings.
void failEachWrite(const std::function<void()>& operation, const std::function<bool()>& isUntouched);

}  // namespace dov
