/*
 * Finds nodes on the screen, waits for them and touches them, for all the robot's operations.
 * `await` is the base for waiting: it polls a condition and throws when time runs out. `pick` and
 * `turnTo` both move lists through `move`, whose answer tells them when going on is useless. Nodes
 * are looked up again after each movement instead of being kept.
 */
#include "tests/robot/acting/Screen.h"

#include "game/ui/paging/PageScrollView.h"

namespace dov::autoplay::screen {
namespace {

constexpr double glance = 0.1;
constexpr double popupOpens = 0.25;
constexpr float footerHeight = 130;
constexpr float scrollStep = 200;

std::string describeScreen() {
    std::string all = "\n  in " + robot::scene() + ", which shows:";
    for (const robot::Sight& sight : robot::texts()) all += " \"" + sight.text + '"';
    return all;
}

// A node can exist and still be cut off by a list around it, so each ancestor is asked whether it
// lets a touch through at this point. The strip at the bottom, up to `footerHeight`, counts as out
// of reach.
bool isInReach(const Node* node) {
    if (!node) return false;
    const Vec2 point = middleOf(*node);
    for (const Node* above = node->parent(); above; above = above->parent())
        if (!above->letsTouchThrough(point)) return false;
    return point.y > footerHeight &&
           Rect{director().visibleOrigin(), director().visibleSize()}.contains(point);
}

/// Returns whether the list has moved.
bool move(ScrollViewEx& list, int direction) {
    const Vec2 before = list.offset();
    if (const auto* const pages = dynamic_cast<PageScrollView*>(&list)) {
        if (direction < 0 ? !pages->canMovePrevPage() : !pages->canMoveNextPage()) return false;
        tapMiddle(direction < 0 ? pages->getPreviousArrow() : pages->getNextArrow());
    } else {
        // Direction 1 drags from 100 below the list's middle to 100 above it, which brings up what
        // lies further down.
        const Vec2 half{0, scrollStep / 2 * static_cast<float>(direction)};
        robot::drag(middleOf(list) - half, middleOf(list) + half, 0.6);
    }
    // `last` starts off the real offset so that the loop doesn't end at once. It ends when two
    // readings, one `glance` apart, agree, that is, when the list has come to rest.
    for (Vec2 last = before + Vec2{1, 1}; last != list.offset(); robot::wait(glance)) last = list.offset();
    const Vec2 way = list.offset() - before;
    // A shift of 1 or less counts as standing still, which is how the end of a list is noticed.
    return std::abs(way.x) + std::abs(way.y) > 1;
}

}  // namespace

Stuck::Stuck(const std::string& why) : runtime_error(why + describeScreen()) {}

Node* partOf(Node* node, const std::string& shown) {
    Node* found = nullptr;
    if (!node) return found;
    node->forEachBelow([&](Node& part) {
        // Texts must match fully, pictures only at the end of their path. If several parts match,
        // the last one visited wins.
        if (part.shownText() == shown || part.shownPicture().ends_with(shown)) found = &part;
    });
    return found;
}

bool sees(const std::string& shown) { return robot::find(shown).has_value(); }

void await(const std::string& what, const std::function<bool()>& condition, double seconds) {
    // The condition is checked before the first pause, so one that already holds costs no time.
    for (double waited = 0; !condition(); waited += glance) {
        if (waited > seconds) throw Stuck("waited in vain for " + what);
        robot::wait(glance);
    }
}

void press(const std::string& shown) {
    await('"' + shown + '"', [&] { return !director().isInTransition() && sees(shown); });
    robot::wait(popupOpens);
    if (!robot::tap(shown)) throw Stuck('"' + shown + "\" went away before it could be tapped");
    robot::wait(popupOpens);
}

void tapMiddle(const Node* node) {
    if (!node) throw Stuck("what was to be tapped is not there");
    robot::tap(middleOf(*node));
}

void pick(const std::string& what, const std::function<Node*()>& find) {
    // Goes forward to the end first, then back to the start, so the position at the call doesn't
    // matter. The `break` leaves only the inner loop.
    for (const int direction : {1, -1}) {
        while (!isInReach(find())) {
            ScrollViewEx* const list = frontmost<ScrollViewEx>();
            if (!list || !move(*list, direction)) break;
        }
    }
    if (!isInReach(find())) throw Stuck(what + " can't be reached");
    tapMiddle(find());
    robot::wait(popupOpens);
}

void turnTo(int page) {
    PageScrollView* const pages = frontmost<PageScrollView>();
    if (!pages) throw Stuck("there are no pages to turn");
    // Goes page by page. A page number outside the pager ends in `Stuck` at the last arrow, not in
    // an endless loop.
    while (pages->getCurrentPage() != page)
        if (!move(*pages, page < pages->getCurrentPage() ? -1 : 1)) throw Stuck("the page does not turn");
}

}  // namespace dov::autoplay::screen
