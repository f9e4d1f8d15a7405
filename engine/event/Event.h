#pragma once

#include <functional>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/Ref.h"

namespace dov {

class EventBase;

/// One registered handler. It may be removed while its event is being dispatched.
struct EventSlot : Ref {
    void stop();

    EventBase* event = nullptr;
    std::function<void(const void*)> handler;
    std::function<bool()> isMuted;
    bool alive = true;
};

/// Stops a handler before its owner is destroyed. Destroying this handle doesn't stop it.
class Subscription {
  public:
    Subscription() = default;
    explicit Subscription(EventSlot* registered) : slot(registered) {}
    void stop() const {
        if (const ref<EventSlot> held = slot.get()) held->stop();
    }

  private:
    weak<EventSlot> slot;
};

/// Keeps a handler registered for as long as this handle lives.
class Listener {
  public:
    Listener() = default;
    explicit Listener(ref<EventSlot> added) : slot(std::move(added)) {}
    Listener(Listener&& other) noexcept = default;
    Listener& operator=(Listener&& other) noexcept {
        stop();
        slot = std::move(other.slot);
        return *this;
    }
    ~Listener() { stop(); }
    void stop();
    bool isListening() const { return slot && slot->alive; }
    /// The handler is skipped while the condition returns true.
    void muteWhen(std::function<bool()> condition) { slot->isMuted = std::move(condition); }
    Subscription subscription() const { return Subscription(slot); }

  private:
    ref<EventSlot> slot;
};

/// Base of all events: keeps the handlers and calls them.
class EventBase {
  public:
    constexpr explicit EventBase(const char* text) : name(text) {}
    const char* const name;

  protected:
    Listener add(std::function<void(const void*)> handler);
    void sendRaw(const void* payload);

  private:
    friend struct EventSlot;
    struct Slots;
    void sweep();
    Slots* slots = nullptr;  // created with the first handler and never freed, as events are global
};

/// A named event and the type of its payload. Declare it once; most of the game's events are in the Events.h
/// of their area:
///
///     inline constinit Event<CoinIncrease> coinIncrease{"NotifCoinIncrease"};
///
/// `send` calls the handlers at once, in order of registration, even during scene transitions. A handler may
/// remove itself and others, add handlers (which receive the next event) and send further events.
template <class Payload = void>
class Event : public EventBase {
  public:
    using EventBase::EventBase;

    /// The handler takes the payload or nothing.
    template <class Handler>
    [[nodiscard]] Listener listen(Handler handler) {
        if constexpr (std::is_invocable_v<Handler, const Payload&>) {
            return add([handler = std::move(handler)](const void* payload) {
                handler(*static_cast<const Payload*>(payload));
            });
        } else {
            return add([handler = std::move(handler)](const void*) { handler(); });
        }
    }
    void send(const Payload& payload) { sendRaw(&payload); }
};

template <>
class Event<void> : public EventBase {
  public:
    using EventBase::EventBase;

    template <class Handler>
    [[nodiscard]] Listener listen(Handler handler) {
        return add([handler = std::move(handler)](const void*) { handler(); });
    }
    void send() { sendRaw(nullptr); }
};

/// The event handlers of an owner that is not a node; they are removed with it. Nodes have their own `on`.
class Listeners {
  public:
    template <class Payload, class Handler>
    Subscription on(Event<Payload>& event, Handler handler) {
        return keep(event.listen(std::move(handler)));
    }
    Subscription keep(Listener listener);
    void clear() { list.clear(); }

  private:
    std::vector<Listener> list;
};

}  // namespace dov
