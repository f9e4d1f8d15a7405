#pragma once

#include <sys/types.h>

#include <functional>
#include <string>

namespace dov {

/// A real socket.io server for hunts in pairs (tests/rooms/server.js), in a process of its own. While it
/// exists, `hosts::pairHunt` points to it and requests reach the network.
class RoomServer {
  public:
    /// Clients lose the connection after this many seconds of silence. With a PEM file that holds a key and
    /// its certificate, the server also accepts TLS on `securePort`.
    explicit RoomServer(int silenceSeconds = 600, const std::string& pemFile = {});
    ~RoomServer();
    RoomServer(const RoomServer&) = delete;
    RoomServer& operator=(const RoomServer&) = delete;

    const std::string& securePort() const { return tlsPort; }

    void kill();
    /// Keeps the connections open but stops responding.
    void freeze();

    /// Handles incoming messages in real time, with the game's clock stopped, until the condition holds.
    [[nodiscard]] static bool waitFor(const std::function<bool()>& condition, double seconds = 90);

  private:
    pid_t process = 0;
    int input = -1;
    std::string tlsPort;
};

}  // namespace dov
