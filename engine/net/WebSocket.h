#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/base/Ref.h"

namespace dov {

/// A WebSocket that carries texts. A thread of its own does the waiting; the handlers run on the main thread,
/// and never after the socket has died, which closes it.
class WebSocket : public Made<WebSocket, Ref> {
  public:
    struct Handlers {
        std::function<void(const std::string&)> received;
        /// It could not be opened, or the server closed it, fell silent or sent too long a message.
        std::function<void()> ended;
    };
    static constexpr size_t longestMessage = size_t{64} * 1024;

    WebSocket();
    /// The address begins with ws:// or wss://; the latter checks the server's certificate. After
    /// `silenceSeconds` without a message the server counts as gone; 0 waits for ever.
    bool init(const std::string& address, int silenceSeconds, Handlers handlers);
    /// Texts leave in order, once the socket is open.
    void send(std::string text);

  protected:
    ~WebSocket() override;

  private:
    class Worker;
    Handlers handlers;
    std::unique_ptr<Worker> worker;
};

}  // namespace dov
