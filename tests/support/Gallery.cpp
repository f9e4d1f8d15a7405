/*
 * Registers up to three gtest tests for one gallery entry while static variables are initialised:
 * one that opens and closes it, one that compares its texts with the screen and their panels, and
 * one that saves pictures if the environment asks for them. They share a base class that sets the
 * window shape, runs the maker, waits the entry's seconds and later replaces the scene. The
 * fixture's destructor then counts the left-over nodes, so a test has to close what it opened
 * before it ends.
 */
#include "tests/support/Gallery.h"

#include <regex.h>

#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <memory>

#include "engine/app/Window.h"
#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Sprite.h"
#include "engine/io/Files.h"
#include "game/ui/BaseScene.h"
#include "game/ui/PopupBaseLayer.h"
#include "tests/support/GameTest.h"

namespace dov::gallery {
namespace {

struct Shape {
    const char* name;
    int width;
};
constexpr int height = 1136;
// With the common height of 1136, 852 gives 3:4 and 639 gives 9:16. The names appear in traces and
// in the names of the picture files.
constexpr Shape shapes[] = {{"3x4", 852}, {"9x16", 639}};

struct Entry {
    Maker make;
    double seconds;  // from opening to the check
};

/// Shows one entry. Subclasses check or draw it.
class GalleryTest : public GameTest {
  public:
    explicit GalleryTest(Entry shown) : entry(std::move(shown)) {}

  protected:
    void open(const Shape& shape) {
        director().setWindowShape({static_cast<float>(shape.width), height});
        // Keeps a flag instead of a ref, which would hold the node alive after close() and make it
        // count as left over.
        isPopup = dynamic_cast<PopupBaseLayer*>(show(entry.make()).get());
        wait(entry.seconds);
    }
    /// Closes a popup with the back key, if the popup allows it.
    void close() {
        if (isPopup) {
            back();
            wait(openingSeconds);
        }
        // Also removes what the back key left open, such as a popup that ignores it or a node that
        // is no popup.
        director().replaceScene(Scene::with<BaseScene>());
        frame();
    }

  private:
    Entry entry;
    bool isPopup = false;
};

// Has no expectation of its own. It fails through the fixture's count of nodes, through `show` or
// through an error in the log.
class Leftovers : public GalleryTest {
  public:
    using GalleryTest::GalleryTest;
    void TestBody() override {
        open(shapes[0]);
        Canvas canvas;
        director().draw(canvas);
        close();
    }
};

class Layout : public GalleryTest {
  public:
    using GalleryTest::GalleryTest;
    void TestBody() override {
        for (const Shape& shape : shapes) {
            SCOPED_TRACE(shape.name);
            open(shape);
            for (const robot::Sight& sight : robot::texts()) check(*sight.node);
            close();
        }
    }

  private:
    static constexpr float tolerance = 2;  // soft edges of letters

    // Asks the ancestors, not the node itself. One that doesn't let a touch at this point through
    // counts as cutting the text off there.
    static bool isClipped(const Node& node, Vec2 point) {
        for (const Node* above = node.parent(); above; above = above->parent()) {
            if (!above->letsTouchThrough(point)) return true;
        }
        return false;
    }
    // Widens the outer box on all four sides: with a tolerance of 2, a text from -2 to 854 still
    // fits a screen from 0 to 852.
    static bool holds(const Rect& outer, const Rect& inner) {
        return inner.x >= outer.x - tolerance && inner.right() <= outer.right() + tolerance &&
               inner.y >= outer.y - tolerance && inner.top() <= outer.top() + tolerance;
    }
    static Rect worldBox(const Node& node) { return node.toWorld().bounds({{0, 0}, node.size()}); }

    static void check(const Node& text) {
        const Rect box = worldBox(text);
        const Rect screen{director().visibleOrigin(), director().visibleSize()};
        // Two opposite corners stand for the whole box. A text that is cut off at one of them may
        // run out of the screen, but it must still fit its panel.
        const bool clipped = isClipped(text, {box.x, box.y}) || isClipped(text, {box.right(), box.top()});
        EXPECT_TRUE(clipped || holds(screen, box)) << "runs out of the screen: " << text.shownText();
        // A nine-slice must contain its texts; on other pictures a text may reach over the edge.
        const auto* const panel = dynamic_cast<const NineSlice*>(text.parent());
        // Looks at the direct parent alone, so a text that lies deeper inside a panel passes here.
        EXPECT_TRUE(!panel || holds(worldBox(*panel), box)) << "leaves its panel: " << text.shownText();
    }
};

/// The window in which all pictures are drawn.
Window& camera() {
    // The first call opens the window and later calls return the same one. If opening throws, the
    // variable stays uninitialised and the next call tries again.
    static const std::unique_ptr<Window> window = [] {
        std::string problem;
        auto made = Window::open({shapes[0].width, height, true, false}, problem);
        if (!made) throw std::runtime_error("The pictures can't be drawn: " + problem);
        return made;
    }();
    return *window;
}

class Pictures : public GalleryTest {
  public:
    // The base class has installed the fixture's null device by now, so the window has to take
    // over after it and not before.
    Pictures(Entry shown, std::string called) : GalleryTest(std::move(shown)), name(std::move(called)) {
        camera().use();
    }
    void TestBody() override {
        const std::filesystem::path folder = std::getenv("DOVRELIN_PICTURES");
        std::filesystem::create_directories(folder);
        for (const Shape& shape : shapes) {
            // Comes before open(), so that the layout and the screenshot have the same shape.
            camera().setShape(static_cast<float>(shape.width) / height);
            open(shape);
            const std::string file = std::filesystem::absolute(folder / (name + "-" + shape.name + ".png"));
            EXPECT_TRUE(files::write(file, camera().takeScreenshot().encodePng())) << file;
            close();
        }
    }

  private:
    std::string name;
};

/// Whether the entry matches the regular expression given to `./check --pictures`.
bool isToBeDrawn(const char* name) {
    const char* const wanted = std::getenv("DOVRELIN_PICTURES_OF");
    regex_t expression;
    // Without a pattern, or with an invalid one, nothing is drawn. The pattern may match anywhere
    // in the name: "coin" also finds "coin_get", while "^coin$" doesn't.
    if (!wanted || regcomp(&expression, wanted, REG_EXTENDED | REG_NOSUB) != 0) return false;
    const bool matches = regexec(&expression, name, 0, nullptr, 0) == 0;
    regfree(&expression);
    return matches;
}

}  // namespace

// Returns true so that the GALLERY macro can initialise a static variable with it, which registers
// the tests before `main` runs them.
bool add(const char* name, const char* file, int line, Maker make, double seconds) {
    const Entry entry{std::move(make), seconds};
    const auto enter = [&](const char* suite, auto makeTest) {
        testing::RegisterTest(suite, name, nullptr, nullptr, file, line, makeTest);
    };
    // The entry is captured by copy because gtest calls the factory long after add() has returned.
    // The return type is the shared base class, from which gtest takes the fixture of the suite.
    enter("GalleryLeftovers", [entry]() -> GalleryTest* { return new Leftovers(entry); });
    enter("GalleryLayout", [entry]() -> GalleryTest* { return new Layout(entry); });
    if (isToBeDrawn(name))
        enter("GalleryPictures",
              [entry, name = std::string(name)]() -> GalleryTest* { return new Pictures(entry, name); });
    return true;
}

}  // namespace dov::gallery
