#pragma once

#include <functional>
#include <string>

#include "tests/support/TemporaryFolder.h"

namespace dov {

/// A new player's save in a folder of its own, beside the game's real asset pack. At its end all managers are
/// gone.
class TestSave {
  public:
    TestSave();
    ~TestSave();

    /// As after an end and a new start of the game.
    void restart();

    const TemporaryFolder folder;
};

/// As long as this lives, reads of a key/value table fail while writes go on.
class UnreadableTable {
  public:
    explicit UnreadableTable(const std::string& table);
    ~UnreadableTable();

  private:
    const std::string name;
};

/// Repeats an operation and makes its first write fail, then its second one, and so on until all succeed.
/// After each failure the whole save must be as it was before, and `isUntouched` must find so, too: it looks
/// at what the game remembers of the save, and at events and settings.
void failEachWrite(const std::function<void()>& operation, const std::function<bool()>& isUntouched);

}  // namespace dov
