/*
 * Opens a socket.io connection in two steps and passes what arrives to a delegate or to the
 * handler for an event's name. The function init requests a handshake over HTTP, openSocket builds
 * the WebSocket address from its session, and receive then acts on each frame. Only the server's
 * connect frame sets isConnected; until then, emit drops its events. Both close and fail reset the
 * state before they tell the delegate.
 */
#include "engine/net/SocketClient.h"

#include "engine/net/Http.h"
#include "engine/net/SocketProtocol.h"

namespace dov {

using socketProtocol::Frame;

bool SocketClient::init(const std::string& address, Delegate& listener) {
    // openSocket relies on this prefix when it replaces the first four letters.
    if (!address.starts_with("http://") && !address.starts_with("https://")) return false;
    server = address;
    delegate = &listener;
    http::get(server + "/socket.io/1/", [self = weak<SocketClient>(this)](const HttpResponse& response) {
        if (const ref<SocketClient> held = self.get()) held->openSocket(response);
    });
    return true;
}

SocketClient::~SocketClient() {
    // Wherever the socket is released, isConnected is cleared too, so the socket needs no null
    // check here.
    if (isConnected) socket->send(socketProtocol::writeFrame(Frame::disconnect));
}

void SocketClient::openSocket(const HttpResponse& response) {
    const auto handshake = response.isOk() ? socketProtocol::readHandshake(response.body) : std::nullopt;
    if (!handshake) return fail("the handshake failed");
    // "http" becomes "ws", and so "https" becomes "wss".
    const std::string address = "ws" + server.substr(4) + "/socket.io/1/websocket/" + handshake->session;
    socket = WebSocket::create(
        address, handshake->silenceSeconds,
        WebSocket::Handlers{[this](const std::string& text) { receive(text); }, [this] { close(); }});
}

void SocketClient::emit(const std::string& event, const std::string& argument) {
    if (isConnected) socket->send(socketProtocol::writeEvent(event, argument));
}

void SocketClient::receive(const std::string& text) {
    const std::optional<Frame> frame = socketProtocol::readFrame(text);
    if (!frame) return;
    // The delegate or a handler may release the last other reference to this client, so this one
    // keeps it alive until the method returns.
    const ref<SocketClient> held = this;
    switch (frame->type) {
        case Frame::connect:
            // A repeated connect frame doesn't call onConnect again.
            if (!std::exchange(isConnected, true)) delegate->onConnect();
            return;
        case Frame::disconnect:
            return close();
        case Frame::heartbeat:
            return socket->send(socketProtocol::writeFrame(Frame::heartbeat));
        case Frame::message:
        case Frame::jsonMessage:
            return delegate->onMessage(frame->data);
        case Frame::event:
            if (const auto found = handlers.find(frame->eventName); found != handlers.end())
                found->second(frame->data);
            return;
        case Frame::error:
            return fail(frame->data);
        case Frame::acknowledgement:
        case Frame::noop:
            return;
    }
}

void SocketClient::close() {
    // A socket that closes before the connect frame was never usable, so the delegate gets onError
    // instead of onClose.
    if (!isConnected) return fail("the socket could not be opened");
    isConnected = false;
    socket = nullptr;
    delegate->onClose();
}

void SocketClient::fail(const std::string& reason) {
    isConnected = false;
    socket = nullptr;
    delegate->onError(reason);
}

}  // namespace dov
