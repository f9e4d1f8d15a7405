#pragma once

#include <functional>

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

/// Repeats a deed and makes its first write fail, then its second one, and so on until all succeed. After
/// each failure `isUntouched` must find everything as it was before.
void failEachWrite(const std::function<void()>& deed, const std::function<bool()>& isUntouched);

}  // namespace dov
