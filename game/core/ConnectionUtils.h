#pragma once

namespace dov {

/// The phone's network connection.
class ConnectionUtils {
  public:
    /// Whether the phone is online; false if it can't tell.
    static bool checkConnection();
};

}  // namespace dov
