/*
 * Plays the tutorial's stories by tapping, slowly, quickly and without a pause, and checks that no
 * page is skipped and that the step and its reward are given once. The expected texts come from
 * the same table as the story's pages. For the gallery, a derived scene runs ahead to one page and
 * stops there with its text complete.
 */
#include <algorithm>

#include "engine/java/Java.h"
#include "game/app/screens/TutorialStoryScene.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/ui/characters/SACBase.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

/// A story at one of its pages, with all characters on stage and the whole text shown.
class StoryPage : public Made<StoryPage, TutorialStoryScene> {
  public:
    bool init(StoryId story, int wanted) {
        // Set before the base class starts up, so that begin() finds the wanted page whenever it
        // is called.
        page = wanted;
        return TutorialStoryScene::init(story);
    }

  protected:
    void begin() override {
        const auto now = [this] { return talkManager.getCurrentPageData(); };
        // Goes through the pages up to the wanted one and keeps the stage up to date on the way.
        // Nothing but that page ends the loop, so its number has to exist in the story.
        for (;; talkManager.proceedPage()) {
            for (int place = 1; place <= 3; ++place) {
                // Places count from 1, the array from 0. A character is put on stage again just
                // when the place is empty or somebody else is due.
                const TalkData::Chara& due = now()->charas[place - 1];
                if (!chara(place) || chara(place)->tag() != due.id) putChara(place, due);
            }
            if (now()->page == page) break;
        }
        proceed();
        touch().ended({});  // completes the text
    }

  private:
    int page = 1;
};
GALLERY("story_arrival", [] { return Scene::with<StoryPage>(routes::Story::arrival, 11); })
GALLERY("story_arrival_thoughts", [] { return Scene::with<StoryPage>(routes::Story::arrival, 7); })
GALLERY("story_opening", [] { return Scene::with<StoryPage>(routes::Story::restaurant, 5); })

class TutorialStoryTest : public GameTest {
  protected:
    bool tapUntil(const std::function<bool()>& condition, double rhythm) {
        // A rhythm of 0 taps without letting time pass in between. It is counted as 0.02, so the
        // loop still ends, after about 1500 taps. The condition is checked before each tap, so a
        // page that is already right isn't tapped away.
        for (double time = 0; time < 30; time += std::max(rhythm, 0.02)) {
            if (condition()) return true;
            tap(Vec2{426, 700});
            if (rhythm > 0) wait(rhythm);
        }
        return false;
    }
};

TEST_F(TutorialStoryTest, PlaysEveryPageHoweverItIsTapped) {
    using routes::Story;
    for (const auto& [story, step] : {std::pair(Story::arrival, 1), std::pair(Story::restaurant, 11)}) {
        for (const double rhythm : {3.0, 0.2, 0.0}) {
            SCOPED_TRACE(testing::Message() << "story " << step << ", a tap every " << rhythm << " s");
            // Each round starts one step before the story's own and without hunt points, as the
            // round before has changed both.
            UserData::getInstance()->setTutorialStatus(step - 1);
            UserData::getInstance()->setHuntPoint(0);
            java::forget();
            show(routes::tutorialStory(story));
            for (const TalkData& page : masterTable<TalkData>("tutorial_event_text_data.json")) {
                // The table holds the pages of more than one story.
                if (page.id != static_cast<int>(story)) continue;
                // Just the first line is looked for. Without a line break, find gives npos and the
                // whole text is taken.
                const std::string words = page.text.substr(0, page.text.find('\n'));
                EXPECT_TRUE(tapUntil([&] { return sees(words); }, rhythm)) << words;
            }
            // With the last page on screen, the step must still be open. It is completed on the
            // way to the home.
            EXPECT_EQ(UserData::getInstance()->getTutorialStatus(), step - 1);
            EXPECT_TRUE(tapUntil([] { return robot::scene() == "HomeScene"; }, rhythm));
            // After the arrival, the home completes the next step itself and gives the hunt point for it.
            const int stepsOfHome = story == Story::arrival ? 1 : 0;
            // The arrival goes from 0 to 1 and the home makes it 2, while the restaurant goes from
            // 10 to 11 and stays there.
            EXPECT_EQ(UserData::getInstance()->getTutorialStatus(), step + stepsOfHome);
            EXPECT_EQ(UserData::getInstance()->getHuntPoint(), story == Story::restaurant ? 3 : 1);
            const auto& calls = java::asked();
            EXPECT_EQ(std::ranges::count_if(calls,
                                            [](const std::string& call) {
                                                return call.find("clear_tutorial") != std::string::npos;
                                            }),
                      1 + stepsOfHome);
        }
    }
}

TEST_F(TutorialStoryTest, BeginsWhenDogAndChefHaveArrived) {
    show(routes::tutorialStory(routes::Story::arrival));
    // Together with the next wait, this places the first words between 2.5 and 3.2 seconds after
    // the start.
    wait(2.5);
    EXPECT_FALSE(sees("着いたわん"));
    wait(0.7);
    EXPECT_TRUE(sees("着いたわん"));
}

}  // namespace
}  // namespace dov
