#pragma once

namespace dov {

/// Whether the phone has a network just now; asked before anything that needs one.
class ConnectionUtils {
  public:
    /// Also false when the phone can't tell.
    static bool checkConnection();
};

}  // namespace dov
