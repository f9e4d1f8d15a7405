#pragma once

#include "engine/base/Instance.h"

namespace dov {

/// The place for a remote console of the developers. There is none in this game.
class ConsoleManager : public Instance<ConsoleManager> {
  public:
    /// At the start and at every return to the foreground.
    void startServer() {}
};

}  // namespace dov
