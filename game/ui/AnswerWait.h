#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/scene/Timers.h"

namespace dov {

class Node;

/// Waiting for a server or a store under the scene's loading overlay, as a member of the screen that asks.
/// A wait has one outcome, and the first wins: the answer, a failure, or the end of its time. The overlay
/// goes with any of them, and with the owner.
///
///     if (!answer.isOnline(offlineAlert)) return;
///     answer.begin(errorAlert);
///     bridge.register(name, answer.reply([this](bool isDone) { … }));  // an answer by callback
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
        Node* layer = nullptr;  // one of the owner's; without it, the scene's popup layer

        /// Shows it outside of a wait; `closed` then has to check for itself that its owner is still there.
        void show() const;
    };

    AnswerWait() = default;
    ~AnswerWait() { end(); }
    AnswerWait(const AnswerWait&) = delete;
    AnswerWait& operator=(const AnswerWait&) = delete;

    /// Shows the alert and returns false when the phone has no network.
    [[nodiscard]] bool isOnline(const Alert& offline) const;

    /// Raises the overlay; `failure` is shown when the time runs out. Called during a wait, as for the next
    /// request of a chain, it takes that one's place.
    void begin(Alert failure, double seconds = usualSeconds);
    bool isWaiting() const { return request != nullptr; }
    /// Lowers the overlay. False when there was no wait any more, so that a late answer can be dropped.
    bool end();
    /// Ends the wait with the alert given to `begin`, or with another one; nothing when it is over already.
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
    std::shared_ptr<Token> request;  // while it waits
    Alert failureAlert;
    Timers timers;
};

}  // namespace dov
