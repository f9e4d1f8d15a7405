#include "engine/event/Event.h"

#include <algorithm>

namespace dov {

struct EventBase::Slots {
    std::vector<ref<EventSlot>> list;
    int depth = 0;
    bool hasGaps = false;
};

Listener EventBase::add(std::function<void(const void*)> handler) {
    if (!slots) slots = new Slots();
    ref<EventSlot> slot(new EventSlot());
    slot->handler = std::move(handler);
    slots->list.push_back(slot);
    return {this, std::move(slot)};
}

void EventBase::sendRaw(const void* payload) {
    if (!slots) return;
    ++slots->depth;
    const size_t count = slots->list.size();  // who joins now hears the next one
    for (size_t i = 0; i < count; ++i) {
        const ref<EventSlot> slot = slots->list[i];
        if (slot->alive) slot->handler(payload);
    }
    --slots->depth;
    sweep();
}

void EventBase::sweep() {
    if (slots->depth > 0 || !slots->hasGaps) return;
    slots->hasGaps = false;
    std::vector<ref<EventSlot>>
        gone;  // handlers may own what listens too, so they die after the list is whole
    auto& list = slots->list;
    const auto firstGone =
        std::stable_partition(list.begin(), list.end(), [](auto& slot) { return slot->alive; });
    std::move(firstGone, list.end(), std::back_inserter(gone));
    list.erase(firstGone, list.end());
}

void Listener::stop() {
    if (!slot) return;
    const ref<EventSlot> leaving = std::move(slot);
    leaving->alive = false;
    event->slots->hasGaps = true;
    event->sweep();
}

}  // namespace dov
