#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/base/Ref.h"

namespace dov {

/// A WebSocket for text messages. It has its own thread, but calls the handlers on the main thread.
/// Destroying the socket closes it, and no handler runs after that.
class WebSocket : public Made<WebSocket, Ref> {
  public:
    struct Handlers {
        std::function<void(const std::string&)> received;
        /// Called when the socket could not be opened, or when the server closed it, timed out or sent too
        /// long a message.
        std::function<void()> ended;
    };
    static constexpr size_t longestMessage = size_t{64} * 1024;

    WebSocket();
    /// The address begins with ws:// or wss://; the latter checks the server's certificate. The socket ends
    /// after `silenceSeconds` without a message from the server; 0 means no timeout.
    bool init(const std::string& address, int silenceSeconds, Handlers handlers);
    /// Sends messages in order, once the socket is open.
    void send(std::string text);

  protected:
    ~WebSocket() override;

  private:
    class Worker;
    Handlers handlers;
    std::unique_ptr<Worker> worker;
};

}  // namespace dov
