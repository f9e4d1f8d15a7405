#pragma once

#include <string>

#include "engine/base/Instance.h"

namespace dov {

/// Prevents a second game from using the same save, from the first access until the game ends. SQLite's own
/// lock isn't enough: the process loses it when it closes the save's file after copying it, and a save that
/// is just being created has no file to lock.
class SaveLock : public Instance<SaveLock> {
  public:
    ~SaveLock();
    /// Locks the file at that path, which is created if necessary. Returns false if another process holds the
    /// lock.
    bool take(const std::string& path);

  private:
    int file = -1;
};

}  // namespace dov
