/*
 * Finds the nodes that a new touch can reach, front first, and asks them through `began` whether
 * they claim it. The claims are kept per finger as weak references, and later moves and the end of
 * the touch go only to those nodes, through `tell`. Handlers may change the scene, the claims or
 * the finger map while they run, so the code works on copies and removes a finger from the map
 * before it reports its end. Keys go to nodes gathered beforehand, and typed text goes to the one
 * receiver that has the focus.
 */
#include "engine/event/InputRouter.h"

#include <algorithm>
#include <ranges>

#include "engine/app/Clock.h"
#include "engine/base/Guarded.h"
#include "engine/scene/Director.h"
#include "engine/scene/NodeExtras.h"

namespace dov {
namespace {

// Walks the tree backwards, from the last child to the first and each subtree before its root, so
// the first match ends the search.
const Node* findLastDrawn(const Node& tree, const std::vector<const Node*>& nodes) {
    for (const ref<Node>& child : tree.children() | std::views::reverse)
        if (const Node* const found = findLastDrawn(*child, nodes)) return found;
    return std::ranges::find(nodes, &tree) == nodes.end() ? nullptr : &tree;
}

}  // namespace

InputRouter& InputRouter::get() {
    static InputRouter instance;
    return instance;
}

bool InputRouter::isEnabled() const { return director().runningScene() && !director().isInTransition(); }

/// Collects the nodes that may receive a touch at this point, front first.
void InputRouter::collect(Node& node, Vec2 point, std::vector<ref<Node>>& found) const {
    // Both loops rely on children sorted by rising z. With z values -1, 0 and 2, the order is 2,
    // 0, the node itself, then -1, because children with a negative z lie behind their parent.
    const std::vector<ref<Node>>& all = node.children();
    const TouchListener* const listener = node.touchListener();
    // A shielded node is still collected itself; only its children are left out.
    const bool isShielded = listener && listener->shieldsChildren && listener->shieldsChildren();
    const bool open = !isShielded && node.letsTouchThrough(point);
    size_t i = all.size();
    for (; i > 0 && all[i - 1]->z() >= 0; --i) {
        if (open) collect(*all[i - 1], point, found);
    }
    if (listener) found.push_back(&node);
    for (; i > 0; --i) {
        if (open) collect(*all[i - 1], point, found);
    }
}

void InputRouter::touchBegan(int id, Vec2 position) {
    touchCancelled(id);  // in case the end of this finger's last touch was not reported
    if (!isEnabled()) return;
    Finger finger;
    finger.touch = {id, position, position, position, deviceClock::uptime()};
    std::vector<ref<Node>> candidates;
    Node& overlay = director().overlay();
    // An overlay with children takes the touch alone, and the scene behind it is not searched.
    // `isEnabled` has already made sure that there is a running scene to dereference.
    collect(overlay.children().empty() ? static_cast<Node&>(*director().runningScene()) : overlay, position,
            candidates);
    const ref<TextReceiver> typing = editing();
    // This happens before the candidates are asked, so a focus that one of them sets in `began` is
    // not taken away again.
    if (typing && !Rect({0, 0}, typing->size()).contains(finger.touch.in(*typing))) typing->endEditing();
    const Node* swallower = nullptr;
    for (const ref<Node>& node : candidates) {
        const TouchListener& listener = *node->touchListener();
        // After a swallow, only drag followers that contain the swallowing node are still asked.
        // For a button in a list, the list gets its `began` too, but a node behind the list does
        // not.
        if (swallower && !(listener.followsDrags && swallower->isBelow(*node))) continue;
        // The handler of an earlier candidate may have taken this node out of the scene.
        const auto began = node->isRunning() ? listener.began : nullptr;
        bool isClaimed = false;
        if (began) guarded([&] { isClaimed = began(finger.touch); });
        if (!isClaimed) continue;
        finger.claims.push_back(node);
        // A drag follower that swallows ends the search, so a list around it can't claim the touch
        // and take it over later.
        if (listener.swallows && listener.followsDrags) break;
        if (listener.swallows) swallower = node;
    }
    fingers[id] = std::move(finger);
}

void InputRouter::touchMoved(int id, Vec2 position) {
    const auto found = fingers.find(id);
    if (found == fingers.end()) return;
    Touch& touch = found->second.touch;
    touch.previous = touch.position;
    touch.position = position;
    touch.microseconds = deviceClock::uptime();
    tell(found->second, &TouchListener::moved);
}

void InputRouter::touchEnded(int id, Vec2 position) {
    const auto found = fingers.find(id);
    if (found == fingers.end()) return;
    // The finger leaves the map before its handlers run. If one of them calls `cancelTouches`,
    // this touch is not reported a second time.
    Finger finger = std::move(found->second);
    fingers.erase(found);
    finger.touch.previous = finger.touch.position;
    finger.touch.position = position;
    finger.touch.microseconds = deviceClock::uptime();
    // A touch that ends during a scene change is cancelled, because it is not meant for the old scene.
    tell(finger, isEnabled() ? &TouchListener::ended : &TouchListener::cancelled);
}

void InputRouter::touchCancelled(int id) {
    const auto found = fingers.find(id);
    if (found == fingers.end()) return;
    const Finger finger = std::move(found->second);
    fingers.erase(found);
    tell(finger, &TouchListener::cancelled);
}

const Node* InputRouter::findFrontmost(const std::vector<const Node*>& nodes) {
    const Scene* const scene = director().runningScene();
    return scene ? findLastDrawn(*scene, nodes) : nullptr;
}

// Starts again from the first finger each time, because handlers may change the map and invalidate
// iterators. `touchCancelled` erases the finger before it calls anyone, so the loop moves on.
void InputRouter::cancelTouches() {
    while (!fingers.empty()) touchCancelled(fingers.begin()->first);
}

void InputRouter::takeOver(const Touch& touch, const Node& node) {
    const auto found = fingers.find(touch.id);
    if (found == fingers.end()) return;
    Finger lost{touch, {}};
    // The claims of descendants are removed first and told afterwards, so they are cancelled once
    // and get no later moves. Claims whose node is gone stay in the list, where `tell` skips them.
    std::erase_if(found->second.claims, [&](const weak<Node>& claim) {
        if (!claim || !claim->isBelow(node)) return false;
        lost.claims.push_back(claim);
        return true;
    });
    tell(lost, &TouchListener::cancelled);
}

/// Calls the nodes that claimed this touch, except those that have left the scene since.
void InputRouter::tell(const Finger& finger, std::function<void(const Touch&)> TouchListener::* what) {
    // The touch and the claims are copied because `finger` may be an entry of the map, which a
    // handler can change through `takeOver` or erase through `cancelTouches`.
    const Touch touch = finger.touch;
    for (const weak<Node>& claim : std::vector(finger.claims)) {
        const ref<Node> node = claim.get();
        if (!node || !node->isRunning() || !node->touchListener()) continue;
        if (const auto handler = node->touchListener()->*what) guarded([&] { handler(touch); });
    }
}

void InputRouter::keyReleased(Key key) {
    if (!isEnabled()) return;
    // The nodes are gathered before any handler runs, since a handler may change the tree during
    // the walk. The references keep them alive until their turn.
    std::vector<ref<Node>> candidates;
    const auto gather = [&](Node& node) {
        if (node.extras && !node.extras->keys.empty()) candidates.push_back(&node);
    };
    Node& overlay = director().overlay();
    Node& root = overlay.children().empty() ? static_cast<Node&>(*director().runningScene()) : overlay;
    gather(root);
    root.forEachBelow(gather);
    for (const ref<Node>& node : candidates) {
        for (const auto& handler : std::vector(node->extras->keys)) {
            // Checked before each handler, as the previous one may have removed the node.
            if (node->isRunning()) guarded([&] { (*handler)(key); });
        }
    }
}

// Typed text doesn't depend on `isEnabled`, so it still arrives during a transition. Without a
// receiver it is dropped. The local reference keeps the receiver alive if it loses the focus or
// leaves the scene in the call.
void InputRouter::textTyped(const std::string& text) {
    if (const ref<TextReceiver> receiver = editing()) guarded([&] { receiver->insert(text); });
}

void InputRouter::textComposed(const std::string& unfinished) {
    if (const ref<TextReceiver> receiver = editing()) guarded([&] { receiver->compose(unfinished); });
}

void InputRouter::textErased() {
    if (const ref<TextReceiver> receiver = editing()) guarded([&] { receiver->eraseLast(); });
}

void InputRouter::typingEnded() {
    if (const ref<TextReceiver> receiver = editing()) guarded([&] { receiver->endEditing(); });
}

}  // namespace dov
