/*
 * Reads the screen by walking the scene graph, and plays by feeding touches and keys to the input
 * router. A walk collects visible nodes from the running scene and the overlay; a tap by name
 * takes the front-most match and sends a stroke to its point. Actions end with a step of the frame
 * loop, so the game has reacted before the caller looks again.
 */
#include "desktop/automation/Robot.h"

#include <algorithm>
#include <typeinfo>

#include "engine/app/FrameLoop.h"
#include "engine/base/ClassName.h"
#include "engine/event/InputRouter.h"
#include "engine/scene/Director.h"

namespace dov::robot {
namespace {

constexpr int finger = 0;
constexpr double tapSeconds = 0.05;
constexpr double longestTransition = 30;

// A break leaves no space behind: "Play", break, "now" becomes "Playnow". `find` strips the wanted
// text the same way, so both sides still match.
std::string withoutBreaks(std::string text) {
    std::erase(text, '\n');
    return text;
}

bool isPictureName(const std::string& name) { return name.ends_with(".png") || name.ends_with(".sam"); }

// The slash keeps "star.png" from matching "ui/bigstar.png", while "ui/star.png" still matches.
bool isFile(const std::string& path, const std::string& name) {
    return path == name || path.ends_with("/" + name);
}

/// Whether no ancestor clips the node at this point.
bool isOpen(const Node& node, Vec2 point) {
    for (const Node* above = node.parent(); above; above = above->parent()) {
        if (!above->letsTouchThrough(point)) return false;
    }
    return true;
}

/// Returns a visible point of the box: the centre of its part on the screen or, if that is clipped, one near
/// an edge or corner.
std::optional<Vec2> visiblePoint(const Node& node, const Rect& box) {
    const Rect screen{director().visibleOrigin(), director().visibleSize()};
    const float left = std::max(box.x, screen.x);
    const float right = std::min(box.right(), screen.right());
    const float bottom = std::max(box.y, screen.y);
    const float top = std::min(box.top(), screen.top());
    if (left >= right || bottom >= top) return std::nullopt;
    // For a visible part from 0 to 100 both ways, the tries are (50, 50), (90, 50), (10, 50), then
    // the same at heights 90 and 10. A node that is open only between these nine points counts as
    // clipped.
    for (const float y : {0.5f, 0.9f, 0.1f}) {
        for (const float x : {0.5f, 0.9f, 0.1f}) {
            const Vec2 point{left + (right - left) * x, bottom + (top - bottom) * y};
            if (isOpen(node, point)) return point;
        }
    }
    return std::nullopt;
}

using Reader = std::function<std::string(const Node&)>;

/// Visits the nodes in drawing order, so what is found last is in front.
void look(Node& node, const Affine& parentWorld, float parentOpacity, const Reader& read,
          std::vector<Sight>& found) {
    if (!node.isVisible()) return;
    const Affine world = parentWorld * node.toParent();
    const float strength = parentOpacity * static_cast<float>(node.opacity()) / 255;
    // Without cascading, children start again at full strength. So a node with opacity 0 is not
    // reported itself, yet its children are still visited and may be.
    const float passedOn = node.cascadesOpacity() ? strength : 1;
    const auto& children = node.children();
    // The split needs children sorted by z: those below 0 are drawn behind the node, the others in
    // front of it.
    const auto inFront =
        std::find_if(children.begin(), children.end(), [](auto& child) { return child->z() >= 0; });
    std::for_each(children.begin(), inFront,
                  [&](auto& child) { look(*child, world, passedOn, read, found); });
    if (strength > 0) {
        if (std::string text = read(node); !text.empty()) {
            const Rect box = world.bounds({{0, 0}, node.size()});
            if (const auto point = visiblePoint(node, box)) found.push_back({&node, std::move(text), *point});
        }
    }
    std::for_each(inFront, children.end(), [&](auto& child) { look(*child, world, passedOn, read, found); });
}

std::vector<Sight> lookAround(const Reader& read) {
    std::vector<Sight> found;
    if (Scene* scene = director().runningScene()) look(*scene, {}, 1, read, found);
    look(director().overlay(), {}, 1, read, found);
    // The walk went from back to front, with the overlay last; reversed, the overlay's nodes come
    // first.
    std::reverse(found.begin(), found.end());
    return found;
}

// After 30 seconds it gives up, and the caller acts although the transition still runs.
void letTransitionEnd() {
    until([] { return !director().isInTransition(); }, longestTransition);
}

void stroke(Vec2 from, Vec2 to, double seconds) {
    InputRouter& router = InputRouter::get();
    router.touchBegan(finger, from);
    Vec2 last = from;
    // At least one step, so the game gets a frame between touch and release. A fraction is kept:
    // with 2.5 steps the loop moves the finger to 40% and 80% of the way, and the release below
    // supplies the end point.
    const double steps = std::max(1.0, seconds / Director::stepSeconds);
    for (int step = 1; step <= steps; ++step) {
        frameLoop::step();
        const Vec2 now = from + (to - from) * static_cast<float>(step / steps);
        if (now != last) router.touchMoved(finger, now);
        last = now;
    }
    router.touchEnded(finger, to);
    frameLoop::step();
}

}  // namespace

std::vector<Sight> texts() {
    return lookAround([](const Node& node) { return withoutBreaks(node.shownText()); });
}

std::optional<Sight> find(const std::string& wanted) {
    std::vector<Sight> found;
    if (isPictureName(wanted)) {
        found = lookAround([&](const Node& node) {
            const std::string file = node.shownPicture();
            return isFile(file, wanted) ? file : std::string();
        });
    } else {
        found = texts();
        std::erase_if(found, [text = withoutBreaks(wanted)](const Sight& sight) {
            return sight.text.find(text) == std::string::npos;
        });
    }
    return found.empty() ? std::nullopt : std::optional(found.front());
}

std::string scene() {
    const Scene* const running = director().runningScene();
    if (!running || director().isInTransition()) return {};
    const Node* shown = running;
    for (const ref<Node>& child : running->children()) {
        if (!dynamic_cast<Layer*>(child.get())) continue;
        shown = child;
        break;
    }
    return className(typeid(*shown));
}

void wait(double seconds) {
    until([] { return false; }, seconds);
}

bool until(const std::function<bool()>& condition, double seconds) {
    // Repeated additions can fall just short of the limit: ten times 0.1 gives 0.9999999999999999,
    // which would cost an eleventh step without this margin. The condition is tested before the
    // limit, so it also counts when it comes true with the last step.
    constexpr double roundingError = 1e-6;
    for (double passed = 0; !condition(); passed += Director::stepSeconds) {
        if (passed + roundingError >= seconds || director().hasEnded()) return false;
        frameLoop::step();
    }
    return true;
}

void tap(Vec2 point) { drag(point, point, tapSeconds); }

bool tap(const std::string& wanted) {
    letTransitionEnd();
    const auto sight = find(wanted);
    if (sight) tap(sight->at);
    return sight.has_value();
}

bool tapTwice(const std::string& wanted) {
    letTransitionEnd();
    const auto sight = find(wanted);
    if (!sight) return false;
    // The first tap may start a transition. `tapNow` doesn't wait for it, so the second tap
    // follows at once.
    tapNow(sight->at);
    tapNow(sight->at);
    return true;
}

void tapNow(Vec2 point) { stroke(point, point, tapSeconds); }

void drag(Vec2 from, Vec2 to, double seconds) {
    letTransitionEnd();
    stroke(from, to, seconds);
}

void press(int finger, Vec2 point) {
    letTransitionEnd();
    InputRouter::get().touchBegan(finger, point);
    frameLoop::step();
}

// The move comes first, so lifting at another point than the press acts as a drag in one jump.
void lift(int finger, Vec2 point) {
    InputRouter::get().touchMoved(finger, point);
    InputRouter::get().touchEnded(finger, point);
    frameLoop::step();
}

void back() {
    letTransitionEnd();
    backNow();
}

void backNow() {
    InputRouter::get().keyReleased(Key::back);
    frameLoop::step();
}

bool type(const std::string& text) {
    letTransitionEnd();
    InputRouter& router = InputRouter::get();
    if (!router.editing()) return false;
    router.textTyped(text);
    frameLoop::step();
    return true;
}

}  // namespace dov::robot
