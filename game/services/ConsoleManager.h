#pragma once

#include "engine/base/Instance.h"

namespace dov {

/// A placeholder for the developers' remote console, which this game doesn't have.
class ConsoleManager : public Instance<ConsoleManager> {
  public:
    /// Called at the start and at every return to the foreground.
    void startServer() {}
};

}  // namespace dov
