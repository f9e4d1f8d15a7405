/*
 * Plays talks on a stage and checks when figures, text and popups appear, then goes through the
 * talk scripts to see that texts fit and figures find their places. Two subclasses of
 * TalkBaseScene help: Watched opens protected members and counts shakes, and Crowd fills a stage
 * for gallery pictures. A touch first completes a text that is still appearing, and only the next
 * one goes on, so the tests tap twice to turn a page.
 */
#include "game/ui/talk/TalkBaseScene.h"

#include <set>

#include "engine/text/Label.h"
#include "game/app/LangManager.h"
#include "game/core/tables/MasterTable.h"
#include "game/ui/Events.h"
#include "game/ui/characters/SACBase.h"
#include "game/ui/talk/TextBox.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

const char* const orderTalks = "mission_event_text_data.json";
const char* const orderStage = "json/talk/position_mission.json";
const char* const butcherStage = "json/talk/position_slaughter.json";

class Watched : public Made<Watched, TalkBaseScene> {
  public:
    using TalkBaseScene::chara;
    using TalkBaseScene::putChara;
    int shakes = 0;

  protected:
    // Passes the call on after counting it, so the scene still shakes as usual.
    void shake(int level) override {
        ++shakes;
        TalkBaseScene::shake(level);
    }
};

/// The chef, the dog and a guest on three places of a stage.
class Crowd : public Made<Crowd, TalkBaseScene> {
  public:
    bool init(const char* stage, std::vector<int> where) {
        // Stored before the base class's init, so that the places are there however early begin
        // runs. It needs at least three entries, since begin reads the indices 0 to 2.
        places = std::move(where);
        if (!TalkBaseScene::init("unlock_event_text_data.json", stage, 3)) return false;
        if (stage != homeStage) background->setPicture("images/illust_bg_talk_mission.png");
        setTitle("村ができて二百年のおまつり");
        return true;
    }

  protected:
    void begin() override {
        // Comes before the loop, so that the three figures are put on the stage after whatever the
        // page itself puts there.
        proceed();
        for (int i = 0; i < 3; ++i) {
            // The first two figures get the ids 1001 and 1002, the third gets 9 below. The flag is
            // true for places below 20: {11, 12, 20} gives true, true, false.
            TalkData::Chara chara{1001 + i % 2, places[i], 0, places[i] < 20, "wait"};
            if (i == 2) chara.id = 9;
            putChara(i + 1, chara)->showTextBalloon();
        }
        touch().ended({});  // completes the text
    }

  private:
    std::vector<int> places;
};
// The two sets of places together cover 10 to 12 and 20 to 22, and each set crowds two figures on
// one side. Both are shown on all three stages.
GALLERY("talk_places_home_left",
        [] { return Scene::with<Crowd>(TalkBaseScene::homeStage, std::vector{11, 12, 20}); })
GALLERY("talk_places_home_right",
        [] { return Scene::with<Crowd>(TalkBaseScene::homeStage, std::vector{10, 21, 22}); })
GALLERY("talk_places_order_left", [] { return Scene::with<Crowd>(orderStage, std::vector{11, 12, 20}); })
GALLERY("talk_places_order_right", [] { return Scene::with<Crowd>(orderStage, std::vector{10, 21, 22}); })
GALLERY("talk_places_butcher_left", [] { return Scene::with<Crowd>(butcherStage, std::vector{11, 12, 20}); })
GALLERY("talk_places_butcher_right", [] { return Scene::with<Crowd>(butcherStage, std::vector{10, 21, 22}); })

class TalkSceneTest : public GameTest {
  protected:
    ref<Watched> open(const char* script, int talk) {
        const ref<Scene> scene = Scene::with<Watched>(script, orderStage, talk);
        show(scene);
        // The cast relies on Scene::with making the talk the first child of its scene.
        return static_cast<Watched*>(scene->children().front().get());
    }
    void tapAnywhere() { tap(Vec2{426, 700}); }
};

TEST_F(TalkSceneTest, WaitsForThoseWhoWalkIn) {
    const ref<Watched> talk = open(orderTalks, 1);
    const SACBase* const chef = talk->chara(1);
    const SACBase* const guest = talk->chara(3);
    // A fatal check, since the guest is dereferenced right after it.
    ASSERT_TRUE(chef && guest);
    EXPECT_GT(guest->position().x, 852);
    wait(1.5);
    // This tap falls into the guest's walk and must not bring the text forward: it is still absent
    // after 1.5 seconds and there 0.6 seconds later, when the guest has arrived.
    tapAnywhere();
    EXPECT_FALSE(sees("めし屋かの"));
    wait(0.6);
    EXPECT_TRUE(sees("めし屋かの"));
    EXPECT_TRUE(sees("そんちょう"));
    EXPECT_EQ(guest->position(), (Vec2{595, 115}));

    tapAnywhere();
    tapAnywhere();
    wait(0.3);
    EXPECT_TRUE(sees("本物の、お客さんわん"));
    EXPECT_EQ(talk->chara(1), chef) << "Who stays on the page stays on the stage";
    EXPECT_EQ(talk->chara(3), guest);
}

TEST_F(TalkSceneTest, ShakesAndTellsWhoSpeaks) {
    const ref<Watched> talk = open(orderTalks, 4);
    ASSERT_TRUE(until([&] { return sees("かたむいてるぞ"); }));
    // Each of the two pages shakes the stage once, so the count goes from 1 to 2, while the popup
    // changes sides with the speaker.
    EXPECT_EQ(talk->shakes, 1);
    EXPECT_TRUE(sees("talk_popup_right.png"));
    EXPECT_FALSE(sees("talk_popup_left.png"));
    tapAnywhere();
    tapAnywhere();
    wait(0.3);
    EXPECT_TRUE(sees("ほんとだ"));
    EXPECT_EQ(talk->shakes, 2);
    EXPECT_FALSE(sees("talk_popup_right.png"));
    EXPECT_TRUE(sees("talk_popup_left.png"));
}

TEST_F(TalkSceneTest, ATalkThatNobodyWroteIsOver) {
    // Has to come before open, as the error can already be raised while the scene starts.
    expectError("no talk 999");
    open(orderTalks, 999);
    EXPECT_TRUE(reaches("HomeScene", 5));
}

TEST_F(TalkSceneTest, TheTextAppearsLetterByLetter) {
    const ref<TextBox> box = show(TextBox::create());
    box->setPosition(426, 300);
    int next = 0;
    int unheard = 0;
    const Listener listener = events::huntTextBoxProc.listen([&] { ++unheard; });

    box->showText("てんちょー", "あいうえお\nかきくけこ", [&] { ++next; });
    // Twelve steps of 0.05 seconds take 0.6, so the text is still appearing at 0.58 and complete
    // at 0.62.
    wait(0.58);
    EXPECT_TRUE(box->isShowingText());
    wait(0.04);
    EXPECT_FALSE(box->isShowingText()) << "ten letters and two lines are twelve steps";

    // Replaces the first text together with its callback, which is never called: next is still 0
    // after the touch that completes the new text.
    box->showText("てんちょー", "あいうえお", [&] { ++next; });
    box->touchEvent();
    EXPECT_FALSE(box->isShowingText());
    EXPECT_EQ(next, 0);
    // The text is complete, so this touch calls the callback, and it does so only once. The touch
    // after it finds no callback left and is announced through huntTextBoxProc instead.
    box->touchEvent();
    EXPECT_EQ(next, 1);
    EXPECT_EQ(unheard, 0);
    box->touchEvent();
    EXPECT_EQ(next, 1);
    EXPECT_EQ(unheard, 1);
}

TEST_F(TalkSceneTest, EveryTalkCanBePlayed) {
    // One scene serves for all scripts: its stage has to know the places of every figure put on it
    // below.
    const ref<Watched> talk = open(orderTalks, 1);
    for (const char* const script :
         {"tutorial_event_text_data.json", orderTalks, "extra_mission_event_text_data.json",
          "slaughter_event_text_data.json", "unlock_event_text_data.json",
          "world_mode_unlock_event_text_data.json", "collabo_event_text_data.json",
          "dia_exchange_event_text_data.json", "fish_exchange_event_text_data.json",
          "food_exchange_event_text_data.json", "hunter_guild_npc_event_text_data.json",
          "illegal_event_text_data.json"}) {
        std::set<int> talks;
        int page = 0;
        for (const TalkData& each : masterTable<TalkData>(script)) {
            SCOPED_TRACE(script + std::string(": ") + each.text);
            // The first row of a talk must be page 1 and the next rows must count up, so the ids
            // 1, 1, 2 need the pages 1, 2, 1. A gap or a wrong order fails here.
            page = talks.insert(each.id).second ? 1 : page + 1;
            EXPECT_EQ(each.page, page);
            const Size text = Label::create(each.text, LangManager::getFontName(), 28)->size();
            EXPECT_LE(text.width, 450);
            EXPECT_LE(text.height, 190) << "more than four lines";
            for (const TalkData::Chara& chara : each.charas) {
                const SACBase* const figure = talk->putChara(1, chara);
                // putChara returns null for the id nobody, and only for that.
                EXPECT_EQ(figure != nullptr, chara.id != TalkData::nobody);
                // A figure may come without a place. If it has one, it must not stand at the
                // origin, which is taken as a sign that the stage has no mark for that place.
                const bool hasMark = figure && chara.position != TalkData::nobody;
                EXPECT_TRUE(!hasMark || figure->position() != Vec2{});
            }
        }
        // An empty table would pass the loop above without a single check.
        EXPECT_FALSE(talks.empty()) << script;
    }
}

}  // namespace
}  // namespace dov
