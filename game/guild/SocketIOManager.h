#pragma once

#include <string>

#include "engine/base/Instance.h"
#include "engine/net/SocketClient.h"

namespace dov {

/// The room of a pair hunt: a host and one guest meet on the server and pass each other short messages. What
/// happens there is told by the events of PairHuntEvents.h. Without a connection every call does nothing.
class SocketIOManager final : public Instance<SocketIOManager>, private SocketClient::Delegate {
  public:
    /// To `hosts::pairHunt`, if there is one.
    void connect();
    void disconnect() { reset(); }
    /// Forgets the connection and the room, without an event.
    void reset();

    void requestBecomeHost() { emitMessage("request_room", ""); }
    /// To the other player in the room.
    void sendMessage(const std::string& key, const std::string& value);
    /// To the server.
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
