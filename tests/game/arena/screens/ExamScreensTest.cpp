/*
 * Plays the exam and wardrobe screens as a player would. A test puts the managers into a state,
 * shows a scene, presses buttons by their text and then compares what is seen with what the
 * managers hold. The texts and image names are those on the screen, so changing them there breaks
 * the tests here. The GALLERY entries at the end name further scenes and popups, and most of them
 * set up their own player state before building the node.
 */
#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/arena/CookingArenaManager.h"
#include "game/arena/screens/CookingArenaHowToGetCutin.h"
#include "game/arena/screens/CookingArenaStartPopup.h"
#include "game/arena/screens/crossover/CollaboCookingArenaSuccessPopup.h"
#include "game/arena/screens/wardrobe/CostumeGetPopup.h"
#include "game/arena/screens/wardrobe/CostumeMenuPopup.h"
#include "game/arena/screens/wardrobe/CostumeSelectCell.h"
#include "game/arena/screens/wardrobe/CostumeSelectPopup.h"
#include "game/core/FoodManager.h"
#include "game/core/UserDataExtra.h"
#include "game/ui/paging/PageScrollView.h"
#include "tests/support/AtHome.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

ChefExams& chef() { return *CookingArenaManager::getInstance(); }
ChefExams& crossover() { return *CollaborationCookingArenaManager::getInstance(); }

// The exam is started first because getCurrentStuffs() names the dishes of the stage now running.
// They are stocked to the exact number, so the exam can be passed at once.
void startWithDishes(ChefExams& exams, int id) {
    exams.start(id);
    for (const auto& dish : exams.getCurrentStuffs())
        FoodManager::getInstance()->getFood(dish.foodId)->updateNum(dish.num);
}

struct ChefExamScreens : tests::AtHome {
    ChefExamScreens() { preparedPlayer::load("late"); }
};

TEST_F(ChefExamScreens, TheHallBeginsAtTheNextExamAndCancelLeavesNoTrace) {
    for (const int id : {1, 2, 3}) chef().getArena(id)->clear();
    show(routes::chefExams());
    EXPECT_FALSE(sees("火かげん検定"));
    EXPECT_TRUE(sees("36時間00分"));
    // This text stays hidden while exam 4 is new and appears once the flag is off, as the end of
    // the test shows. Cancelling must therefore leave the flag alone.
    EXPECT_FALSE(sees("ふたをあける時を"));
    press("なべ奉行検定");
    press("キャンセル");
    EXPECT_FALSE(chef().inChallenge());
    EXPECT_TRUE(chef().getArena(4)->isNew());

    chef().getArena(4)->setIsNewOff();
    show(routes::chefExams());
    EXPECT_TRUE(sees("ふたをあける時を"));
}

TEST_F(ChefExamScreens, OnceServedNeitherTheClockNorTheWayHomeLosesTheExam) {
    startWithDishes(chef(), 1);
    // Two seconds run out while the order is being served. The second tap, going back and the home
    // button come on top, and still the exam must count as passed, with its three dia paid and no
    // failure shown.
    chef().changeLeftTime(2);
    const int dia = player().getDiamond();
    show(routes::chefExamStage());
    robot::tapTwice("オーダーを達成！");
    back();
    tap("ホーム");
    ASSERT_TRUE(until([this] { return sees("restaurant_mission_main_icon_clear.png"); }));
    EXPECT_TRUE(chef().getArena(1)->isCleared() && !chef().inChallenge()) << "stored before it is stamped";
    await("皿あらい検定 認定証");
    EXPECT_FALSE(sees("hunt_game_fail_title.png"));
    EXPECT_EQ(player().getDiamond(), dia + 3);
    back();
    EXPECT_TRUE(reaches("CookingArenaScene"));
}

TEST_F(ChefExamScreens, TheTimeRunsOutWhileThePlayerLooksOn) {
    startWithDishes(crossover(), 1);
    crossover().changeLeftTime(3);
    show(routes::crossoverExamStage());
    await("00:00:01");
    EXPECT_TRUE(crossover().inChallenge());
    await("00:00:00");
    EXPECT_FALSE(crossover().inChallenge());
    // The button can still be tapped after the exam has ended, but neither it nor going back may
    // get past the notice that time is up, and exam 1 stays uncleared.
    tap("オーダーを達成！");
    back();
    await("時間切れ");
    tap("OK");
    EXPECT_TRUE(reaches("CollaboCookingArenaScene"));
    EXPECT_FALSE(crossover().getArena(1)->isCleared());
}

TEST_F(ChefExamScreens, AnExamThatTheTablesNoLongerHaveEndsInTheHall) {
    // The first pair is an unknown exam, the second a known exam with an unknown stage. Either
    // must lead back to the hall and leave no exam running, or the player would be sent to the
    // same missing exam again.
    for (const auto& [exam, stage] : {std::pair{99, 1}, {1, 99}}) {
        player().setCurrentCookingArenaId(exam);
        player().setCurrentCookingArenaStageId(stage);
        show(routes::chefExamStage());
        EXPECT_TRUE(reaches("CookingArenaScene"));
        EXPECT_FALSE(chef().inChallenge());

        UserDataExtra::create()->setCurrentCollaboCookingArenaId(exam);
        UserDataExtra::create()->setCurrentCollaboCookingArenaStageId(stage);
        show(routes::crossoverExamStage());
        EXPECT_TRUE(reaches("CollaboCookingArenaScene"));
        EXPECT_FALSE(crossover().inChallenge());
    }
    player().setLastUnlockedId(0);
    show(routes::crossoverExams());
    EXPECT_FALSE(sees("制限時間"));
}

TEST_F(ChefExamScreens, OnlyTheFirstPassForACostumeShowsItsTicket) {
    // Exam 3 brings a ticket on its first pass and none on its second. Exam 2 is passed for the
    // first time too, but its reward is no costume, so it shows none either.
    for (const auto& [id, hasTicket] : {std::pair{3, true}, {3, false}, {2, false}}) {
        startWithDishes(crossover(), id);
        show(routes::crossoverExamStage());
        EXPECT_EQ(sees("common_bonuspopup_btn_next.png"), !crossover().getArena(id)->isCleared());
        tap("オーダーを達成！");
        await("認定証");
        press("OK");
        EXPECT_EQ(sees("引換券GET!"), hasTicket) << id;
        if (hasTicket) tap("OK");
        EXPECT_TRUE(reaches("CollaboCookingArenaScene"));
    }
}

TEST_F(ChefExamScreens, APassThatTheRulesRefuseShowsNoCertificateAndTheExamGoesOn) {
    startWithDishes(chef(), 1);
    show(routes::chefExamStage());
    tap("オーダーを達成！");
    // The dish disappears between the tap and the pass itself, so the button was still usable
    // while pass() finds the dishes incomplete.
    FoodManager::getInstance()->getFood(chef().getCurrentStuffs().front().foodId)->updateNum(0);
    EXPECT_TRUE(reaches("HomeScene"));
    EXPECT_TRUE(chef().inChallenge());
}

TEST_F(ChefExamScreens, EachSeriesExplainsItsOwnRecipesAndSharesItsOwnText) {
    const struct {
        ChefExams& exams;
        ref<Scene> (*stage)();
        const char* post;
        const char* action;
    } series[] = {
        {crossover(), routes::crossoverExamStage, "\"コラボシェフ試験「サルベンコルの前菜」に合格",
         "collabo_cooking_arena_success"},
        {chef(), routes::chefExamStage, "\"シェフ試験「皿あらい検定」に合格", "hunter_test_success"}};
    for (const auto& [exams, stage, post, action] : series) {
        SCOPED_TRACE(action);
        exams.start(1);
        // The prepared player may own some of these dishes, and the way to get a recipe is looked
        // for while they are missing.
        for (const auto& dish : exams.getCurrentStuffs())
            FoodManager::getInstance()->getFood(dish.foodId)->updateNum(0);
        show(stage());
        press("レシピの入手方法");
        EXPECT_TRUE(sees("cooking_select_detail_howtoget_label_recipe_get.png"));

        startWithDishes(exams, 1);
        show(stage());
        tap("オーダーを達成！");
        await("認定証");
        // Drops the calls made up to here, so the single post counted below comes from the share
        // button.
        java::forget();
        press("シェア");
        EXPECT_EQ(timesAsked(post), 1);
        EXPECT_GT(timesAsked(action), 0);
    }
}

struct Wardrobe : ChefExamScreens {
    void open() {
        show(CostumeMenuPopup::create());
        wait(0.5);
    }
    // The last press closes the list of costumes and leaves the menu open, which has a close
    // button of its own with the same text.
    void choose(const std::string& wearer, const std::string& costume, const std::string& answer) {
        press(wearer);
        press(costume);
        press(answer);
        press("とじる");
    }
};

TEST_F(Wardrobe, AnnouncesEachOwedCostumeOnce) {
    UserDataExtra::create()->setCollaboRewardTicketStatus(6);
    open();
    EXPECT_TRUE(sees("引き換えチケットでサルベンコルのコック服をゲット！"));
    press("OK");
    EXPECT_TRUE(sees("サルベンコルのぼうしをゲット！"));
    press("OK");
    press("とじる");
    open();
    EXPECT_FALSE(sees("をゲット！"));
}

TEST_F(Wardrobe, WithoutAConfirmedChoiceItJustCloses) {
    open();
    press("シェフくん");
    EXPECT_EQ(all<CostumeSelectCell>().size(), CostumeManager::getInstance()->getOwnedChefCostumes().size());
    press("とじる");
    choose("てんちょー", "もこもこパーカー", "キャンセル");
    press("てんちょー");
    // This costume brings no question, so there is nothing to answer; the first close then leaves
    // the list and the second the menu, with no change of scene.
    press("いつもの赤いスカーフ");
    EXPECT_FALSE(sees("着替えますか"));
    press("とじる");
    press("とじる");
    EXPECT_FALSE(director().isInTransition());
    EXPECT_FALSE(hasPopup());
}

TEST_F(Wardrobe, ChoicesWaitForTheCloseButtonAndAreThenPutOnTogether) {
    open();
    choose("てんちょー", "もこもこパーカー", "着替える");
    // Going back neither puts on the dog's choice nor loses it: the dog still wears 1 here, and
    // wears 3 once the close button is used after the second opening.
    back();
    wait(0.5);
    EXPECT_EQ(player().getCurrentCostumeIdForDog(), 1);
    open();
    choose("シェフくん", "サルベンコルのコック服", "着替える");
    tap("とじる");
    EXPECT_TRUE(reaches("HomeScene"));
    EXPECT_EQ(player().getCurrentCostumeIdForDog(), 3);
    EXPECT_EQ(player().getCurrentCostumeIdForChef(), 2);
}

// Delays the setup until the entry is built, instead of running it when the entry is registered.
// The lines are applied before make(), because the exams it starts or shows depend on the unlocked
// id.
template <class Make>
gallery::Maker late(Make make) {
    return [make]() -> ref<Node> {
        for (const char* const line : {"value last_unlocked_id 10", "recipes 1..65", "explained 30,32"})
            preparedPlayer::apply(line);
        return make();
    };
}

// Searches the whole tree and moves whatever pager it finds to page 2; a scene without one comes
// back unchanged.
ref<Scene> onRewardPage(const ref<Scene>& scene) {
    scene->forEachBelow([](Node& node) {
        if (auto* const pager = dynamic_cast<PageScrollView*>(&node)) pager->moveToPage(2, false);
    });
    return scene;
}

GALLERY("chef_hall", late([] {
            chef().getArena(2)->setIsNewOff();
            chef().getArena(2)->clear();
            chef().getArena(3)->setIsNewOff();
            return routes::chefExams();
        }))
GALLERY("chef_start", late([] { return CookingArenaStartPopup::create(*chef().getArena(6)); }))
GALLERY("chef_stage", late([] {
            chef().start(8);
            // Index 1 needs a stage with at least two dishes, whichever stage of exam 8 start()
            // has picked.
            FoodManager::getInstance()->getFood(chef().getCurrentStuffs()[1].foodId)->updateNum(120);
            return routes::chefExamStage();
        }))
GALLERY("chef_stage_recipe", late([] {
            startWithDishes(chef(), 10);
            return onRewardPage(routes::chefExamStage());
        }))
GALLERY("chef_stage_dia", late([] {
            chef().start(9);
            return onRewardPage(routes::chefExamStage());
        }))
GALLERY("chef_how_to_get", late([] {
            chef().start(8);
            return CookingArenaHowToGetCutin::create();
        }))
GALLERY("chef_passed_recipe",
        late([] { return CookingArenaSuccessPopup::create(*chef().getArena(6), true); }))
GALLERY("chef_passed_again",
        late([] { return CookingArenaSuccessPopup::create(*chef().getArena(9), false); }))
GALLERY("crossover_hall", late([] { return routes::crossoverExams(); }))
GALLERY("crossover_stage", late([] {
            crossover().start(3);
            return onRewardPage(routes::crossoverExamStage());
        }))
GALLERY("crossover_passed",
        late([] { return CollaboCookingArenaSuccessPopup::create(*crossover().getArena(3), true); }))
GALLERY("wardrobe", [] { return CostumeMenuPopup::create(); })
GALLERY("wardrobe_select", late([] {
            // Comes on top of the lines late() has already applied, and before the popup reads
            // which costumes are owned.
            preparedPlayer::apply("costumes 7..14");
            return CostumeSelectPopup::create(CostumeManager::chef);
        }))
GALLERY("wardrobe_got",
        late([] { return CostumeGetPopup::create("コラボチケット引換", "をゲット！", 3, true); }))
GALLERY("wardrobe_changing", [] { return routes::costumeChange(); })

}  // namespace
}  // namespace dov
