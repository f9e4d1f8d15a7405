#pragma once

#include <string>

#include "engine/base/Instance.h"
#include "engine/net/SocketClient.h"

namespace dov {

/// The room of a pair hunt, in which a host and one guest exchange short messages over the server. Its events
/// are defined in PairHuntEvents.h. Without a connection, messages are not sent.
class SocketIOManager final : public Instance<SocketIOManager>, private SocketClient::Delegate {
  public:
    /// Connects to `hosts::pairHunt`, if that is set.
    void connect();
    void disconnect() { reset(); }
    /// Closes the connection and leaves the room, without sending an event.
    void reset();

    void requestBecomeHost() { emitMessage("request_room", ""); }
    /// Sends a message to the other player in the room.
    void sendMessage(const std::string& key, const std::string& value);
    /// Sends an event to the server.
    void emitMessage(const std::string& event, const std::string& text);

    std::string getRoomId() const { return roomId; }
    bool getIsConnected() const { return isConnected; }
    bool getDidMatched() const { return didMatch; }

  private:
    void onConnect() override;
    void onClose() override;
    void onError(const std::string& reason) override;
    void onRoom(const std::string& json);
    void onGuestJoined();
    void onRoomMessage(const std::string& json);

    ref<SocketClient> client;
    std::string roomId;
    bool isConnected = false;
    bool didMatch = false;
};

}  // namespace dov
