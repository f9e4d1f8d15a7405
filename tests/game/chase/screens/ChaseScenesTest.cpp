/*
 * Plays chases and exams as whole scenes, from the countdown to the popups and the scene that
 * follows, and checks what the player has gained. Chasing loads a prepared player and remembers
 * the stocks, so that gains() can show every payment as a difference. On it build the fixtures for
 * solo hunts, for pair hunts, whose partner is imitated by events, and for exams. Many tests tap
 * or go back more often than needed, because a reward or a price must be booked exactly once.
 * Reports and ads are counted in the recorded Java calls.
 */
#include "desktop/PreparedPlayer.h"
#include "engine/java/Java.h"
#include "game/chase/ArenaManager.h"
#include "game/chase/StageManager.h"
#include "game/chase/screens/FailureTitle.h"
#include "game/chase/screens/HuntGameChaseScene.h"
#include "game/chase/screens/HuntGameRetryPopup.h"
#include "game/chase/screens/HuntGameTutorialRetryPopup.h"
#include "game/chase/screens/exam/ArenaStageScene.h"
#include "game/chase/screens/exam/ArenaStartPopup.h"
#include "game/chase/screens/exam/ArenaSuccessPopup.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "game/guild/PairHuntEvents.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTarget.h"
#include "game/progress/TutorialManager.h"
#include "game/services/Events.h"
#include "game/ui/Routes.h"
#include "tests/support/Chasing.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"
#include "tests/support/TestSave.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

constexpr int meat = 1;
constexpr int vegetable = 501;

int dia() { return UserData::getInstance()->getDiamond(); }
int piecesOfACatch() { return HuntEventManager::getInstance()->getHuntingEvent(1)->getNormalNum(); }
// Dereferences the result at once, so the exam must already be open for the loaded player;
// ArenaManager returns null for one that is not.
Arena& exam(int id) { return *ArenaManager::getInstance()->getArena(id); }

// Compares the whole text of a call, so a report with another label or value does not count.
int timesCalled(const std::string& call) { return static_cast<int>(std::ranges::count(java::asked(), call)); }
int timesReported(const char* category, const char* action, const char* label, int value = 1) {
    return timesCalled(format(R"(GAUtils.trackEvent("%s", "%s", "%s", %d))", category, action, label, value));
}

void haveVideos() {
    java::answerWith("AdmobManager", "canShowRewardVideoNative", true);
    // Showing a video does nothing by itself here; a test must send rewardVideoFinished to go on.
    java::answerWith("AdmobManager", "showRewardVideoNative");
}

/// A stage that is won in five steps; the first three pick up two vegetables and a dia.
ref<Stage> shortStage() {
    // Both lanes hold the same things, so it makes no difference in which one the dog runs.
    return drawnStage({"..", "**", "++", "**"}, {{"limit_time_sec", "3"},
                                                 {"pairhunt_limit_time_sec", "3"},
                                                 {"pairhunt_start_distance", "100"},
                                                 {"pairhunt_target_speed", "0"}});
}

/// Records what it would send to the partner.
class PairChase : public Made<PairChase, HuntGameChaseScene> {
  public:
    std::vector<std::string> sent;

  private:
    void sendMessage(const std::string& key, const std::string& value) override {
        sent.push_back(key + " " + value);
    }
};

struct Chasing : GameTest {
    Chasing() {
        preparedPlayer::load("middle");
        meatBefore = stockOf(meat);
        vegetablesBefore = stockOf(vegetable);
        diaBefore = dia();
    }
    void runSteps(int count) {
        for (int i = 0; i < count; ++i) {
            tap(stepLeft);
            // Longer than a step takes; a tap that came sooner would be dropped.
            wait(0.15);
        }
    }
    void awaitStart() {
        // A failed ASSERT leaves only this helper, and the calling test goes on. The label is
        // awaited after the transition, so the three seconds below cover the countdown.
        ASSERT_TRUE(
            until([&] { return !director().isInTransition() && sees("hunt_game_label_start_3.png"); }));
        wait(3);
    }
    /// Pieces of meat, vegetables and dia gained since the beginning.
    std::vector<int> gains() const {
        // What was spent counts as negative: a paid retry shows up as minus its price.
        return {stockOf(meat) - meatBefore, stockOf(vegetable) - vegetablesBefore, dia() - diaBefore};
    }

    int meatBefore = 0;
    int vegetablesBefore = 0;
    int diaBefore = 0;
};

struct CarefulHunts : Chasing {
    void begin(HuntEventManager::HuntEventType outcome = HuntEventManager::hunting) {
        show(routes::chase(1, outcome, shortStage()));
        awaitStart();
    }
    // Initialised after the constructor of Chasing, thus with the prepared player already loaded.
    const int price = OtherParameter::getInstance()->getHuntGameRetryDiaNum();
};

TEST_F(CarefulHunts, AWonChasePaysTheCatchTwiceOverAndWhatWasPickedUp) {
    const int catches = HuntRecord::getHuntRecordCount(1);
    const std::vector reward{2 * piecesOfACatch(), 2, 1};
    begin();
    // Five steps win, and the three further taps must change nothing about the reward.
    runSteps(8);
    EXPECT_EQ(gains(), reward) << "the catch is stored before it is celebrated";
    back();
    await("解体をスキップ");
    tap("解体をスキップ");
    await("OK");
    tap("OK");
    await("ハントの途中で");
    tap("OK");
    EXPECT_TRUE(reaches("HomeScene"));
    // The popups only show the reward. Closing them must not pay it again.
    EXPECT_EQ(gains(), reward);
    EXPECT_EQ(HuntRecord::getHuntRecordCount(1), catches + 1);
    EXPECT_EQ(timesReported("hunt_minigame", "success", "stage_1"), 1);
}

TEST_F(CarefulHunts, AFirstCatchCannotSkipItsSlaughter) {
    // Makes sure that the prepared player has never caught this animal, as the test would prove
    // nothing otherwise.
    ASSERT_EQ(HuntRecord::getHuntRecordCount(HuntEventManager::getInstance()->getHuntTarget(16)->getId()), 0);
    show(routes::chase(16, HuntEventManager::hunting, shortStage()));
    awaitStart();
    runSteps(5);
    await("さっそく解体へ");
}

TEST_F(CarefulHunts, TheFieldHoldsOnlyAsMuchFoodAsItsStageAllows) {
    show(routes::chase(1, HuntEventManager::hunting, drawnStage({".", "*", "*", "*"}, {{"food_num", "1"}})));
    awaitStart();
    // The dog crosses all three food rows, so it finds the one remaining piece wherever chance has
    // left it.
    runSteps(5);
    await("解体をスキップ");
    EXPECT_EQ(gains()[1], 1);
}

TEST_F(CarefulHunts, GivingUpPaysWhatWasPickedUpOnce) {
    begin();
    runSteps(3);
    await("タイムアップ");
    back();
    EXPECT_TRUE(until([&] { return sees("ハントの途中で"); }));
    back();
    // Goes back once more than the popup needs, to show that leaving twice does not pay twice.
    back();
    EXPECT_TRUE(reaches("HomeScene"));
    EXPECT_EQ(gains(), (std::vector{0, 2, 1}));
}

TEST_F(CarefulHunts, ARetryIsPaidOnceAndOfferedOnce) {
    begin();
    runSteps(3);
    await("タイムアップ");
    // Keeps the place of the button, because the later tap has to hit the same spot even if the
    // popup has already gone.
    const Vec2 button = robot::find("リスタート")->at;
    tap(button);
    back();
    // The chase is restarting by now. Neither going back nor a second tap may cancel that or take
    // the price again.
    tap(button);
    awaitStart();
    runSteps(1);
    await("hunt_game_fail_title.png");
    EXPECT_EQ(gains()[1], 1) << "what was picked up is stored once there is no further retry";
    await("ハントの途中で");
    EXPECT_FALSE(sees("タイムアップ"));
    // The two vegetables and the dia of the first try are gone; only the single vegetable of the
    // second one is paid.
    EXPECT_EQ(gains(), (std::vector{0, 1, -price}));
    EXPECT_EQ(timesReported("hunt_minigame", "failure", "stage_1"), 2);
    EXPECT_EQ(timesReported("dia_consume", "minigame_retry", "minigame_retry", price), 1);
}

TEST_F(CarefulHunts, TheRetryButtonWorksOnceTheMissingDiaAreBoughtAndAKingSizeAnimalStaysOne) {
    // One dia short: the first tap leads to the shop, and with the one bought there the price is
    // met exactly, which leaves 0.
    UserData::getInstance()->changeDiaNum(price - 1);
    begin(HuntEventManager::bigHunting);
    await("タイムアップ");
    tap("リスタート");
    await("ダイヤショップ");
    UserData::getInstance()->increaseDia(1, true);
    back();
    wait(0.5);
    tap("リスタート");
    EXPECT_TRUE(director().isInTransition());
    EXPECT_EQ(dia(), 0);
    awaitStart();
    runSteps(5);
    await("解体をスキップ");
    // The second chase must still be for the king size animal, so the retry has to carry the kind
    // of hunt along.
    EXPECT_TRUE(HuntRecord::didGetBigTarget(1));
}

TEST_F(CarefulHunts, AVideoPaysForARetryAndThenRestsAWhile) {
    haveVideos();
    begin();
    await("動画を観て");
    tap("動画を観て");
    events::rewardVideoFinished.send();
    await("もう一度チャレンジ");
    tap("スタート！");
    awaitStart();
    EXPECT_EQ(dia(), diaBefore);
    // The Java side still reports a video as available, so the pause comes from the game's own
    // rule.
    EXPECT_FALSE(AdManager::getInstance()->canShowHuntGameRetryAd());
}

TEST_F(CarefulHunts, InTheTutorialEveryRetryIsFreeAndTheFirstChaseWaitsForItsExplanation) {
    preparedPlayer::apply("unexplained 18");
    TutorialManager::finishTutorial(TutorialManager::goingHunting);
    ASSERT_FALSE(TutorialManager::didFinishTutorial());
    show(routes::chase(1, HuntEventManager::hunting, shortStage()));
    // Far longer than the countdown and the three seconds of the chase together, so the clock
    // cannot have started behind the explanation.
    wait(10);
    EXPECT_FALSE(sees("hunt_game_fail_title.png"));
    back();
    for (int tries = 0; tries < 2; ++tries) {
        awaitStart();
        await("再挑戦");
        back();
    }
    // A third start proves that the second retry was granted too, and the line below that neither
    // cost a dia.
    awaitStart();
    EXPECT_EQ(gains(), (std::vector{0, 0, 0}));
}

TEST_F(CarefulHunts, TheCatchAndWhatWasPickedUpAreOnePayment) {
    failEachWrite(
        [] {
            // The last argument holds the food's id, its number of pieces and the dia.
            HuntEventManager::getInstance()->getRewardChase(1, HuntEventManager::hunting, true,
                                                            HuntEventManager::solo, {vegetable, 2, 1});
        },
        [&] { return gains() == std::vector{0, 0, 0}; });
    EXPECT_EQ(gains(), (std::vector{2 * piecesOfACatch(), 2, 1}));
}

struct PairHunts : Chasing {
    void begin(HuntEventManager::HuntMemberType member) {
        // Built directly and not through routes::chase, because the test needs the class that
        // records its messages.
        chase = PairChase::create(1, HuntEventManager::hunting, member, shortStage(), false);
        const ref<Scene> scene = Scene::create();
        scene->addChild(chase);
        show(scene);
        awaitStart();
    }
    static void hear(const std::string& key, const std::string& value = "ok") {
        events::pairHuntDidReceieveMessage.send({key, value});
    }
    static void hearTheWholeWay() {
        // One row at a time, from 1 to 4, with at most one lane of change: the way on which a
        // partner's success is believed.
        for (const char* cell : {"1,1", "0,2", "1,3", "0,4"}) hear("move", cell);
    }
    bool hasSent(const std::string& message) const { return std::ranges::count(chase->sent, message) == 1; }
    int meatGained() const { return gains()[0]; }

    ref<PairChase> chase;
};

TEST_F(PairHunts, ThePartnersCatchCountsOnlyAfterTheStepsThatItTakes) {
    begin(HuntEventManager::pairHost);
    // None of these may move the partner: a row too far ahead, lanes outside the field, a missing
    // row, trailing text and nothing at all. The success that follows therefore comes too early
    // and pays nothing.
    for (const char* cell : {"0,9", "7,1", "-1,1", "1", "1,1x", ""}) hear("move", cell);
    for (const char* key : {"success", "success_received", "success_conf_host"}) hear(key);
    EXPECT_EQ(meatGained(), 0);

    hearTheWholeWay();
    hear("success");
    // A repeated success is neither paid nor answered a second time.
    hear("success");
    EXPECT_EQ(meatGained(), 2 * piecesOfACatch());
    EXPECT_TRUE(hasSent("success_received ok"));
    wait(10);
    EXPECT_FALSE(sees("hunt_game_fail_title.png"));
}

TEST_F(PairHunts, TheOwnCatchWaitsForThePartnersAnswerOrDeparture) {
    for (const bool answers : {true, false}) {
        // The meat of the first pass is still in stock, so each pass counts from a new start.
        meatBefore = stockOf(meat);
        begin(HuntEventManager::pairHost);
        runSteps(5);
        // The order matters: the success goes out ahead of the message for the fifth step.
        EXPECT_EQ(chase->sent, (std::vector<std::string>{"move 0,1", "move 0,2", "move 0,3", "move 0,4",
                                                         "success ok", "move 0,5"}));
        wait(10);
        EXPECT_EQ(meatGained(), 0);
        if (answers) {
            hear("success_received");
        } else {
            events::pariHuntDidMemberDisconnected.send();
        }
        // The own catch pays three times the normal number and one more, the partner's only twice.
        // An answer and a departure release the same amount.
        EXPECT_EQ(meatGained(), 3 * piecesOfACatch() + 1);
        // Replaces the old chase and drops the last reference to it, since it would otherwise hear
        // the events meant for the next one.
        show(Scene::create());
        chase = nullptr;
        frame();
    }
}

TEST_F(PairHunts, ACatchWithoutAPartnerIsStoredBeforeItIsCelebrated) {
    // With 2 the partner leaves before the catch, which is then paid without waiting for an
    // answer. With 5 the catch is already waiting and the departure itself releases it.
    for (const int stepsBefore : {2, 5}) {
        meatBefore = stockOf(meat);
        begin(HuntEventManager::pairHost);
        runSteps(stepsBefore);
        events::pariHuntDidMemberDisconnected.send();
        runSteps(5 - stepsBefore);
        EXPECT_EQ(meatGained(), 3 * piecesOfACatch() + 1);
        wait(10);
        EXPECT_EQ(meatGained(), 3 * piecesOfACatch() + 1);
        show(Scene::create());
        chase = nullptr;
        frame();
    }
}

TEST_F(PairHunts, WhenBothCatchItTheHostHasWon) {
    begin(HuntEventManager::pairGuest);
    runSteps(5);
    hearTheWholeWay();
    hear("success");
    EXPECT_EQ(meatGained(), 0);
    // The guest has caught it as well, but holds back until the host confirms. It then receives
    // the smaller share for a partner's catch.
    hear("success_conf_host");
    wait(10);
    EXPECT_EQ(meatGained(), 2 * piecesOfACatch());
    EXPECT_TRUE(hasSent("success_received ok"));
}

TEST_F(PairHunts, AreLostWhenBothAreOutOfTime) {
    begin(HuntEventManager::pairHost);
    wait(8);
    EXPECT_TRUE(hasSent("timeover ok"));
    // The own time is up, but the partner could still win, so the failure is not shown before its
    // timeover arrives.
    EXPECT_FALSE(sees("hunt_game_fail_title.png"));
    hear("timeover");
    EXPECT_TRUE(reaches("HomeScene"));
}

struct ExamRuns : Chasing {
    void begin() {
        show(Scene::with<ArenaStageScene>(drawnStage({".", "*"}, {{"limit_time_sec", "3"}}), exam(2)));
        awaitStart();
    }
};

TEST_F(ExamRuns, OnlyTheFirstPassPays) {
    const int tickets = UserData::getInstance()->getTicket();
    // The second pass runs with the exam already cleared, and the totals must stay at 3 dia and 4
    // tickets. The food in the stage adds no vegetables.
    for (const bool isFirst : {true, false}) {
        begin();
        runSteps(5);
        EXPECT_TRUE(exam(2).isCleared()) << "the pass is stored before it is celebrated";
        runSteps(2);
        await("よちよち級 認定証");
        EXPECT_EQ(sees("みんなに自慢しよう"), !isFirst);
        back();
        ASSERT_TRUE(reaches("ArenaScene"));
        EXPECT_EQ(gains(), (std::vector{0, 0, 3}));
        EXPECT_EQ(UserData::getInstance()->getTicket(), tickets + 4);
    }
}

TEST_F(ExamRuns, ALostOneIsTriedAgainOrLeft) {
    begin();
    await("もう一度挑戦しますか");
    tap("リトライ");
    awaitStart();
    await("もう一度挑戦しますか");
    back();
    EXPECT_TRUE(reaches("ArenaScene"));
    EXPECT_FALSE(exam(2).isCleared());
}

TEST_F(ExamRuns, EachRunIsReportedAndEndsInOneAdAtMost) {
    AdManager::getInstance()->setArenaFinishFreq(1);
    for (const bool passes : {false, true}) {
        // Clears the recorded calls, so that the one ad and the one report counted below belong to
        // this run alone.
        java::forget();
        java::answerWith("AdmobManager", "canShowInterstitial", true);
        java::answerWith("AdmobManager", "showInterstitial");
        begin();
        if (passes) runSteps(5);
        await(passes ? "認定証" : "もう一度挑戦しますか");
        // Both endings are left the same way, and each must lead to the hall with a single ad.
        back();
        ASSERT_TRUE(reaches("ArenaScene"));
        wait(1);
        EXPECT_EQ(timesReported("hunter_test", passes ? "success" : "failure", "test_2"), 1) << passes;
        EXPECT_EQ(timesCalled("AdmobManager.showInterstitial(10)"), 1) << passes;
    }
}

TEST_F(ExamRuns, TimeThatRunsOutBehindTheRetryQuestionLeavesTheNextRunAlone) {
    // The chase lasts three seconds and its clock runs on behind the question: after 2.5 it is
    // still open, after 4 it is lost.
    for (const double hesitation : {2.5, 4.0}) {
        begin();
        tap("リトライ");
        wait(hesitation);
        EXPECT_EQ(sees("hunt_game_fail_title.png"), hesitation > 3);
        tap("リトライ");
        awaitStart();
        // The loss belongs to the run that was left. Its question must not turn up over the new
        // one.
        EXPECT_FALSE(sees("もう一度挑戦しますか")) << hesitation;
    }
}

TEST_F(ExamRuns, TheHallOpensAtTheNextExamAndStartsItOnce) {
    // With the first exam passed, the hall has to open at the second.
    exam(1).clear();
    show(routes::hunterExams());
    wait(0.5);
    EXPECT_FALSE(sees("はいはい級"));
    tap("よちよち級");
    await("「よちよち級」のハンター試験");
    tap("キャンセル");
    wait(0.5);
    // Cancelling leaves the exam marked as new; only the departure below removes the mark.
    EXPECT_TRUE(exam(2).isNew());
    tap("よちよち級");
    await("出発");
    tap("出発");
    EXPECT_TRUE(reaches("ArenaStageScene"));
    EXPECT_FALSE(exam(2).isNew());
}

template <class Maker>
auto withAllExams(Maker make) {
    // Returns a function, so the player is prepared when the picture is made and not when it is
    // registered. The goal must be set before make runs, because exam(10) needs an exam that is
    // open.
    return [make] {
        preparedPlayer::apply("value last_unlocked_id 10");
        preparedPlayer::apply("explained 17,18");
        return make();
    };
}

GALLERY("chase_retry", [] { return HuntGameRetryPopup::create(); })
GALLERY("chase_retry_video", withAllExams([] {
            haveVideos();
            return HuntGameRetryPopup::create();
        }))
GALLERY("chase_retry_tutorial", [] { return HuntGameTutorialRetryPopup::create(); })
GALLERY("chase_failed", withAllExams([] {
            const ref<Scene> scene = routes::chase(1, HuntEventManager::hunting, StageManager::getStage(1));
            // The title needs a layer to fall on, here the first child of the chase scene; the
            // empty function means that nothing follows it.
            FailureTitle::dropOn(*scene->children()[0], [] {});
            return scene;
        }))
GALLERY("exam_hall", withAllExams([] {
            // Gives the hall exams in different states: one passed, one seen but not passed, and
            // others left as they are.
            exam(2).clear();
            exam(3).setIsNewOff();
            return routes::hunterExams();
        }))
GALLERY("exam_start", withAllExams([] { return ArenaStartPopup::create(exam(10)); }))
GALLERY("exam_run", withAllExams([] {
            return Scene::with<ArenaStageScene>(ArenaManager::getInstance()->getStage(10), exam(10));
        }))
GALLERY("exam_passed", withAllExams([] { return ArenaSuccessPopup::create(exam(10), true); }))
GALLERY("exam_passed_again", withAllExams([] { return ArenaSuccessPopup::create(exam(1), false); }))

}  // namespace
}  // namespace dov
