/*
 * Shows the shop's pages, cells, offers and popups in the gallery, and then plays whole sales
 * through the shop's own screens. Both parts start from a prepared player, which is loaded by name
 * and adjusted by short text commands before a screen is built, since the screens depend on rank,
 * goods owned and flags. The tests then press their way from shelf to page to offer and compare
 * coins, dia, levels and visible texts. Goods are addressed by type and position in the shop's
 * list, so a change to that order changes what is tested.
 */
#include "desktop/PreparedPlayer.h"
#include "engine/base/Format.h"
#include "engine/java/Java.h"
#include "game/core/UserData.h"
#include "game/services/AdsFlagManager.h"
#include "game/services/TapjoyManager.h"
#include "game/shop/BeginnerPackManager.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/BeginnerPackBuyPopup.h"
#include "game/shop/screens/DiaShopCell.h"
#include "game/shop/screens/DiaShopPopup.h"
#include "game/shop/screens/ShopCostumeDetailLayer.h"
#include "game/shop/screens/ShopFamilies.h"
#include "game/shop/screens/ShopHuntUnlockPopup.h"
#include "game/shop/screens/cells/ShopSprite.h"
#include "game/shop/screens/offers/ShopBuyLayer.h"
#include "game/trap/TrapManager.h"
#include "game/ui/BaseScene.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/paging/ListView.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

using Lines = std::initializer_list<const char*>;

/// Loads a player once, although the gallery creates each entry twice.
void prepare(const char* player, Lines lines = {}) {
    // A rank above 1 stands for a player who is already loaded, and the lines are skipped along
    // with the load. A later call with another name therefore changes nothing, and changes made
    // between two calls are kept.
    if (UserData::getInstance()->getRank() > 1) return;
    preparedPlayer::load(player);
    for (const char* line : lines) preparedPlayer::apply(line);
}

const ShopContent& goods(ShopType type, size_t index) {
    // An index past the end throws instead of reading beyond the list.
    return *ShopManager::getShopContentsByType(type).at(index);
}

ref<Node> page(ShopType type, const char* player, Lines lines = {}) {
    prepare(player, lines);
    if (type == ShopTypeCostume) return ShopCostumeDetailLayer::create();
    return ShopDetailLayer::create(type);
}

ref<Node> offer(ShopType type, size_t index, Lines lines = {}) {
    // The player has to be loaded before the goods are looked up and the layer is built. An entry
    // that needs another player calls prepare itself, as the hunt offer does.
    prepare("late", lines);
    return getShopBuyLayer(goods(type, index), {});
}

GALLERY("shop", [] {
    prepare("late", {"setting ShopNewFlagTrap yes"});
    return routes::shop(false);
})
GALLERY("shop_special", [] {
    prepare("middle", {"value redcow_first_bonus 1"});
    return routes::shop(true);
})
GALLERY("shop_page_food", [] { return page(ShopTypeFood, "early", {"rank 12"}); })
GALLERY("shop_page_hunt", [] { return page(ShopTypeHunt, "early"); })
GALLERY("shop_page_trap", [] { return page(ShopTypeTrap, "late", {"traps 1 8", "traps 2 7", "traps 3 5"}); })
GALLERY("shop_page_cooking", [] { return page(ShopTypeCooking, "middle", {"rank 17", "cookware 1 5"}); })
GALLERY("shop_page_recipe", [] { return page(ShopTypeRecipe, "early"); })
GALLERY("shop_page_redcow", [] { return page(ShopTypeRedcow, "early"); })
GALLERY("shop_page_coin", [] { return page(ShopTypeCoin, "late"); })
GALLERY("shop_page_rest", [] { return page(ShopTypeRest, "early", {"value rest_level 1"}); })
GALLERY("shop_page_costume", [] { return page(ShopTypeCostume, "middle", {"costumes 6"}); })
GALLERY("shop_offer_food", [] { return offer(ShopTypeFood, 0); })
GALLERY("shop_offer_hunt", [] {
    prepare("early");
    return getShopBuyLayer(goods(ShopTypeHunt, 2), {});
})
GALLERY("shop_offer_trap", [] { return offer(ShopTypeTrap, 5, {"traps 6 7"}); })
GALLERY("shop_offer_cooking", [] { return offer(ShopTypeCooking, 3); })
GALLERY("shop_offer_recipe", [] { return offer(ShopTypeRecipe, 30); })
GALLERY("shop_offer_redcow", [] { return offer(ShopTypeRedcow, 1); })
GALLERY("shop_offer_coin", [] { return offer(ShopTypeCoin, 3); })
GALLERY("shop_offer_rest", [] { return offer(ShopTypeRest, 2); })
GALLERY("shop_offer_costume", [] { return offer(ShopTypeCostume, 2); })
GALLERY("shop_hunt_unlock", [] { return ShopHuntUnlockPopup::create(3); })
GALLERY("shop_beginner_pack", [] {
    InAppPurchaseManager::getInstance()->setDidUpdate(true);
    BeginnerPackManager::getInstance()->setPriceStr("￥600");
    return BeginnerPackBuyPopup::create();
})
GALLERY("dia_shop", [] {
    InAppPurchaseManager::getInstance()->setDidUpdate(true);
    java::answerWith("AdmobManager", "canShowRewardVideoNative", true);
    return DiaShopPopup::create();
})
GALLERY("dia_shop_offer_wall", [] {
    InAppPurchaseManager::getInstance()->setDidUpdate(true);
    AdsFlagManager::getInstance()->setTapjoyFlag(true);
    TapjoyManager::getInstance()->setDidConnected(true);
    java::answerWith("TapjoyManager", "canShow", true);
    const ref<DiaShopPopup> popup = DiaShopPopup::create();
    popup->forEachBelow([](Node& node) {
        // The list gets its rows once the popup has opened.
        if (auto* const list = dynamic_cast<ListView*>(&node))
            list->run(sequence(delay(0.3f), call([list] { list->setOffset({}); })));
    });
    return popup;
})
GALLERY("dia_shop_cells", [] {
    ref<Layer> layer = Layer::create();
    for (const int index : {5, 6, 7})
        kit::add(layer, DiaShopCell::create(index), {426, 1400 - 134 * static_cast<float>(index)});
    return layer;
})

struct Shop : GameTest {
    void enter(const char* who, bool isSpecial, Lines lines = {}) {
        prepare(who, lines);
        // Switches the opening present off before the screen is built, because its popup would
        // otherwise lie over the special shop and take the next press.
        player.setRedcowFirstBonusFlagOff();
        show(routes::shop(isSpecial));
    }
    /// The titles of the shop's sections, from the top.
    std::string shelves() {
        std::string titles;
        for (const robot::Sight& sight : robot::texts())
            for (int type = ShopTypeFood; type <= ShopTypeCostume; ++type)
                if (sight.text == getShelfWords(ShopType(type)).title) titles.insert(0, sight.text + " ");
        return titles;
    }
    UserData& player = *UserData::getInstance();
};

TEST_F(Shop, EveryGoodsHasACellAndAnOfferThatHoldTheirTexts) {
    prepare("late");
    const auto checkTexts = [](Node& root) {
        root.forEachBelow([](Node& node) {
            // Looks at labels that sit directly on a stretched picture. They have to lie between 0
            // and the width of that parent, and a remaining "%d" would mean that a number was not
            // filled in.
            if (!dynamic_cast<Label*>(&node) || !dynamic_cast<NineSlice*>(node.parent())) return;
            EXPECT_GE(node.bounds().x, 0) << node.shownText();
            EXPECT_LE(node.bounds().right(), node.parent()->size().width) << node.shownText();
            EXPECT_EQ(node.shownText().find("%d"), std::string::npos) << node.shownText();
        });
    };
    // Stepping through the types by number needs the shop types to be consecutive, with food first
    // and costume last.
    for (int type = ShopTypeFood; type <= ShopTypeCostume; ++type) {
        for (const ShopContent* each : ShopManager::getShopContentsByType(ShopType(type))) {
            checkTexts(*getShopSprite(*each));
            checkTexts(*getShopBuyLayer(*each, {}));
        }
    }
}

TEST_F(Shop, OffersShowTheLevelAndWhatThePurchaseAdds) {
    prepare("middle", {"costumes 6", "traps 1 5", "traps 2 6"});
    const auto bonusAt = [](int trapId, int level) {
        const Trap& trap = *TrapManager::getInstance()->getTrap(trapId);
        return format("獲得量+%d・遭遇率+%d%%", trap.getBonusNum(level), trap.getBonusFreq(level));
    };
    struct Case {
        const ShopContent& sold;
        std::string before, after;
        // Counts one particular star picture, not the level: level 5 shows five of them, level 6
        // just one.
        int stars;
    };
    const Case cases[] = {
        {goods(ShopTypeTrap, 0), bonusAt(1, 5), bonusAt(1, 6), 5},
        {goods(ShopTypeTrap, 1), bonusAt(2, 6), bonusAt(2, 7), 1},
        {goods(ShopTypeCostume, 5), "ベジじぃがくれる食材・20%増量", "ベジじぃがくれる食材・40%増量", 0},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.sold.getName());
        std::string texts;
        int stars = 0;
        getShopBuyLayer(c.sold, {})->forEachBelow([&](Node& node) {
            // The texts are joined without a separator, so the search below succeeds only if the
            // old value, the arrow and the new value follow one another directly.
            if (dynamic_cast<Label*>(&node)) texts += node.shownText();
            stars += node.shownPicture().ends_with("shop_popup_icon_level.png");
        });
        EXPECT_NE(texts.find(c.before + "↓" + c.after), std::string::npos) << texts;
        EXPECT_EQ(stars, c.stars);
    }
}

TEST_F(Shop, TheReportsHearWhatWasBoughtAndWhatItCost) {
    enter("middle", false, {"traps 1 1"});
    const auto reports = [] {
        std::string heard;
        // Works on a copy, because the quotation marks are erased from it. What remains after the
        // bracket is the list of arguments.
        for (std::string call : java::asked()) {
            std::erase(call, '"');
            if (call.find("_consume") != std::string::npos) heard += call.substr(call.find('('));
        }
        // Forgets the calls so that the next reports() hears just what came after this one.
        java::forget();
        return heard;
    };
    EXPECT_TRUE(goods(ShopTypeTrap, 0).purchase());
    EXPECT_EQ(reports(), "(coin_consume, trap_item, trap_item, 550)");
    show(getShopBuyLayer(goods(ShopTypeCostume, 1), {}));
    wait(0.5);
    press("shop_popup_detail_btn_bg_blue.png");
    press("はい");
    // One sale for dia makes two reports: the first names no goods, the second names the costume,
    // and both carry the price of 80.
    EXPECT_EQ(reports(), "(coin_consume, , , 80)(dia_consume, costume, costume_6, 80)");
}

// Goes through the route directly instead of enter(), which would switch off the present that is
// expected here. The special shop is visited twice, and the final 3 redcow show that the second
// visit gave nothing more.
TEST_F(Shop, ShowsTheShelvesThatAreOpenAndGivesItsPresentOnce) {
    prepare("early", {"setting ShopNewFlagRecipe yes"});
    show(routes::shop(false));
    EXPECT_EQ(shelves(), "レシピ ハントアイテム ");
    press("レシピ");
    EXPECT_FALSE(ShopManager::hasNewItem(ShopTypeRecipe));
    back();
    wait(0.5);

    const Vec2 toggle = robot::find("スペシャルショップへ")->at;
    tap(toggle);
    tap(toggle);  // has no effect during the fade
    wait(1);
    EXPECT_FALSE(ShopManager::isSpecialShopNew());
    EXPECT_EQ(shelves(), "レッドカウ コイン 癒やしアイテム ");
    EXPECT_TRUE(sees("オープン記念！"));
    press("OK");

    // These changes open further shelves. They are made while the special shop is showing, and
    // each side is checked after it has been entered anew.
    preparedPlayer::apply("order 3");
    player.setLastUnlockedId(10);
    tap(toggle);
    wait(1);
    EXPECT_EQ(shelves(), "レシピ ハントアイテム わなアイテム 食材ショップ 調理器具 ");
    EXPECT_FALSE(sees("shop_banner_beginner.png"));
    tap(toggle);
    wait(1);
    EXPECT_EQ(shelves(), "レッドカウ コイン 癒やしアイテム きせかえ ");
    EXPECT_TRUE(sees("shop_banner_beginner.png"));
    EXPECT_EQ(player.getRedcow(), 3);
}

TEST_F(Shop, ANewHuntItemIsPaidOnceOpensItsPlaceAndThenWaitsForAGoal) {
    enter("early", false, {"rank 5", "value coin 1900"});
    press("ハントアイテム");
    const std::string name = goods(ShopTypeHunt, 2).getName();
    press(name);
    const Vec2 buy = robot::find("shop_popup_detail_btn_bg_blue.png")->at;
    // Two taps on the stored position must cost one price: 1900 - 900 = 1000, while a second sale
    // would leave 100.
    tap(buy);
    tap(buy);
    wait(0.5);
    EXPECT_EQ(player.getCoin(), 1000);
    // The first sale opens the item's place but leaves its level at 0. Until more is unlocked,
    // pressing the cell must not bring up another offer.
    EXPECT_EQ(goods(ShopTypeHunt, 2).getLevel(), 0);
    press("OK");
    EXPECT_TRUE(sees("新しいハントを開放！"));
    press("OK");
    EXPECT_FALSE(sees("900"));
    press(name);
    EXPECT_FALSE(sees("キャンセル"));

    // With more unlocked and the shop refreshed, the item can be bought again and reaches level 1.
    // The coins left over are then too few for the next one.
    player.setLastUnlockedId(10);
    ShopManager::refresh();
    press(name);
    press("購入する");
    press("OK");
    EXPECT_EQ(goods(ShopTypeHunt, 2).getLevel(), 1);
    EXPECT_FALSE(sees("新しいハントを開放！"));
    press(name);
    EXPECT_TRUE(sees("コインが足りないよ！"));
}

TEST_F(Shop, ARankUpUnderAnOpenOfferUnlocksCellsAndTheSaleGoesOn) {
    prepare("early");
    const int nextRank = goods(ShopTypeRecipe, 3).getUnlockLevel();  // the last cell of the first page
    const std::string lock = format("ランク%d", nextRank);
    // One rank below the lock keeps that cell closed. The player is already loaded, so enter()
    // below does not reset this rank, provided that it is above 1.
    preparedPlayer::apply(format("rank %d", nextRank - 1));
    enter("early", false);
    press("レシピ");
    EXPECT_TRUE(sees(lock));
    press(goods(ShopTypeRecipe, 1).getName());
    player.rankUp();
    // The page has to update under the open offer, and the offer has to stay usable for the press
    // that follows.
    frame(2);
    EXPECT_FALSE(sees(lock));
    press("shop_popup_detail_btn_bg_blue.png");
    EXPECT_TRUE(sees("購入しました"));
    EXPECT_TRUE(goods(ShopTypeRecipe, 1).isMaxLevel());
}

TEST_F(Shop, GoodsForDiaAreAskedAboutTwiceAndPaidOnce) {
    // From 93 redcow the half dozen just fits, as 93 + 6 = 99, while the box is turned away. The
    // declined question leaves 300 dia, and the accepted one takes 15.
    enter("middle", true, {"value redcow 93"});
    press("shop_icon_redcow.png");
    press("レッドカウひと箱");
    EXPECT_TRUE(sees("これ以上レッドカウを持てないよ！"));
    press("OK");
    press("レッドカウ半ダース");
    press("shop_popup_detail_btn_bg_blue.png");
    press("キャンセル");
    EXPECT_EQ(player.getDiamond(), 300);
    press("shop_popup_detail_btn_bg_blue.png");
    press("はい");
    EXPECT_EQ(player.getDiamond(), 285);
    EXPECT_EQ(player.getRedcow(), 99);
    press("OK");
    EXPECT_FALSE(sees("キャンセル"));
}

TEST_F(Shop, OnlyTheFirstCostumeTellsWhereToPutItOn) {
    enter("middle", true, {"unexplained 33"});
    press("きせかえ");
    EXPECT_TRUE(sees("着せかえオープン！"));
    back();
    wait(0.5);
    // The same four presses buy both costumes. After the first one a further message appears and
    // has to be closed before the next cell can be pressed.
    for (const bool isFirst : {true, false}) {
        for (const std::string& text :
             std::vector<std::string>{goods(ShopTypeCostume, isFirst ? 0 : 1).getName(),
                                      "shop_popup_detail_btn_bg_blue.png", "はい", "OK"})
            press(text);
        EXPECT_EQ(sees("購入した衣装は"), isFirst);
        if (isFirst) press("OK");
    }
    EXPECT_FALSE(sees("shop_banner_beginner.png")) << "the player has its costume now";
}

TEST_F(Shop, SellsNoFoodIntoAFullStorehouse) {
    // With the food full, the shelf leads to a message about the storehouse instead of a page. A
    // single detail layer at the end shows that the hunt page opened and that no food page stayed
    // behind it.
    enter("late", false, {"foods 501 9999"});
    press("食材ショップ");
    EXPECT_FALSE(sees("〜 割高な食材"));
    EXPECT_TRUE(sees("食料庫"));
    press("キャンセル");
    press("ハントアイテム");
    EXPECT_EQ(all<ShopDetailLayer>().size(), 1u) << "what needs no room is still sold";
}

}  // namespace
}  // namespace dov
