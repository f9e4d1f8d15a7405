#pragma once

namespace dov {

/// Check the connection before anything that needs the network.
class ConnectionUtils {
  public:
    /// Whether the phone is online; false if it can't tell.
    static bool checkConnection();
};

}  // namespace dov
