#pragma once

#include <optional>
#include <string>

/// Reads and writes the messages of the socket.io protocol, version 0.9. The readers accept any bytes and
/// return nothing for invalid ones.
namespace dov::socketProtocol {

/// The server's reply to the request that opens a session: "ID:60:60:websocket,xhr-polling".
struct Handshake {
    std::string session;     // letters, digits, "-" and "_", because it becomes part of a URL
    int silenceSeconds = 0;  // timeout without a message from the server; 0: none
};
/// Returns nothing if the server offers no WebSocket.
std::optional<Handshake> readHandshake(const std::string& text);

/// One message on the WebSocket: "TYPE:ID:ENDPOINT:DATA".
struct Frame {
    enum Type { disconnect, connect, heartbeat, message, jsonMessage, event, acknowledgement, error, noop };
    Type type = noop;
    std::string data = {};
    std::string eventName = {};  // only for events, whose data is an object with "name" and "args"
};
std::optional<Frame> readFrame(const std::string& text);
std::string writeFrame(Frame::Type type);
/// `argument` is a JSON text.
std::string writeEvent(const std::string& name, const std::string& argument);

}  // namespace dov::socketProtocol
