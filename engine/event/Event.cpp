/*
 * Registers handlers and calls them in order, even while the list changes. Stopping a handler only
 * marks its slot as dead. `sweep` takes dead slots out once no dispatch is running, nested ones
 * included, so that the indices in `sendRaw` stay valid.
 */
#include "engine/event/Event.h"

#include "engine/base/Guarded.h"
#include "engine/base/TakeOut.h"

namespace dov {

struct EventBase::Slots {
    std::vector<ref<EventSlot>> list;
    int depth = 0;
    bool hasGaps = false;
};

Listener EventBase::add(std::function<void(const void*)> handler) {
    if (!slots) slots = new Slots();
    ref<EventSlot> slot(new EventSlot());
    slot->event = this;
    slot->handler = std::move(handler);
    slots->list.push_back(slot);
    return Listener(std::move(slot));
}

void EventBase::sendRaw(const void* payload) {
    if (!slots) return;
    ++slots->depth;
    const size_t count = slots->list.size();  // handlers added during this dispatch are not called by it
    for (size_t i = 0; i < count; ++i) {
        // A copy, not a reference into the list: a handler may add others, which can reallocate
        // the list.
        const ref<EventSlot> slot = slots->list[i];
        if (!slot->alive || (slot->isMuted && slot->isMuted())) continue;
        guarded([&] { slot->handler(payload); });
    }
    --slots->depth;
    sweep();
}

void EventBase::sweep() {
    if (slots->depth > 0 || !slots->hasGaps) return;
    slots->hasGaps = false;
    takeOut(slots->list, [](const ref<EventSlot>& slot) { return !slot->alive; });
}

void EventSlot::stop() {
    if (!std::exchange(alive, false)) return;
    event->slots->hasGaps = true;
    event->sweep();
}

void Listener::stop() {
    if (const ref<EventSlot> leaving = std::move(slot)) leaving->stop();
}

Subscription Listeners::keep(Listener listener) {
    // Dropping stopped listeners here keeps the list of a long-lived owner from growing without
    // end.
    takeOut(list, [](const Listener& kept) { return !kept.isListening(); });
    return list.emplace_back(std::move(listener)).subscription();
}

}  // namespace dov
