/*
 * Runs a memory game in fixed phases: init places the marks and picks a random path, startGame
 * shows a banner, showOrder lets an animal hop along the path, and startUserTurn opens the
 * player's turn. Each phase after the start is begun by the last action of the animation before
 * it. During the turn, finger moves append marks to `trace`, and lifting the finger compares it
 * with `path`. Both hold indices into `marks`, which keeps the order of markTable.
 */
#include "game/debug/hunting/HuntGameDemoScene.h"

#include <algorithm>
#include <cmath>

#include "engine/action/Action.h"
#include "engine/graphics/Sprite.h"
#include "engine/widget/Particles.h"
#include "game/core/RandManager.h"
#include "game/ui/Kit.h"

namespace dov {

namespace {

struct Mark {
    Vec2 place;  // as fractions of the screen's size
    std::vector<int> next;
};
// The position in this table is a mark's number, and `next` refers to these numbers, so inserting
// or reordering entries means renumbering all lists. Ways can be one-sided: 3 lists 2, but 2 does
// not list 3.
const std::vector<Mark>& markTable() {
    static const std::vector<Mark> table{
        {{0.5f, 0.8f}, {1, 3, 5, 4, 2}},        {{0.1f, 0.7f}, {0, 2, 3, 6, 8}},
        {{0.9f, 0.7f}, {0, 1, 4, 9}},           {{0.3f, 0.6f}, {0, 1, 2, 4, 5, 6, 8}},
        {{0.7f, 0.6f}, {0, 1, 2, 3, 5, 7, 9}},  {{0.5f, 0.5f}, {0, 3, 4, 6, 7, 10}},
        {{0.3f, 0.4f}, {1, 3, 5, 7, 8, 9, 10}}, {{0.7f, 0.4f}, {2, 4, 5, 6, 8, 9, 10}},
        {{0.1f, 0.3f}, {1, 3, 6, 9, 10}},       {{0.9f, 0.3f}, {2, 4, 7, 8, 10}},
        {{0.5f, 0.2f}, {5, 6, 7, 8, 9}},
    };
    return table;
}

constexpr char markPicture[] = "dummy_images/wood.png";
constexpr Color tracedColor{200, 200, 200};
constexpr float markReach = 50;
constexpr Vec2 offScreen{100000, 100000};
constexpr int markZ = 1;
constexpr int bannerZ = 3;

bool holdsMark(const std::vector<int>& list, int mark) { return std::ranges::find(list, mark) != list.end(); }

}  // namespace

bool HuntGameDemoScene::init(int place, Outcome outcome, Member member) {
    if (!HuntGameBaseScene::init(place, outcome, member)) return false;
    kit::picture(this, "dummy_images/chase_bg2.png", visibleCenter);
    cursor = kit::add(this, Particles::create("particles/mouse_cursor_sample.plist"), offScreen);
    if (!cursor) return false;
    followFinger();
    for (const Mark& mark : markTable()) {
        marks.push_back(visibleOrigin +
                        Vec2{mark.place.x * visibleSize.width, mark.place.y * visibleSize.height});
        kit::picture(this, markPicture, marks.back(), 0.8f)->setZ(markZ);
    }
    kit::text(this, "獲物の通り道を覚えろ！", {visibleCenter.x, visibleOrigin.y + visibleSize.height - 40},
              40, colors::white);
    // Comes after the loop, because the path's first mark is drawn from the size of `marks`.
    setupGame();
    return true;
}

void HuntGameDemoScene::followFinger() {
    TouchListener& finger = touch();
    finger.moved = [this](const Touch& now) {
        if (!isUserTurn) return;
        cursor->setPosition(now.position);
        checkAndMarkPoint(now.position);
    };
    // Accepts a finger before the player's turn, so that its later moves count.
    finger.began = [moved = finger.moved](const Touch& now) {
        // Touching down counts like a move, so a mark directly under the finger is traced at once.
        moved(now);
        return true;
    };
    finger.ended = finger.cancelled = [this](const Touch&) {
        cursor->setPosition(offScreen);
        // Clears the flag while testing it, so a turn gives one result, and a finger lifted before
        // the turn gives none.
        if (std::exchange(isUserTurn, false)) showResult();
    };
}

std::vector<int> HuntGameDemoScene::getNextPoints(int mark) {
    return mark >= 0 && mark < std::ssize(markTable()) ? markTable()[mark].next : std::vector<int>();
}

void HuntGameDemoScene::setupGame() {
    RandManager& random = *RandManager::getInstance();
    const int length = random.generate(5, 8);
    path = {random.generate(0, static_cast<int>(marks.size()) - 1)};
    while (std::ssize(path) < length) {
        std::vector<int> ways = getNextPoints(path.back());
        // A path never repeats a mark. The trace takes each mark only once, so a path with a
        // repeat could not be matched.
        std::erase_if(ways, [this](int mark) { return holdsMark(path, mark); });
        // The walk can run into a dead end, and the path then stays shorter than the drawn length.
        if (ways.empty()) break;
        path.push_back(ways[random.generate(0, static_cast<int>(ways.size()) - 1)]);
    }
}

void HuntGameDemoScene::startGame() {
    HuntGameBaseScene::startGame();
    showBanner("スタート！", [this] { showOrder(); });
}

void HuntGameDemoScene::showBanner(const std::string& words, std::function<void()> faded) {
    Label* const banner =
        kit::text(this, words, {visibleCenter.x, visibleOrigin.y},
                  {.size = 40, .color = colors::white, .outline = colors::black, .outlineWidth = 2});
    banner->setZ(bannerZ);
    // Rises from the bottom edge to the middle, and calls `faded` after 0.25 + 1.5 + 0.25 = 2
    // seconds.
    banner->run(sequence(moveBy(0.25f, {0, visibleSize.height / 2}), delay(1.5f), fadeOut(0.25f),
                         call(std::move(faded))));
}

void HuntGameDemoScene::showOrder() {
    Vec2 from = marks[path.front()];
    Sprite* const runner = kit::picture(this, "images/illust_hunttarget_s_8.png", from, 0.2f);
    const Act hop = jumpBy(0.25f, {}, 30, 1);
    std::vector<Act> steps{delay(1)};
    // The first step leads to the mark where the runner already stands, so it hops there without
    // travelling. The direction is worked out now, while the steps are built, and kept in each
    // action.
    for (const int mark : path) {
        const Vec2 to = marks[mark];
        const Act face = call([runner, looksRight = to.x >= from.x] { runner->setFlippedX(looksRight); });
        steps.push_back(sequence(face, hop, moveTo(0.5f, to), delay(0.25f)));
        from = to;
    }
    steps.push_back(sequence(hop, vanish(), call([this] { startUserTurn(); })));
    runner->run(sequence(std::move(steps)));
}

void HuntGameDemoScene::startUserTurn() {
    // Input opens only once the banner has faded, so earlier moves leave no trace.
    showBanner("獲物の通り道をなぞろう！", [this] { isUserTurn = true; });
}

void HuntGameDemoScene::checkAndMarkPoint(Vec2 position) {
    constexpr int sparksOfALine = 5;
    for (int mark = 0; mark < std::ssize(marks); ++mark) {
        const Vec2 off = position - marks[mark];
        // The reach is a square: with a mark at x = 300, positions from above 250 to below 350
        // count, if y fits too.
        if (std::abs(off.x) >= markReach || std::abs(off.y) >= markReach || holdsMark(trace, mark)) continue;
        Sprite* const traced = kit::picture(this, markPicture, marks[mark]);
        traced->setColor(tracedColor);
        traced->setZ(markZ);
        // Draws the line from the previous mark, at 0, 1/5, 2/5, 3/5 and 4/5 of the way. The first
        // mark has no predecessor and gets no line.
        for (int i = 0; i < sparksOfALine && !trace.empty(); ++i) {
            const Vec2 from = marks[trace.back()];
            const Vec2 at = from + (marks[mark] - from) * static_cast<float>(i) / sparksOfALine;
            kit::add(this, Particles::create("particles/line.plist"), at);
        }
        // Added last, because the line above needs the previous mark at the end of `trace`.
        trace.push_back(mark);
    }
}

}  // namespace dov
