#pragma once

namespace dov {

/// Tells whether the phone is online; check it before anything that needs the network.
class ConnectionUtils {
  public:
    /// False also if the phone can't tell.
    static bool checkConnection();
};

}  // namespace dov
