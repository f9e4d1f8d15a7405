#pragma once

#include <functional>
#include <map>
#include <string>

#include "engine/net/WebSocket.h"

namespace dov {

struct HttpResponse;

/// A connection to a socket.io 0.9 server: a handshake over HTTP, then named events over a WebSocket. All
/// callbacks run on the main thread. Any of them may release the client, which disconnects without another
/// callback.
class SocketClient : public Made<SocketClient, Ref> {
  public:
    class Delegate {
      public:
        virtual void onConnect() = 0;
        virtual void onMessage(const std::string& /*text*/) {}
        /// An established connection has ended. Like `onError`, this is the last callback.
        virtual void onClose() = 0;
        /// The connection could not be established, or the server has reported a protocol error.
        virtual void onError(const std::string& reason) = 0;

      protected:
        ~Delegate() = default;
    };
    /// Receives the event's JSON object, whose "args" are what the server sent.
    using Handler = std::function<void(const std::string& json)>;

    /// The server is "http://host:port" or, for TLS, "https://…". The delegate must outlive the client.
    bool init(const std::string& server, Delegate& delegate);
    /// Events without a handler are ignored.
    void on(const std::string& event, Handler handler) { handlers[event] = std::move(handler); }
    /// `argument` is a JSON text. Events emitted without a connection are dropped.
    void emit(const std::string& event, const std::string& argument);

  protected:
    ~SocketClient() override;

  private:
    void openSocket(const HttpResponse& response);
    void receive(const std::string& text);
    void close();
    void fail(const std::string& reason);

    std::string server;
    Delegate* delegate = nullptr;
    std::map<std::string, Handler> handlers;
    ref<WebSocket> socket;
    bool isConnected = false;
};

}  // namespace dov
