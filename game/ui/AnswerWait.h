#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/scene/Timers.h"

namespace dov {

class Node;

/// Shows the scene's loading overlay while the game waits for a server. Make it a member of the screen that
/// sends the request. The first outcome ends the wait: a response, a failure or the timeout. The overlay also
/// disappears with the owner.
///
///     if (!answer.isOnline(offlineAlert)) return;
///     answer.begin(errorAlert);
///     service.send(name, answer.reply([this](bool isDone) { … }));  // an answer by callback
///     on(events::listArrived, [this] { if (answer.end()) refresh(); });  // or by event
///     on(events::listFailed, [this] { answer.fail(); });
class AnswerWait {
  public:
    static constexpr double usualSeconds = 30;

    /// A message box. `closed` runs when it is dismissed, unless the wait's owner is gone by then.
    struct Alert {
        std::string title;
        std::string body;
        std::function<void()> closed = {};
        Node* layer = nullptr;  // a layer of the owner; if null, the scene's popup layer

        /// Shows the box outside of a wait. `closed` must then check itself that its owner still exists.
        void show() const;
    };

    AnswerWait() = default;
    ~AnswerWait() { end(); }
    AnswerWait(const AnswerWait&) = delete;
    AnswerWait& operator=(const AnswerWait&) = delete;

    /// Shows the alert and returns false when the phone has no network.
    [[nodiscard]] bool isOnline(const Alert& offline) const;

    /// Shows the overlay, and `failure` on a timeout. A call during a wait starts a new one, for the next
    /// request.
    void begin(Alert failure, double seconds = usualSeconds);
    bool isWaiting() const { return request != nullptr; }
    /// Hides the overlay. False when no wait was active, so that a late response can be ignored.
    bool end();
    /// Ends the wait with the alert given to `begin`, or with another one. Does nothing without a wait.
    void fail() { fail(failureAlert); }
    void fail(const Alert& alert);

    /// A callback for the request that was just begun: it ends the wait and calls `handler`. It does nothing
    /// once that wait is over or its owner is gone, so `handler` may capture `this`.
    template <class Handler>
    auto reply(Handler handler) {
        return [this, asked = std::weak_ptr(request), handler = std::move(handler)](auto&&... answer) {
            if (!asked.expired() && end()) handler(std::forward<decltype(answer)>(answer)...);
        };
    }

  private:
    struct Token {};
    void show(Alert alert) const;

    const std::shared_ptr<Token> life = std::make_shared<Token>();
    std::shared_ptr<Token> request;  // set during a wait
    Alert failureAlert;
    Timers timers;
};

}  // namespace dov
