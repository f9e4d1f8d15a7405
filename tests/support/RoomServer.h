#pragma once

#include <sys/types.h>

#include <functional>
#include <string>

namespace dov {

/// A real socket.io server with the rooms of tests/rooms/server.js, in a process of its own. While it lives,
/// `hosts::pairHunt` leads to it and requests go out to the network.
class RoomServer {
  public:
    /// Clients take it for gone after that long a silence. With a PEM file that holds a key and its
    /// certificate, it also answers over TLS on `securePort`.
    explicit RoomServer(int silenceSeconds = 600, const std::string& pemFile = {});
    ~RoomServer();
    RoomServer(const RoomServer&) = delete;
    RoomServer& operator=(const RoomServer&) = delete;

    const std::string& securePort() const { return tlsPort; }

    void kill();
    /// It keeps its connections and says nothing any more.
    void freeze();

    /// Delivers what arrives, in real time and without moving the game's, until the condition holds.
    [[nodiscard]] static bool waitFor(const std::function<bool()>& condition, double seconds = 90);

  private:
    pid_t process = 0;
    int input = -1;
    std::string tlsPort;
};

}  // namespace dov
