/*
 * Checks the animated figures: how SACBase plays sections and calls back at their ends, where it
 * puts its shadow and its balloon, and which taps it notices. The Figure tests write a tiny
 * animation into a temporary folder, so that its timing and size are known, and collect the
 * callbacks as words in said. The Characters tests use the game's own animations and check
 * costumes, hops, serving, missing files and the release of textures. Time passes only through
 * frame(), wait() and the like, so the order of waits and calls in a test is its timeline.
 */
#include "engine/base/Format.h"
#include "engine/graphics/Pictures.h"
#include "engine/io/Files.h"
#include "engine/text/Label.h"
#include "game/core/UserData.h"
#include "game/ui/characters/CharaDataManager.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/CharacterMap.h"
#include "game/ui/characters/CharacterMission.h"
#include "game/ui/characters/CharacterMob.h"
#include "game/ui/characters/Dog.h"
#include "tests/game/ui/characters/SamBytes.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

/// A character of 100 by 100 points with the animations a (0.5 s) and b (1 s).
class Figure : public GameTest {
  protected:
    ref<SACBase> make(const std::string& settings = "") {
        // A section of n frames has n - 1 steps between them, so at 10 frames per second 6 frames
        // last 0.5 s and 11 frames last 1 s.
        files::write(folder() + "a.sam", SamBytes::empty(10, {{"a", 6}, {"b", 11}}));
        ref<SACBase> figure = show(SACBase::create(folder() + "a.sam"));
        if (!settings.empty()) {
            files::write(folder() + "a.json", settings);
            figure->loadJson(folder() + "a.json");
        }
        return figure;
    }
    // The callback keeps the bare pointer, so word must outlive it; the tests pass literals.
    std::function<void()> note(const char* word) {
        return [this, word] { said.push_back(word); };
    }

    std::vector<std::string> said;
};

using Words = std::vector<std::string>;

// The callback of a starts b, so playSection must work while an end is being reported. By 2.05 s b
// has been over for about half a second, and its callback must still have come just once.
TEST_F(Figure, GoesOnAtTheFirstEndOfItsSection) {
    const ref<SACBase> figure = make();
    figure->playSection("a", [&] {
        said.push_back("a ended");
        figure->playSection("b", note("b ended"));
    });
    wait(0.45);
    EXPECT_EQ(said, Words());
    wait(0.1);
    EXPECT_EQ(said, Words{"a ended"});
    wait(1.5);
    EXPECT_EQ(said, (Words{"a ended", "b ended"}));
}

// Starting another section drops the callback that waits for the old one: b loops twice and
// "replaced" never comes. Starting the same section again keeps it: "first" and "second" both wait
// for a, and each report of its end calls one of them. The second report follows about one
// animation frame (0.1 s) later, hence the checks at 0.55 s and 0.7 s.
TEST_F(Figure, ForgetsWhatAnotherSectionReplaced) {
    const ref<SACBase> figure = make();
    figure->playSection("a", note("replaced"));
    figure->playSection("b", true);
    wait(2.2);
    figure->playSection("a", note("first"));
    figure->playSection("a", note("second"));
    wait(0.55);
    EXPECT_EQ(said, Words{"first"}) << "one call for each end";
    wait(0.15);
    EXPECT_EQ(said, (Words{"first", "second"}));
}

TEST_F(Figure, GoesOnAfterASectionThatIsMissing) {
    expectError("has no section \"fly\"");
    const ref<SACBase> figure = make();
    int flights = 0;
    // Asks for the missing section again from its own callback. If playSection called back at
    // once, this would recurse without end; put off to a later frame, it runs a few times in five
    // frames.
    std::function<void()> fly = [&] {
        ++flights;
        figure->playSection("fly", fly);
    };
    figure->playSection("a", note("replaced"));
    figure->playSection("fly", fly);
    EXPECT_EQ(flights, 0) << "the callback must not run inside the call";
    frame(5);
    EXPECT_GE(flights, 3);
    EXPECT_EQ(said, Words());
}

// Each case gives the shadow expected for a section, a flip and a scale. A section without an
// entry of its own uses "default", and without a width or any shadow settings there is no shadow
// child. A flip mirrors x within the 100 points of the figure, so 60 becomes 40. The position
// stays the same at scale 0.5, while the size shrinks from 100 by 40 to 50 by 20.
TEST_F(Figure, StandsOnItsShadow) {
    struct Case {
        const char* settings;
        const char* section;
        bool flipped;
        float scale;
        Rect shadow;  // centre and size in the figure's own coordinates
    };
    const char* const both =
        R"({"shadow": {"default": {"x": 30, "y": 5, "w": 40, "h": 10}, "b": {"x": 60, "y": 7, "w": 100, "h": 40}}})";
    const Case cases[] = {
        {both, "a", false, 1, {30, 5, 40, 10}},
        {both, "b", false, 1, {60, 7, 100, 40}},
        {both, "b", true, 1, {40, 7, 100, 40}},
        {both, "b", false, 0.5f, {60, 7, 50, 20}},
        {R"({"shadow": {"default": {"x": 30, "y": 5, "w": 0, "h": 10}}})", "a", false, 1, {}},
        {R"({"popup": {"x": 1, "y": 2}})", "a", true, 1, {}},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(each.settings);
        const ref<SACBase> figure = make(each.settings);
        figure->setScale(each.scale);
        figure->playSection(each.section, true);
        // The flip comes after the section has started, so a shadow that already exists has to
        // move to the other side.
        figure->setFlippedX(each.flipped);
        ASSERT_EQ(figure->children().size(), each.shadow == Rect() ? 0u : 1u);
        if (figure->children().empty()) continue;
        const Node& shadow = *figure->children()[0];
        EXPECT_LT(shadow.z(), 0);
        EXPECT_EQ(shadow.position(), (Vec2{each.shadow.x, each.shadow.y}));
        // Compares scales instead of sizes, because the shadow's radius is rounded to whole points.
        EXPECT_FLOAT_EQ(shadow.scaleX(), each.scale);
        // The ratio of the scales gives the flattening: 40 wide and 10 high makes 0.25, whatever
        // the scale of the figure.
        EXPECT_FLOAT_EQ(shadow.scaleY() / shadow.scaleX(), each.shadow.height / each.shadow.width);
    }
}

TEST_F(Figure, OpensItsBalloonAboveItsHead) {
    const ref<SACBase> figure = make(R"({"popup": {"x": 20, "y": 90}})");
    // Without a balloon the callback runs inside the call, so that a caller waiting for it is not
    // stuck.
    figure->hideTextBalloon(note("nothing to hide"));
    EXPECT_EQ(said, Words{"nothing to hide"});

    figure->setFlippedX(true);
    figure->showTextBalloon();
    wait(0.2);
    EXPECT_TRUE(sees("talk_popup_left.png"));
    // The flip mirrors the balloon too: x 20 of 100 becomes 80, and the picture is the one for the
    // left side.
    EXPECT_EQ(figure->children().at(0)->position(), (Vec2{80, 90}));
    figure->showTextBalloon();
    EXPECT_EQ(figure->children().size(), 1u) << "there must be only one balloon";

    figure->hideTextBalloon(note("hidden"));
    // Hiding takes between 0.1 s and 0.2 s. The callback must not come before that, and afterwards
    // the balloon is no longer a child.
    wait(0.1);
    EXPECT_EQ(said.size(), 1u);
    wait(0.1);
    EXPECT_EQ(said.back(), "hidden");
    EXPECT_TRUE(figure->children().empty());
}

// Counts the visible dots every 0.2 s. They go from none to three and start again, so the cycle
// takes 0.8 s. The exclamation mark is then watched for 0.8 s as well, a whole cycle in which a
// leftover blink would hide it.
TEST_F(Figure, DotsComeOneAfterTheOther) {
    const ref<StoryTextBalloon> balloon = show(StoryTextBalloon::create(StoryTextBalloon::BalloonType::left));
    balloon->setPosition(300, 300);
    balloon->showDotAnimation();
    // The same label later shows the exclamation mark, so this reference stays in use until the
    // end of the test.
    Label& label = dynamic_cast<Label&>(*balloon->children().at(0));
    std::string counts;
    for (int i = 0; i < 6; ++i) {
        wait(0.2);
        int shown = 0;
        for (int dot = 0; dot < 3; ++dot) shown += label.letter(dot)->isVisible();
        counts += std::to_string(shown);
    }
    EXPECT_EQ(counts, "012301");
    balloon->showExclamation();
    for (int i = 0; i < 4; ++i) {
        wait(0.2);
        EXPECT_TRUE(sees("！") && label.letter(0)->isVisible()) << "it does not blink like the dots";
    }
}

class Tapped : public Made<Tapped, SACBase> {
  public:
    void onTouchEnded(const Touch& touch) override {
        // The base class decides whether the touch was a tap, so isTapped can be read only after
        // this call.
        SACBase::onTouchEnded(touch);
        taps += isTapped;
    }
    int taps = 0;
};

TEST_F(Figure, NoticesTapsButNoDrags) {
    // Called for the file it writes, which Tapped then loads.
    make();
    const ref<Tapped> figure = show(Tapped::create(folder() + "a.sam"));
    figure->setPosition(300, 300);
    tap(Vec2{260, 340});
    // A finger that slips by 5 points in both directions still taps; with 6 points in x it drags.
    // The tap at x 240 misses, because the figure reaches from 250 to 350.
    drag({300, 300}, {305, 305});
    EXPECT_EQ(figure->taps, 2);
    drag({300, 300}, {306, 305});
    tap(Vec2{240, 300});
    EXPECT_EQ(figure->taps, 2);
}

using Characters = GameTest;

// create(true) takes the costume from UserData and create(false) the common look. The ids must
// therefore be set before the cases are built. CharacterMob has no picture of its own for 7 and
// shows that of 1.
TEST_F(Characters, WearWhatThePlayerChose) {
    UserData::getInstance()->setCurrentCostumeIdForChef(3);
    UserData::getInstance()->setCurrentCostumeIdForDog(2);
    struct Case {
        ref<SACBase> made;
        const char* animation;
    };
    const Case cases[] = {{Character::create(false), "Character_common.sam"},
                          {Character::create(true), "chef_costume_3.sam"},
                          {Dog::create(false), "Dog_common.sam"},
                          {Dog::create(true), "dog_costume_2.sam"},
                          {CharacterMob::create(5), "character_sub_5.sam"},
                          {CharacterMob::create(7), "character_sub_1.sam"}};
    for (const Case& each : cases) {
        ASSERT_TRUE(each.made) << each.animation;
        EXPECT_TRUE(each.made->shownPicture().ends_with(each.animation)) << each.made->shownPicture();
        EXPECT_EQ(each.made->getCurrentLabel(), "wait");
    }
}

// The dog makes whole hops of 0.317 s, rounded up: 1 s needs 4 of them and really takes 1.268 s.
// The 300 points are covered in full by the last hop. With a duration of 0 it stays where it is,
// but the callback still comes.
TEST_F(Characters, TheDogHopsTheWholeWay) {
    struct Case {
        float duration;
        int hops;
    };
    for (const Case& each : {Case{1, 4}, Case{0.317f, 1}, Case{0, 0}}) {
        SCOPED_TRACE(each.duration);
        const ref<Dog> dog = show(Dog::create(false));
        dog->setPosition(100, 100);
        bool arrived = false;
        dog->runAnimation([&] { arrived = true; }, each.duration, 300);
        const Node& shadow = *dog->children().at(0);
        // The shadow is a child of the dog, so it has to sink within the dog by as much as the dog
        // rises. The sum of both heights, taken here while the dog stands at y 100, must not
        // change.
        const float ground = shadow.position().y + 100;
        float highest = 0;
        const double length = each.hops * 0.317;
        for (double time = 0; time < length - 0.05; time += 1 / 60.0) {
            frame();
            highest = std::max(highest, dog->position().y);
            EXPECT_NEAR(shadow.position().y + dog->position().y, ground, 0.1);
            EXPECT_FALSE(arrived);
        }
        wait(0.1);
        EXPECT_TRUE(arrived);
        EXPECT_NEAR(highest, each.hops ? 119 : 0, 2);
        EXPECT_NEAR(dog->position().x, each.hops ? 400 : 100, 0.01);
        EXPECT_NEAR(dog->position().y, 100, 0.01);
        EXPECT_EQ(dog->getCurrentLabel(), "run");
    }
}

TEST_F(Characters, ADishHopsOutOfTheSmoke) {
    const ref<CharacterMission> chef = show(CharacterMission::create(1001));
    bool served = false;
    chef->startServeAnimation([&] { served = true; });
    // Counted after the start, so that children added by the call itself do not count among the
    // four that appear about 1.6 s later.
    const size_t before = chef->children().size();
    wait(1.55);
    EXPECT_EQ(chef->children().size(), before);
    wait(0.1);
    EXPECT_EQ(chef->children().size(), before + 4);
    EXPECT_FALSE(sees("illust_food_s_1001.png"));
    wait(0.4);
    EXPECT_TRUE(sees("illust_food_s_1001.png"));
    EXPECT_TRUE(until([&] { return served; }));
}

TEST_F(Characters, MapFiguresShareAShadowAndMayBeMissing) {
    const ref<CharacterMap> figures = show(CharacterMap::create());
    ASSERT_EQ(figures->children().size(), 3u);
    EXPECT_TRUE(figures->children()[1]->shownPicture().find("dog_map_") != std::string::npos);
    EXPECT_TRUE(figures->children()[2]->shownPicture().find("chef_map_") != std::string::npos);
    EXPECT_EQ(figures->size(), figures->children()[2]->size());

    // From here on files are looked for in the test's folder, which has none of these. The two
    // animations must also be unloaded, because loaded ones would be used again without a look at
    // the files.
    files::setPack(folder());
    for (const char* figure : {"dog", "chef"})
        CutoutAnimDefMgr::getInstance()->UnloadAnimFile(format("animation/sac/%s_map_1.sam", figure));
    for (const char* missing : {"dog_map_", "chef_map_", "map_characters.json"}) expectError(missing);
    EXPECT_TRUE(show(CharacterMap::create())->children().empty());
}

TEST_F(Characters, HaveNames) {
    const CharaDataManager& names = *CharaDataManager::getInstance();
    EXPECT_EQ(names.getDogData().id, 1002);
    EXPECT_FALSE(names.getDogData().name.empty());
    // An unknown id gives an entry without a name instead of a failure.
    EXPECT_EQ(names.getCharaData(-5).name, "");
}

TEST_F(Characters, AnimationsThatNobodyPlaysGoWhenMemoryIsShort) {
    const ref<CharacterMap> playing = CharacterMap::create();
    // Taken while the figures exist, so it is what must survive the trim. The cow is loaded
    // without a node that plays it, and the check that it takes memory keeps the last comparison
    // from holding trivially.
    const size_t needed = Texture::totalBytes();
    CutoutAnimDefMgr::getInstance()->LoadAnimFile("animation/sac/cow.sam");
    ASSERT_GT(Texture::totalBytes(), needed);
    pictures::trim(0);
    EXPECT_EQ(Texture::totalBytes(), needed);
}

}  // namespace
}  // namespace dov
