/*
 * Plays purchases against a store that runs in a virtual machine, from the price list to the dia
 * on the player's account. The fixture gives the store its usual behaviour, removes the folder of
 * kept purchases and shows a bare scene; a test then changes single settings, such as the delay of
 * an answer, before the step that they should affect. Two results are compared again and again:
 * the balance, and whether a purchase still lies in the folder, which has to be empty once the
 * goods are delivered.
 */
#include <cstdlib>
#include <filesystem>

#include "desktop/QuestionPanel.h"
#include "desktop/VirtualMachine.h"
#include "engine/app/Application.h"
#include "engine/base/Instance.h"
#include "engine/io/Files.h"
#include "engine/java/Java.h"
#include "game/app/Events.h"
#include "game/core/CostumeManager.h"
#include "game/core/UserData.h"
#include "game/core/save/ShakeQL.h"
#include "game/services/AdManager.h"
#include "game/services/AdsFlagManager.h"
#include "game/services/TapjoyManager.h"
#include "game/shop/InAppPurchaseBridge.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/shop/screens/BeginnerPackBuyPopup.h"
#include "game/shop/screens/DiaShopPopup.h"
#include "game/ui/BaseScene.h"
#include "tests/support/Gallery.h"
#include "tests/support/WithPhone.h"

namespace dov {
namespace {

GALLERY("store_question", [] {
    return QuestionPanel::create(
        QuestionPanel::Texts{"ストア　￥7,800", "これはテスト用のストアです。\n本物のお金はかかりません。",
                             "支払う"},
        [](bool) {});
})

constexpr const char* small = "jp.velmora.dovrelin_item_dia_20";
constexpr const char* noConnection = "通信状況を確認してください";
constexpr const char* unfinished = "購入の処理中です。";
constexpr const char* spinner = "loading_circle.png";

/// The dia shop and the beginner pack with the desktop's store in a real JVM.
class JvmStore : public WithPhone<> {
  protected:
    JvmStore() {
        // The callback values are delays in seconds, written as text. They are short here so that
        // an answer follows soon after the press; tests lengthen them to act before the answer
        // comes.
        const virtualMachine::Settings usual{
            {"store", "working"},        {"online", "yes"},           {"ads", "off"},
            {"priceText", "￥%,d"},      {"getPriceCallback", "0.1"}, {"adProduct", ""},
            {"purchaseCallback", "0.1"}, {"repeatedReport", "0.1"}};
        for (const auto& [name, value] : usual) virtualMachine::set(name, value);
        std::filesystem::remove_all(phone->path + "purchases");
        UserData::getInstance()->setDiamond(0);
        show(Scene::with<BaseScene>());
    }

    static int dia() { return UserData::getInstance()->getDiamond(); }
    // The folder has to exist again when this is asked, because is_empty throws for a missing path
    // and the constructor removes it.
    static bool isKept() { return !std::filesystem::is_empty(phone->path + "purchases"); }
    void open() {
        show(DiaShopPopup::create());
        wait(0.5);
    }
    /// Restarts the game as after a kill; the store reports the purchases that it still holds.
    void killAndStart() {
        // The screens go before the instances, and a new scene stands before the store connects.
        // The wait leaves time for the store's reports, which deliverRestored then hands out.
        // Afterwards the balance has to be read through getInstance again, as dia() does.
        director().clear();
        instances::clear();
        show(Scene::with<BaseScene>());
        java::Class("jp/velmora/pravutils/PurchaseManager").call("connect");
        wait(0.5);
        InAppPurchaseManager::getInstance()->deliverRestored();
    }
};

TEST_F(JvmStore, SellsAtItsOwnPricesWhileTheGameStandsStill) {
    // Java holds this gem as a surrogate pair, so the price checks that such a character survives
    // the way into the game's own strings.
    virtualMachine::set("priceText", "￥%,d 💎");
    InAppPurchaseBridge::getLocalePrice("jp.velmora.dovrelin_item_dia_420");
    wait(0.5);
    EXPECT_EQ(InAppPurchaseManager::getInstance()->getAllItemData()[4].priceText, "￥1,900 💎");

    virtualMachine::set("priceText", "￥%,d");
    open();
    press("￥250");
    EXPECT_FALSE(director().isAnimating());
    back();
    wait(0.5);
    EXPECT_TRUE(sees("購入できませんでした。"));
    EXPECT_EQ(dia(), 0);
    press("OK");
    press("￥250");
    press("支払う");
    EXPECT_TRUE(sees("ダイヤ45個を購入しました"));
    EXPECT_TRUE(director().isAnimating());
    EXPECT_EQ(dia(), 45);
    EXPECT_FALSE(isKept());
    EXPECT_TRUE(files::read(phone->path + "log.txt").find("dia_45\t250.0") != std::string::npos);
}

TEST_F(JvmStore, WithoutPricesThereIsOneAlertAndThenNoShop) {
    // The delay of 11 seconds outlasts the 10 in which the alert has to appear, so the prices
    // would come after the player has been told.
    const std::pair<const char*, const char*> troubles[] = {
        {"online", "no"}, {"store", "failing"}, {"getPriceCallback", "11"}};
    for (const auto& [name, value] : troubles) {
        SCOPED_TRACE(name);
        virtualMachine::set(name, value);
        open();
        EXPECT_TRUE(until([&] { return sees(noConnection); }, 10));
        wait(2);  // the store may report its failure only now
        press("OK");
        EXPECT_FALSE(sees(noConnection) || sees("ダイヤショップ") || sees(spinner));
        virtualMachine::set("online", "yes");
    }
}

// The game is killed after one, two or three steps. After one step nothing has been paid, so 0 dia
// are right. After two the payment is made but its answer is still a second away, and after three
// it has arrived; both must give 20, and a second restart must not make it 40.
TEST_F(JvmStore, WhatWasPaidArrivesOnceWheneverTheGameIsKilled) {
    virtualMachine::set("store", "twice");
    virtualMachine::set("purchaseCallback", "1");
    const std::function<void()> steps[] = {[&] { press("￥120"); }, [&] { press("支払う"); },
                                           [&] { wait(1); }};
    for (size_t done = 1; done <= std::size(steps); ++done) {
        SCOPED_TRACE(done);
        UserData::getInstance()->setDiamond(0);
        open();
        for (size_t i = 0; i < done; ++i) steps[i]();
        killAndStart();
        EXPECT_EQ(dia(), done == 1 ? 0 : 20);
        killAndStart();
        EXPECT_EQ(dia(), done == 1 ? 0 : 20);
    }
}

// The second report of the first purchase comes while the question for the next one is open. The
// balance has to stay at 20 until that one is paid as well, which makes 20 + 45 = 65.
TEST_F(JvmStore, ARepeatedAnswerDoesNotPayForTheNextPurchase) {
    virtualMachine::set("store", "twice");
    virtualMachine::set("repeatedReport", "3");
    open();
    for (const char* text : {"￥120", "支払う", "OK", "￥250"}) press(text);
    wait(3);
    EXPECT_EQ(dia(), 20);
    press("支払う");
    EXPECT_TRUE(sees("ダイヤ45個を購入しました"));
    wait(3);
    EXPECT_EQ(dia(), 65);
}

// The balance is checked after a restart, so the 45 dia may arrive either at once or with the
// restored purchases.
TEST_F(JvmStore, ARepeatedCancellationOnlyDelaysTheNextPurchase) {
    virtualMachine::set("store", "twice");
    virtualMachine::set("repeatedReport", "3");
    open();
    for (const char* text : {"￥120", "やめる", "OK", "￥250"}) press(text);
    wait(3);
    press("支払う");
    wait(3);
    killAndStart();
    wait(3);
    EXPECT_EQ(dia(), 45);
    EXPECT_FALSE(isKept());
}

TEST_F(JvmStore, ASlowStoreNeitherLosesThePurchaseNorFreezesTheGame) {
    // An answer after 40 seconds comes later than the alert about the unfinished purchase, which
    // is awaited for up to 31. The player can therefore act in between.
    virtualMachine::set("purchaseCallback", "40");
    const std::pair<Platform, bool> cases[] = {{Platform::iphone, false},
                                               {Platform::iphone, true},
                                               {Platform::android, false},
                                               {Platform::android, true}};
    for (const auto& [system, isShopLeft] : cases) {
        setPlatform(system);
        UserData::getInstance()->setDiamond(0);
        open();
        press("￥120");
        press("支払う");
        EXPECT_EQ(sees(spinner), system != Platform::android);
        // While the purchase is pending, going back must not close the shop and a second price
        // must not open another question.
        back();
        press("￥250");
        EXPECT_TRUE(sees("ダイヤショップ"));
        EXPECT_FALSE(sees("支払う"));
        await(unfinished, 31);
        press("OK");
        if (isShopLeft) {
            back();
        } else {
            tap("￥250");
        }
        wait(0.5);
        EXPECT_EQ(sees("ダイヤショップ") && sees(unfinished), !isShopLeft);
        EXPECT_FALSE(sees("支払う") || sees("購入できませんでした。"));
        await("ダイヤ20個を購入しました");
        EXPECT_EQ(dia(), 20);
        press("OK");
        // If the player stayed, the alert from the second tap still lies over the shop, so both
        // have to be closed before the last check.
        if (!isShopLeft) press("OK"), back();
        wait(0.5);
        EXPECT_FALSE(sees("ダイヤ")) << "the purchase was announced twice";
    }
}

TEST_F(JvmStore, ACancellationThatNobodyReportsDoesNotBlockTheShop) {
    virtualMachine::set("purchaseCallback", "40");
    open();
    for (const char* text : {"￥120", "やめる"}) press(text);
    wait(31);
    press("￥250");
    // The second question is already open and the first cancellation keeps its 40 seconds: 31 + 10
    // = 41 have passed before the payment, and the late report must not end the new purchase.
    virtualMachine::set("purchaseCallback", "0.1");
    wait(10);  // now the cancellation is reported after all
    press("支払う");
    EXPECT_TRUE(sees("ダイヤ45個を購入しました"));
    EXPECT_EQ(dia(), 45);
}

TEST_F(JvmStore, WhatCouldNotBeDeliveredArrivesWhenThePlayerTriesAgain) {
    open();
    press("￥120");
    // The failed write makes the delivery fail after the payment. The purchase has to stay in the
    // folder, and pressing the same price again delivers it without a second payment.
    ShakeQL::failWrite(1);
    press("支払う");
    EXPECT_TRUE(dia() == 0 && isKept());
    press("OK");
    press("￥120");
    EXPECT_TRUE(sees("ダイヤ20個を購入しました"));
    EXPECT_EQ(dia(), 20);
    EXPECT_FALSE(isKept());
}

TEST_F(JvmStore, TheTimeSpentInTheStoreDoesNotCountAsWaiting) {
    open();
    press("￥120");
    // In total 60 seconds pass, but 40 of them in the background. The remaining 20 are too few for
    // the game to give up waiting, so it still stands still.
    events::applicationDidEnterBackground.send();
    wait(40);
    events::applicationWillEnterForeground.send();
    wait(20);
    EXPECT_FALSE(director().isAnimating());
    press("支払う");
    EXPECT_TRUE(sees("ダイヤ20個を購入しました"));
}

TEST_F(JvmStore, TheBeginnerPackIsBoughtOrRestored) {
    auto popup = show(BeginnerPackBuyPopup::create());
    EXPECT_TRUE(sees("48:00:00"));
    wait(0.5);
    EXPECT_TRUE(sees("￥600") && sees("￥1200"));
    press("購入する");
    press("やめる");
    virtualMachine::set("purchaseCallback", "never");
    press("購入する");
    press("支払う");
    back();
    wait(0.5);
    EXPECT_FALSE(popup->isClosing()) << "it waits for the store";
    // Lets go of the popup before the restart, so that it does not outlive the instances that are
    // cleared there.
    popup = nullptr;
    killAndStart();
    EXPECT_EQ(dia(), 150);
    EXPECT_TRUE(CostumeManager::getInstance()->getAnyCostume(5)->isOwn());
    EXPECT_FALSE(isKept());

    show(BeginnerPackBuyPopup::create());
    wait(0.5);
    press("購入する");
    EXPECT_FALSE(sees("購入する") || sees("支払う")) << "its owner is offered the pack again";
}

TEST_F(JvmStore, AnAdCanSellDia) {
    // The ad settings come before the interstitial is loaded. The dia shop is not open here, so
    // the purchase has to be delivered and announced without it.
    virtualMachine::set("ads", "on");
    virtualMachine::set("adProduct", small);
    AdManager::getInstance()->initInterstitial(InterstitialType::HomeMole);
    wait(0.5);
    AdManager::getInstance()->showInterstitial(InterstitialType::HomeMole);
    ASSERT_TRUE(until([&] { return sees("支払う"); }));
    press("支払う");
    EXPECT_EQ(dia(), 20);
    EXPECT_FALSE(isKept());
    EXPECT_TRUE(sees("ダイヤ20個を購入しました"));
}

TEST_F(JvmStore, AVideoPaysAndThenLeavesTheList) {
    virtualMachine::set("ads", "on");
    AdManager& ads = *AdManager::getInstance();
    ads.setDiashopRewardAdDiaNum(3);
    // With 600 seconds until the next video, the row has to vanish once the first one has paid its
    // 3 dia.
    ads.setDiashopRewardAdNextSec(600);
    ads.loadRewardVideo();
    AdsFlagManager::getInstance()->setTapjoyFlag(true);
    TapjoyManager::getInstance()->setDidConnected(true);
    TapjoyManager::getInstance()->loadOfferWall();
    wait(0.5);
    open();
    press("動画をみる");
    ASSERT_TRUE(until([&] { return sees("ダイヤ3個をゲット！"); }, 6));
    EXPECT_EQ(dia(), 3);
    EXPECT_FALSE(sees("動画をみる"));
    wait(0.5);
    press("OK");
    drag({426, 250}, {426, 780});
    wait(2);
    press("menu_diamond_banner.png");
    EXPECT_TRUE(sees("オファーウォール"));
}

}  // namespace
}  // namespace dov
