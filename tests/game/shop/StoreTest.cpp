/*
 * Checks purchases for real money, from the request to the delivery of diamonds or the beginner
 * pack. Prepared Java answers stand for the store, and the tests call the callbacks that it would
 * call. What was paid must be written to the save and then consumed at the store, once each, in
 * whatever order answers, cancellations, restores and ad callbacks arrive. Restored purchases are
 * held back until deliverRestored(), so the fixture calls it before anything else. The
 * StoreAndSave tests make their own saves, to let writes fail or to restart the game; later cases
 * cover prices and the limited offer.
 */
#include <algorithm>

#include "engine/java/Java.h"
#include "game/backup/BackupManager.h"
#include "game/core/CostumeManager.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/services/AdManager.h"
#include "game/shop/BeginnerPackManager.h"
#include "game/shop/Events.h"
#include "game/shop/InAppPurchaseManager.h"
#include "tests/support/GameTest.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

// By the deliveries tested below, small is worth 20 diamonds, large 2000, and pack 150 together
// with costume 5.
const std::string small = "jp.velmora.dovrelin_item_dia_20";
const std::string large = "jp.velmora.dovrelin_item_dia_2000";
const std::string pack = BeginnerPackManager::productId;

// The bracket belongs to the search, so a longer method name with the same beginning isn't
// counted. The count starts at the last java::forget().
long timesCalled(const std::string& method) {
    return std::ranges::count_if(
        java::asked(), [&](const auto& call) { return call.starts_with("PurchaseManager." + method + "("); });
}

// Makes the store accept both calls. It is needed again after each java::forget(), which drops the
// prepared answers along with the recorded calls.
void openStore() {
    java::answerWith("PurchaseManager", "requestPurchasing");
    java::answerWith("PurchaseManager", "requestConsuming");
}

/// Simulates the phone's store: the tests call its callbacks.
struct Store : GameTest {
    Store() {
        openStore();
        player.setDiamond(0);
        store.deliverRestored();  // the player has entered the home
        // Each event adds a word and a space, so a single comparison shows which events came, how
        // often and in which order.
        listeners.on(events::buyItemComplete, [this] { heard += "complete "; });
        listeners.on(events::buyItemFailed, [this] { heard += "failed "; });
        listeners.on(events::didUpdateCurrencyData, [this] { heard += "prices "; });
        listeners.on(events::didUpdateCurrencyDataFailed, [this] { heard += "no prices "; });
    }
    UserData& player = *UserData::getInstance();
    InAppPurchaseManager& store = *InAppPurchaseManager::getInstance();
    BeginnerPackManager& beginner = *BeginnerPackManager::getInstance();
    Listeners listeners;
    std::string heard;
};

TEST_F(Store, DeliversWhatWasPaidOnceAndNothingElse) {
    struct Case {
        const char* story;
        std::function<void()> happen;
        // dia and boughtDia are the player's two counts at the end, consumed and tracked the
        // number of Java calls. A restored purchase is consumed but not tracked, as the case of
        // large shows with 1 and 0.
        int dia, boughtDia, consumed, tracked;
        const char* events;
    };
    show(Scene::create());  // for the game's messages
    // Requests a product and passes on the answers in order. An empty list leaves the request
    // open, which some cases need for what follows.
    const auto answered = [&](const std::string& id, std::initializer_list<bool> answers) {
        store.requestPurchase(id);
        for (const bool isPaid : answers) store.purchaseAnswered(isPaid);
    };
    // Turned round because Java is asked whether the purchase is unpaid. Cases that skip this
    // leave the store without an answer to that question.
    const auto setPaid = [](bool is) { java::answerWith("PurchaseManager", "isUnpaid", !is); };
    // A cancellation may belong to an earlier purchase, so the store's word on the payment
    // decides. If it says paid, a false answer is passed over and the next true one delivers 20
    // diamonds. If it says unpaid, the purchase fails, and a later true delivers only if the store
    // says paid by then.
    const Case cases[] = {
        {"a success without a purchase", [&] { store.purchaseAnswered(true); }, 0, 0, 0, 0, ""},
        {"cancelled, and the store can't say whether it was paid", [&] { answered(small, {false}); }, 0, 0, 0,
         0, "failed "},
        {"cancelled", [&] { setPaid(false), answered(small, {false, true}); }, 0, 0, 0, 0, "failed "},
        {"paid before the cancellation of an earlier purchase is reported",
         [&] { setPaid(true), answered(small, {false, true}); }, 20, 20, 1, 1, "complete "},
        {"unknown product", [&] { answered("other", {true}), store.restore("other"), store.restore(""); }, 0,
         0, 0, 0, "failed "},
        {"restored twice", [&] { store.restore(large), store.restore(large); }, 2000, 2000, 1, 0, ""},
        {"restored while it is being bought",
         [&] {
             // The purchase reaches the game three times, by a restore, an answer and another
             // restore, but is worth 20 diamonds and one consumption. As it was also requested, it
             // is tracked and completed like any other.
             answered(small, {}), store.restore(small), store.purchaseAnswered(true), store.restore(small);
         },
         20, 20, 1, 1, "complete "},
        {"paid after a late cancellation of an earlier purchase",
         [&] { setPaid(false), answered(small, {false}), setPaid(true), store.purchaseAnswered(true); }, 20,
         20, 1, 1, "failed complete "},
        {"bought after a cancellation without an answer",
         [&] {
             // The request for large was never answered. Since the store calls it unpaid, it gives
             // way to small, which gets the answer. Without that word from the store the first
             // request stays in place, as in the case where small is followed by large.
             setPaid(false), answered(large, {}), answered(small, {}), setPaid(true),
                 store.purchaseAnswered(true);
         },
         20, 20, 1, 1, "complete "},
        {"answered twice", [&] { answered(small, {true, true}); }, 20, 20, 1, 1, "complete "},
        {"an answer belongs to the first request", [&] { answered(small, {}), answered(large, {true}); }, 20,
         20, 1, 1, "complete "},
        {"the beginner pack", [&] { answered(pack, {true}); }, 150, 150, 1, 1, "complete "},
        {"an ad's unrequested purchase", [&] { store.purchaseFinishedFromAdmob(large); }, 0, 0, 0, 0, ""},
        {"an ad's purchase with two answers",
         [&] {
             // Both callbacks report the same purchase, so it is delivered once. Asked for by an
             // ad and not in the shop, it sends no event of completion.
             store.postRequestPurchasing(small), store.purchaseFinishedFromAdmob(small),
                 store.purchaseAnswered(true);
         },
         20, 20, 1, 1, ""},
        {"an ad's answer for a purchase in the shop",
         [&] { store.requestPurchase(small), store.purchaseFinishedFromAdmob(small); }, 20, 20, 1, 1,
         "complete "},
        {"an ad's answer without a payment",
         [&] {
             // The ad's word isn't enough: when the store says that the product is unpaid, nothing
             // is delivered or consumed.
             java::answerWith("PurchaseManager", "isUnpaid", true);
             store.postRequestPurchasing(small), store.purchaseFinishedFromAdmob(small);
         },
         0, 0, 0, 0, ""},
        {"a purchase after an ad that never answered",
         [&] { store.postRequestPurchasing(large), answered(small, {true}); }, 20, 20, 1, 1, "complete "},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.story);
        // All cases share one fixture, so calls, answers and both diamond counts start afresh.
        // openStore() has to follow forget(), which would drop its answers.
        java::forget();
        openStore();
        player.setDiamond(0);
        player.setDiamondIAP(0);
        c.happen();
        frame();
        EXPECT_EQ(player.getDiamond(), c.dia);
        EXPECT_EQ(player.getDiamondIAP(), c.boughtDia);
        EXPECT_EQ(timesCalled("requestConsuming"), c.consumed);
        EXPECT_EQ(timesCalled("trackInAppBilling"), c.tracked);
        // Empties heard while comparing, so that the next case starts without old events.
        EXPECT_EQ(std::exchange(heard, ""), c.events);
    }
}

TEST_F(Store, ConfirmsAnAdsPurchaseOnceWhicheverCallbackComesFirst) {
    const std::function<void()> callbacks[] = {[&] { store.purchaseAnswered(true); },
                                               [&] { store.purchaseFinishedFromAdmob(small); }};
    show(Scene::create());
    // Runs both orders: 1 - first is the callback that hasn't been called yet.
    for (const int first : {0, 1}) {
        SCOPED_TRACE(first);
        store.postRequestPurchasing(small);
        callbacks[first](), callbacks[1 - first]();
        wait(0.5);
        EXPECT_TRUE(sees("ダイヤ20個を購入しました"));
        // One step back must be enough. If each callback had opened its own message, the second
        // would still be seen afterwards.
        back();
        wait(0.5);
        EXPECT_FALSE(sees("ダイヤ20個を購入しました"));
    }
}

TEST(StoreAndSave, APurchaseIsConsumedOnlyWhenTheSaveHasIt) {
    const TestSave save;
    UserData& player = *UserData::getInstance();
    InAppPurchaseManager& store = *InAppPurchaseManager::getInstance();
    const Costume& vest = *CostumeManager::getInstance()->getAnyCostume(5);
    for (const auto& [id, dia] : {std::pair{small, 20}, std::pair{pack, 150}}) {
        java::forget();
        // Consuming gets no answer here; the call is recorded all the same, and that is all this
        // test looks at.
        java::answerWith("PurchaseManager", "requestPurchasing");
        player.setDiamond(0);
        // Every failed write must leave the purchase unconsumed. If the store were told before the
        // save has the goods, it would forget a payment for which the player got nothing.
        failEachWrite([&, product = id] { store.requestPurchase(product), store.purchaseAnswered(true); },
                      [&] {
                          return player.getDiamond() == 0 && !vest.isOwn() &&
                                 timesCalled("requestConsuming") == 0;
                      });
        EXPECT_EQ(player.getDiamond(), dia);
        EXPECT_EQ(timesCalled("requestConsuming"), 1);
    }
    EXPECT_TRUE(vest.isOwn());
    // Calls and answers are shared by all tests, so they are cleared for the next one.
    java::forget();
}

TEST(StoreAndSave, AKillBeforeTheStoreIsToldDeliversNothingTwiceAndLosesNoLaterPayment) {
    TestSave save;
    // Looked up at each use, so that nothing is held across a restart.
    const auto store = [] { return InAppPurchaseManager::getInstance(); };
    const auto dia = [] { return UserData::getInstance()->getDiamond(); };
    // Restarts the game. Without `isStoreTold` the store never learns of a delivery, as after a kill right
    // after the commit.
    const auto restart = [&](bool isStoreTold) {
        save.restart();
        java::forget();
        java::answerWith("PurchaseManager", "requestPurchasing");
        if (isStoreTold) java::answerWith("PurchaseManager", "requestConsuming");
        store()->deliverRestored();
    };
    for (const auto& [id, worth] : {std::pair{small, 20}, std::pair{pack, 150}}) {
        SCOPED_TRACE(id);
        restart(false);
        UserData::getInstance()->setDiamond(0);
        // The diamonds are stored now, but the store wasn't told and goes on holding the purchase.
        store()->requestPurchase(id), store()->purchaseAnswered(true);
        restart(true);
        // The store offers the old purchase again, twice. Its diamonds are already in the save, so
        // the sum stays at 20 for small, and one consumption is made up for.
        store()->restore(id), store()->restore(id);
        EXPECT_EQ(dia(), worth);
        EXPECT_EQ(timesCalled("requestConsuming"), 1);

        restart(false);
        // Delivered without the store being told, as at the start, so one payment is owed to the
        // store again while the sum is 20 + 20 = 40 for small.
        store()->restore(id);
        EXPECT_EQ(dia(), 2 * worth) << "the first was consumed, so this is another payment";

        store()->requestPurchase(id);
        EXPECT_EQ(timesCalled("requestPurchasing"), 0) << "the store still holds the last payment";
        restart(false);
        store()->restore(id);
        EXPECT_EQ(dia(), 2 * worth) << "the attempt to buy again did not make it a new one";

        restart(true);
        // With consuming possible again, the request first settles the purchase that the store
        // still holds. What is restored after the next restart is therefore a new payment, and
        // small comes to 60.
        store()->requestPurchase(id);
        EXPECT_EQ(timesCalled("requestConsuming"), 1);
        restart(true);
        store()->restore(id);
        EXPECT_EQ(dia(), 3 * worth) << "asked for after the last delivery, and paid while the game was gone";
    }
    java::forget();
}

TEST(StoreAndSave, ARestoredPurchaseWaitsForASaveThatThePlayerKeeps) {
    for (const auto& [status, dia] :
         {std::pair{BackupManager::HAVE_BACKUP, 20}, {BackupManager::DID_USE_BACKUP, 0}}) {
        SCOPED_TRACE(status);
        const TestSave save;
        openStore();
        // With the first status the player goes on with this save and gets the 20 diamonds at
        // deliverRestored(). With the second nothing is delivered or consumed, so the store keeps
        // the payment.
        BackupManager::setBackupStatus(status);
        UserData::getInstance()->setDiamond(0);
        InAppPurchaseManager::getInstance()->restore(small);
        EXPECT_EQ(UserData::getInstance()->getDiamond(), 0) << "a backup may still replace this save";
        InAppPurchaseManager::getInstance()->deliverRestored();
        EXPECT_EQ(UserData::getInstance()->getDiamond(), dia);
        // The comparison is 1 or 0, so the purchase is consumed exactly when it was delivered.
        EXPECT_EQ(timesCalled("requestConsuming"), dia > 0);
        java::forget();
    }
}

TEST_F(Store, KnowsItsPricesWhenEveryProductWasAnswered) {
    store.setAllItemData({{120, 10, small, ""}, {600, 60, large, ""}});
    // The bonus is measured against the rate of the small item: 120 for 10 is 12 each, so 600
    // would buy 50, and 60 - 50 = 10.
    EXPECT_EQ(store.getBonusNum(store.getItemData(large)), 10);
    store.updateCurrencyData();
    // The beginner pack is asked for as well, though it isn't in the list of items: 2 + 1 = 3.
    EXPECT_EQ(timesCalled("addProductId"), 3);
    store.updateCurrency(small, "$1", 0);
    // A failure counts as an answer too. The round ends with the third one, for the pack, and a
    // single failure makes the whole round count as failed.
    store.failedUpdateCurrencyData();
    store.updateCurrency("other", "$2", 2);
    EXPECT_EQ(heard, "") << "an unknown product doesn't count";
    store.updateCurrency(pack, "$4.99", 4.99f);
    EXPECT_EQ(std::exchange(heard, ""), "no prices ");
    EXPECT_FALSE(store.getDidUpdate());
    EXPECT_EQ(store.getItemData(small).priceText, "$1");
    EXPECT_EQ(store.getItemData(small).price, 120) << "a price of zero is ignored";

    store.updateCurrencyData();
    // In a new round all three are answered, so the prices count as known.
    for (const std::string& id : {small, large, pack}) store.updateCurrency(id, "", 300);
    EXPECT_EQ(heard, "prices ");
    EXPECT_TRUE(store.getDidUpdate());
    // The new prices change the rate: 300 for 10 is 30 each, so 300 would buy 10 and the bonus is
    // 60 - 10 = 50.
    EXPECT_EQ(store.getBonusNum(store.getItemData(large)), 50);
}

TEST_F(Store, TheBeginnerPackIsOfferedFor48HoursFromTheFirstLook) {
    const auto letPass = [&](int seconds) {
        // changeLeftTime() sets what is left, so time passes by setting a smaller rest.
        beginner.changeLeftTime(static_cast<int>(beginner.getLeftTime()) - seconds);
    };
    player.setMainMissionId(2);
    EXPECT_FALSE(beginner.canGetBeginnerPack());
    player.setMainMissionId(3);
    EXPECT_TRUE(beginner.canGetBeginnerPack());
    beginner.startCountdown();
    TimeManager::getInstance()->tick();
    // A second look must not start the countdown anew: 48 hours are 172800 seconds, and the tick
    // has taken one of them.
    beginner.startCountdown();
    EXPECT_EQ(beginner.getLeftTime(), 172799);
    // This leaves exactly 0 seconds, at which the pack can still be bought. One second more ends
    // the offer.
    letPass(172799);
    EXPECT_TRUE(beginner.canGetBeginnerPack());
    letPass(1);
    EXPECT_FALSE(beginner.canGetBeginnerPack());
    beginner.resetLeftTime();
    EXPECT_TRUE(beginner.canGetBeginnerPack());
    // The reset has opened the offer again, so it is the purchase that ends it here and not the
    // time.
    store.restore(pack);
    EXPECT_FALSE(beginner.canGetBeginnerPack());
}

TEST_F(Store, TheReminderOfTheBeginnerPackEndsWithItsPurchase) {
    // Turns the notification calls into words in their order. The checks compare only the end, so
    // reminders set earlier don't matter.
    const auto reminders = [] {
        std::string calls;
        for (const std::string& call : java::asked()) {
            if (call.find(".showLocalNotification(") != std::string::npos) calls += "set ";
            if (call.find(".cancelLocalNotification(") != std::string::npos) calls += "cancelled ";
        }
        return calls;
    };
    beginner.startCountdown();
    EXPECT_TRUE(reminders().ends_with("set ")) << reminders();
    store.restore(pack);
    EXPECT_TRUE(reminders().ends_with("set cancelled ")) << reminders();
}

TEST_F(Store, NoAdGreetsThePlayerWhoComesBackFromPaying) {
    AdManager& ads = *AdManager::getInstance();
    ads.setBackgroundResumeFreq(1);
    store.requestPurchase(small);
    // The request excuses one return to the game, and this question uses it up, so the next one
    // gets the ad.
    EXPECT_FALSE(ads.shouldShowBackgroundResumeAd());
    EXPECT_TRUE(ads.shouldShowBackgroundResumeAd());
}

TEST_F(Store, TheRegularPriceIsWrittenAsTheStoreWrites) {
    EXPECT_EQ(beginner.getRegularPriceStr(), "¥1200");
    // The regular price is twice the pack's price, rounded: 4.99 gives 9.98 and so 10. It is
    // worked out from the number, because separators differ between countries, while the text
    // gives the signs around it, down to the dot after the euro sign. An empty text gives an empty
    // result.
    const std::tuple<const char*, float, const char*> cases[] = {{"$4.99", 4.99f, "$10"},
                                                                 {"1.234,50 €.", 1234.5f, "2469 €."},
                                                                 {"￥1,200 💎", 1200, "￥2400 💎"},
                                                                 {"", 1, ""}};
    for (const auto& [text, price, regular] : cases) {
        store.updateCurrency(pack, text, price);
        EXPECT_EQ(beginner.getRegularPriceStr(), regular);
    }
}

}  // namespace
}  // namespace dov
