/*
 * Puts rank, experience gauge, photo button and wallet along the upper edge of the screen and
 * keeps them in step with the game's events. These parts hang on headerLayer, so they slide as
 * one, while the optional homeBar slides the opposite way. Events either read the stored balances
 * again or start a flight of icons, and each landing icon moves shownCoin or shownDia a step
 * towards the stored balance. Every change between header and bar goes through slide, which keeps
 * statusShown and statusAnimating up to date.
 */
#include "game/app/screens/StatusHeader.h"

#include <algorithm>

#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "engine/text/Label.h"
#include "game/app/Events.h"
#include "game/app/SoundManager.h"
#include "game/app/screens/WalletSprite.h"
#include "game/core/Events.h"
#include "game/core/UserData.h"
#include "game/home/Events.h"
#include "game/home/screens/HomeHeaderBar.h"
#include "game/progress/Events.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/LevelStopBonusManager.h"
#include "game/progress/screens/ExpGage.h"
#include "game/progress/screens/RankStopExpGage.h"
#include "game/services/SNSManager.h"
#include "game/ui/Kit.h"
#include "game/ui/MenuItemClear.h"
#include "game/ui/Routes.h"
#include "game/ui/effects/IconFlight.h"

namespace dov {

namespace {

// Offsets from the middle of the screen's upper edge.
constexpr Vec2 rankPlace{-256, -58};
constexpr Vec2 gaugeRightEnd{-20, -58};
constexpr Vec2 photoPlace{30, -58};
constexpr Vec2 walletPlace{193, -58};

constexpr IconFlight coins{"images/common_icon_coin.png", "sounds/20_se_coin.mp3", 1, 0.075f};
constexpr IconFlight dia{"images/common_icon_diamond.png", "sounds/105_se_dia.mp3", 1, 0.05f};
constexpr int mostDiaIcons = 30;

constexpr float slideSeconds = 0.5f;
constexpr float outOfSight = 200;
constexpr char firstHiding[] = "HideStatusSchedule";

// With a visible area of 852 x 1136 that starts at 0, the offset {-256, -58} becomes {170, 1078}.
Vec2 onScreen(Vec2 fromTop) {
    const float top = director().visibleOrigin().y + director().visibleSize().height;
    return Vec2{director().visibleCenter().x, top} + fromTop;
}

/// The balance to show when an icon has landed. The last icon shows the stored one, which may include other
/// changes.
int countUp(int shown, int step, bool isLast, int stored) {
    // The sum is made in 64 bits, so it can't overflow before it is capped at the stored balance.
    // Going from 97 to 107 with three icons and a step of 3 shows 100, 103 and then 107.
    return isLast ? stored : static_cast<int>(std::min<int64_t>(int64_t{shown} + step, stored));
}

}  // namespace

// The returned pointer doesn't own the header. It is valid only as long as the layer keeps its
// child.
StatusHeader* routes::addStatusHeader(Node& layer, bool withHomeBar) {
    const ref<StatusHeader> header = StatusHeader::create();
    if (!header) return nullptr;
    layer.addChild(header, header->z());
    if (withHomeBar) header->enableToggle();
    return header;
}

bool StatusHeader::init() {
    if (!Layer::init()) return false;
    setZ(9999);
    const ref<Layer> layer = Layer::create();
    addChild(layer);
    headerLayer = layer;
    refreshGage();

    Sprite* const plate = kit::picture(layer, "images/common_header_level_bg.png", onScreen(rankPlace));
    const ref<WalletSprite> purse = WalletSprite::create();
    if (!plate || !purse) return false;
    // Keeps the plate above a gauge with a lower z, even though refreshGage can add a new gauge
    // long after the plate.
    plate->setZ(1);
    rankLabel = kit::caption(plate, "", plate->size().center() - Vec2{0, 2.5f}, {38, {196, 111, 10}, 3});
    purse->setPosition(onScreen(walletPlace));
    layer->addChild(purse);
    wallet = purse;

    const auto takePhoto = [] {
        SoundManager::playSECamera(false);
        SNSManager::getInstance()->postScreenShot("screen_shot");
    };
    if (MenuItemFile* const photo =
            kit::pictureButton(layer, "images/common_header_btn_photo.png", onScreen(photoPlace), takePhoto))
        photo->setAllowContinuousTap(true);
    // Needs wallet and rankLabel, which are both set by now. Listening starts last, so no event
    // handler meets a half-built header.
    refresh();
    listen();
    return true;
}

void StatusHeader::listen() {
    const auto readAgain = [this] { refresh(); };
    on(events::coinDecrease, readAgain);
    on(events::diaChange, readAgain);
    on(events::walletRefresh, readAgain);
    on(events::hideRankupStatus, readAgain);
    // Leaves the dia number alone, which may be counting up at this moment.
    on(events::coinDecreaseOnlyAnimCoin, [this] { refreshOnlyCoin(); });
    // The header is called back first, because the icons fly to the wallet on it. num is the gain
    // and optionNum the number of icons.
    on(events::coinIncrease, [this](const events::CoinIncrease& gain) {
        showStatus();
        increaseCoinWithAnimation(gain.num, gain.optionNum);
    });
    on(events::diaIncrease, [this](const events::Increase& gain) {
        showStatus();
        increaseDiaWithAnimation(gain.num);
    });
    on(events::walletShow, [this] { showStatus(); });
    on(events::expUpdated, [this] { showStatus(); });  // the gauge updates itself
    on(events::headerStatusRefreshGage, [this] { refreshGage(); });
    on(events::achievementGetReward, [this] {
        if (homeBar) homeBar->refreshBadge();
    });
    on(events::headerStatusRefreshUnlockIcon, [this] {
        if (homeBar) homeBar->refreshUnlockIcon();
    });
}

// Also resets the running counts, so the next flight starts from the stored balance.
void StatusHeader::refresh() {
    const UserData& player = *UserData::getInstance();
    wallet->refresh();
    shownCoin = player.getCoin();
    shownDia = player.getDiamond();
    rankLabel->setText(std::to_string(player.getRank()));
}

void StatusHeader::refreshOnlyCoin() {
    wallet->refreshOnlyCoin();
    shownCoin = UserData::getInstance()->getCoin();
}

// Builds the gauge anew, because its class depends on progress: the ticket gauge needs both the
// level stop and the unlocked reward of the final goal. In all other cases it is the ordinary
// experience gauge.
void StatusHeader::refreshGage() {
    if (expGauge) expGauge->removeFromParent();
    const bool isForTickets = LevelStopBonusManager::isLevelStop() && FinalGoalManager::didUnlockReward();
    ref<ExpGageBase> gauge;
    if (isForTickets) {
        gauge = RankStopExpGage::create();
    } else {
        gauge = ExpGage::create();
    }
    expGauge = gauge;
    // expGauge is null at this point, and the other methods check for that.
    if (!gauge) return;
    gauge->setAnchor({1, 0.5f});
    gauge->setPosition(onScreen(gaugeRightEnd));
    headerLayer->addChild(gauge);
    gauge->setupBatchNode();
    // The tap area was a child of the old gauge and went away with it, so the new gauge needs its
    // own. During init there is no homeBar yet, and enableToggle adds the area later.
    if (homeBar) letGaugeHideStatus();
}

void StatusHeader::letGaugeHideStatus() {
    if (!expGauge) return;
    kit::addItem(expGauge, MenuItemClear::create(expGauge->size(), [this](MenuItem&) { hideStatus(); }),
                 expGauge->size().center());
}

// The gain must already be stored when this runs, because countUp never goes past the stored
// balance. With fewer coins than icons the step is 0, and the number changes only when the last
// icon lands.
void StatusHeader::increaseCoinWithAnimation(int amount, int icons) {
    // Also prevents a division by zero in the step below.
    if (icons < 1) return;
    const Vec2 coinRow =
        wallet->position() + Vec2{20, -20} + Vec2{-wallet->size().width, wallet->size().height} / 2;
    coins.start(*this, icons, coinRow, [this, icons, step = amount / icons](int icon) {
        shownCoin = countUp(shownCoin, step, icon == icons - 1, UserData::getInstance()->getCoin());
        wallet->updateCoin(shownCoin);
    });
}

void StatusHeader::increaseDiaWithAnimation(int amount) {
    // One icon for each dia, up to the limit. For 100 dia, 30 icons fly with a step of 3: the
    // first 29 add 87, and the last one brings the remaining 13.
    const int icons = std::min(amount, mostDiaIcons);
    if (icons < 1) return;
    dia.start(*this, icons, wallet->position(), [this, icons, step = amount / icons](int icon) {
        shownDia = countUp(shownDia, step, icon == icons - 1, UserData::getInstance()->getDiamond());
        wallet->updateDia(shownDia);
    });
}

void StatusHeader::enableToggle() {
    const ref<HomeHeaderBar> bar = HomeHeaderBar::create([this] { toggleStatusShown(); });
    if (!bar) return;
    // Both layers wait above the edge until the transition ends. statusShown stays true, because
    // the header is the first of the two to slide in.
    for (Node* const layer : {static_cast<Node*>(bar), static_cast<Node*>(headerLayer)})
        layer->setPosition(0, outOfSight);
    addChild(bar);
    homeBar = bar;
    // init made the gauge before homeBar existed, so it has no tap area yet.
    letGaugeHideStatus();
}

void StatusHeader::setIsEnabled(bool on) {
    wallet->setIsEnable(on);
    if (homeBar) homeBar->setIsEnabled(on);
}

void StatusHeader::onEnterTransitionDidFinish() {
    Layer::onEnterTransitionDidFinish();
    if (homeBar) initStatusPositionForToggle();
}

void StatusHeader::initStatusPositionForToggle() {
    // A scene can finish a transition more than once, for example when the player returns to it.
    // The opening slide must not run again then.
    if (positionInitialized) return;
    positionInitialized = true;
    headerLayer->run(moveTo(slideSeconds, {0, 0}).ease(ease::backInOut));
    // The header needs half a second to arrive, so it rests for another half second before the bar
    // takes its place.
    timers().once(firstHiding, 1, [this] { toggleStatusShown(); });
}

void StatusHeader::toggleStatusShown() {
    // Taps during a slide are dropped, so quick tapping can't turn the layers around halfway.
    if (!homeBar || statusAnimating) return;
    slide(!statusShown);
}

void StatusHeader::showStatus() {
    // The header returns even while it is still sliding out, because earned icons are flying to it.
    if (!statusShown) slide(true);
}

void StatusHeader::hideStatus() {
    if (homeBar && statusShown && !statusAnimating) slide(false);
}

void StatusHeader::slide(bool toStatus) {
    // If the first hiding were still pending, it would later undo the change that is made now.
    timers().cancel(firstHiding);
    statusShown = toStatus;
    statusAnimating = true;
    const auto move = [](Node& layer, bool isIn) {
        // showStatus can interrupt a slide, and two moves at once would compete for the same
        // position.
        layer.stopAllActions();
        layer.run(moveTo(slideSeconds, {0, isIn ? 0 : outOfSight}).ease(ease::backInOut));
    };
    move(*headerLayer, toStatus);
    move(*homeBar, !toStatus);
    timers().once("slide", slideSeconds, [this] { statusAnimating = false; });
}

}  // namespace dov
