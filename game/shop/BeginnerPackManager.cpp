/*
 * Decides when the beginner pack is on offer, runs its countdown and delivers it after payment.
 * The state is a flag and an expiry time in the save data, written together by storeWindow(); flag
 * 0 means that the countdown hasn't started. Opening the offer calls startCountdown(), and the
 * purchase ends in purchaseFinished(), where costume and dia are stored in one transaction and the
 * announcements wait for its commit.
 */
#include "game/shop/BeginnerPackManager.h"

#include "engine/base/Format.h"
#include "game/core/CostumeManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/services/LocalNotificationManager.h"
#include "game/shop/Events.h"
#include "game/shop/IAPLog.h"
#include "game/shop/InAppPurchaseBridge.h"

namespace dov {
namespace {

constexpr int firstOrder = 3;
constexpr int saleSeconds = 48 * 3600;
constexpr int packCostume = 5;
constexpr int packDia = 150;

Costume* costume() { return CostumeManager::getInstance()->getAnyCostume(packCostume); }

// One transaction for both values, so that a running flag is never stored without its expiry time.
bool storeWindow(int flag, int64_t expiry) {
    return transaction([&] {
        UserData::getInstance()->setBeginnerPackFlag(flag);
        TimeData::getInstance()->setBeginnerPackExpireTime(expiry);
    });
}

/// Replaces each number in a text with `number`; commas and points between digits belong to the number.
std::string replaceNumbers(const std::string& text, const std::string& number) {
    const auto isDigit = [&](size_t i) { return i < text.size() && text[i] >= '0' && text[i] <= '9'; };
    std::string result;
    // For example, "¥1,200" and "2400" give "¥2400". A comma or point is swallowed only if a digit
    // follows, so the point in "600." stays.
    for (size_t i = 0; i < text.size();) {
        if (!isDigit(i)) {
            result += text[i++];
            continue;
        }
        while (isDigit(i) || (isDigit(i + 1) && (text[i] == ',' || text[i] == '.'))) ++i;
        result += number;
    }
    return result;
}

}  // namespace

bool BeginnerPackManager::canGetBeginnerPack() const {
    const UserData& player = *UserData::getInstance();
    if (player.getMainMissionId() < firstOrder || isSoldOut()) return false;
    // Until the countdown runs, the expiry time is ignored. Once it does, the offer still holds at
    // exactly 0 seconds left.
    return player.getBeginnerPackFlag() != 1 || getLeftTime() >= 0;
}

// A missing costume counts as sold out too, so a pack that couldn't be delivered isn't offered.
bool BeginnerPackManager::isSoldOut() const { return !costume() || costume()->isOwn(); }

void BeginnerPackManager::startCountdown() {
    // The reminder is set only if the window was really stored. A nonzero flag skips both, so
    // opening the offer again doesn't extend it.
    if (UserData::getInstance()->getBeginnerPackFlag() == 0 && storeWindow(1, gameTime() + saleSeconds))
        LocalNotificationManager::setBeginnerPackRetention();
}

int64_t BeginnerPackManager::getLeftTime() const {
    return TimeData::getInstance()->getBeginnerPackExpireTime() - gameTime();
}

bool BeginnerPackManager::purchaseFinished() {
    return transaction([this] {
        // Returning false ends the transaction without the dia, so the player gets the whole pack
        // or none of it.
        if (!costume() || !costume()->buy()) return false;
        UserData::getInstance()->increaseDia(packDia, true);
        UserData::getInstance()->increaseDiaIAP(packDia);
        IAPLog::noteDelivery(productId);
        // Nothing is announced or tracked unless the delivery was stored. The price is copied now,
        // so a later setPrice() can't alter what is reported.
        afterCommit([paid = price] {
            events::shopAfterBuy.send();
            InAppPurchaseBridge::trackPurchasing(productId);
            LocalNotificationManager::cancelBeginnerPackRetention();
            InAppPurchaseBridge::trackPurchasingForTapjoy(productId, paid);
        });
        return true;
    });
}

std::string BeginnerPackManager::getRegularPriceStr() const {
    // Doubled and rounded to whole units: 600 becomes "1200", and "$9.99" with a price of 9.99
    // becomes "$20".
    return replaceNumbers(priceText, format("%.0f", 2.0 * price));
}

void BeginnerPackManager::changeLeftTime(int seconds) { storeWindow(1, gameTime() + seconds); }

// Flag 0 lets startCountdown() begin anew.
void BeginnerPackManager::resetLeftTime() { storeWindow(0, 0); }

}  // namespace dov
