/*
 * Shows the spot order of one slot and plays the change of clients when it is served.
 * setMissionData rebuilds everything under content from the slot's current order. missionClear
 * first has the manager clear the order, and then each step starts the next when its animation
 * ends: the client leaves, the content fades out, the next client walks in and arrives. Meanwhile
 * isClearing keeps events of other cells from rebuilding the content under the running animations;
 * isOutdated remembers them until the arrival.
 */
#include "game/mission/screens/MissionSubDetailCell.h"

#include "engine/scene/Timers.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/mission/Events.h"
#include "game/mission/MissionManager.h"
#include "game/mission/screens/MissionClearStamp.h"
#include "game/mission/screens/NeededFoodsRow.h"
#include "game/ui/BadgeSprite.h"
#include "game/ui/PriceTag.h"
#include "game/ui/characters/CharacterMob.h"

namespace dov {
namespace {

constexpr Vec2 clientAt{-4, 9};
constexpr Vec2 outside = clientAt + Vec2{-200, 0};
constexpr Vec2 nameAt{262, 261};
constexpr float foodsY = 190;
constexpr NeededFoodLook foodLook{
    .step = 144,
    .box = 98,
    .pictureScale = 0.7f,
    .plateAt = {73, 16},
    .countSize = 17,
    .tick = "images/restaurant_mission_sub_icon_check.png",
    .tickAt = {84, 85},
    .nameAt = {49, -31},
    .name = kit::TextLook{.size = 18, .box = {125, 40}, .spacing = -2.8f, .lineHeight = 18}};
constexpr Vec2 rewardLabelAt{71, 43};
constexpr Vec2 experienceAt{147, 43};
constexpr Vec2 longExperienceAt{127, 43};
// Only amounts above this move: 10,000 stays at x = 147, while 10,001 starts 20 further left to
// keep clear of the coins.
constexpr int longExperience = 10'000;
constexpr Vec2 coinsAt{260, 43};
constexpr PriceTagLook rewardLook{.size = 26, .gap = 26, .maxWidth = 85};
constexpr Vec2 buttonAt{450, 36};
constexpr kit::ButtonLook completeLook =
    kit::plain("images/restaurant_mission_sub_btn_complete_bg.png").withCaption({24, kit::blueOutline});
constexpr kit::ButtonLook howToLook = kit::plain("images/restaurant_mission_sub_btn_howtoget_bg.png")
                                          .withCaption({24, kit::greenOutline})
                                          .repeating();
constexpr Vec2 newIconAt{487, 299};
constexpr float stampOverhang = 10;  // beyond the upper left corner

/// The client leaves after this time even if its animation never finishes.
constexpr double timeLimit = 5;
const char* const limitTimer = "timeLimit";

}  // namespace

bool MissionSubDetailCell::init(int spotSlot) {
    slot = spotSlot;
    // setMissionData uses the order without a check, so a slot without one has to be refused here.
    if (!MissionManager::getInstance()->getCurrentMission(slot)) return false;
    if (!Sprite::init("images/restaurant_mission_sub_cell.png")) return false;
    content = kit::add(this, Node::create(), {});
    // The event comes from any cell that serves an order, this one included. A resting cell
    // rebuilds at once, because the shared stock may now be too small for its own order.
    on(events::missionComplete, [this] {
        isOutdated = true;
        if (!isClearing) setMissionData();
    });
    setMissionData();
    return client != nullptr;
}

void MissionSubDetailCell::setMissionData() {
    isOutdated = false;
    order = MissionManager::getInstance()->getCurrentMission(slot);
    // This also deletes the old client and button, so their pointers must be set anew before
    // anyone uses them. The stamp, if still there, goes too, and its weak pointer notices.
    content->removeAllChildren();
    client = kit::add(content, CharacterMob::create(order->getCharaId()), clientAt);
    if (!client) return;
    client->setAnchor({0.5f, 0});
    client->setFlippedX(true);
    kit::text(content, order->getName(), nameAt, {.size = 22, .spacing = -1.1f, .maxWidth = 400});
    kit::add(content, NeededFoodsRow::create(order->getStuffs(), foodLook), {size().width / 2, foodsY});
    addRewards();
    addButton();
}

void MissionSubDetailCell::addRewards() {
    kit::picture(content, "images/restaurant_mission_sub_label_reward.png", rewardLabelAt);
    const int experience = order->getRewardExp();
    kit::price(content, Currency::exp, experience,
               experience > longExperience ? longExperienceAt : experienceAt, rewardLook);
    kit::price(content, Currency::coin, order->getRewardCoin(), coinsAt, rewardLook);
}

void MissionSubDetailCell::addButton() {
    // The old button is gone with the content. Null tells the later steps that this order can't be
    // completed yet.
    completeButton = nullptr;
    if (order->isReady()) {
        completeButton = kit::button(content, completeLook,
                                     LocalizedString("mission_sub_detail_cell_btn_clear", "達成する"),
                                     buttonAt, [this] { missionClear(); });
    } else {
        kit::button(content, howToLook, LocalizedString("mission_sub_detail_cell_btn_how_to", "入手方法"),
                    buttonAt, [this] { events::missionShowHowToGetCutin.send({slot}); });
    }
}

void MissionSubDetailCell::addNewIcon() {
    if (Node* const icon = kit::add(content, NewSprite::create(), newIconAt)) icon->setScale(43.f / 47);
}

void MissionSubDetailCell::missionClear() {
    // If the order can't be cleared, no animation starts; the cell is rebuilt from the current
    // state, with a new button.
    if (!MissionManager::getInstance()->clearMission(*order, slot)) return setMissionData();
    SoundManager::playSE("sounds/16_se_bonus.mp3");
    // This must precede the event below, which this cell receives as well. Otherwise its own
    // handler would replace the happy client with the next one at once.
    isClearing = true;
    completeButton->setVisible(false);
    events::missionComplete.send();

    if (const ref<MissionClearStamp> made = MissionClearStamp::create()) {
        // The middle is set so that the stamp juts out by 10 on two sides. A stamp of 200 x 100
        // has its middle at x = 90 and 40 below the upper edge, so it begins at x = -10 and ends
        // 10 above the cell.
        const Vec2 half = made->size().center();
        stamp = kit::add(content, made, {half.x - stampOverhang, size().height - half.y + stampOverhang});
        made->startAnimation();
    }
    timers().once(limitTimer, timeLimit, [this] { clientLeaves(); });
    client->playSection("happy", [this] { clientLeaves(); });
}

void MissionSubDetailCell::clientLeaves() {
    constexpr float seconds = 1.2f;
    // If the animation ended first, the timer is still running and would send the client away a
    // second time.
    timers().cancel(limitTimer);
    // setMissionData turned the client towards the room; the way out is to the left, so the flip
    // is undone.
    client->setFlippedX(false);
    client->playSection("walk", true);
    client->cascadeOpacityToAll();
    client->run(
        sequence(together(moveTo(seconds, outside), fadeOut(seconds)), call([this] { changeMission(); })));
}

void MissionSubDetailCell::changeMission() {
    if (stamp) stamp->run(sequence(fadeOut(0.6f), removeSelf()));
    content->cascadeOpacityToAll();
    // The old content is invisible after 0.2 + 0.3 = 0.5 seconds, and only then is it replaced.
    content->run(sequence(delay(0.2f), fadeOut(0.3f), call([this] { nextClientComes(); })));
}

void MissionSubDetailCell::nextClientComes() {
    setMissionData();
    // The button waits for the arrival, so that a new serving can't begin while the client is
    // still walking in.
    if (completeButton) completeButton->setEnabled(false);
    addNewIcon();
    // The children are new, so they have to be told again to follow the content's opacity. The
    // client is excepted afterwards: it walks in fully visible while the rest fades in.
    content->cascadeOpacityToAll();
    client->setCascadesOpacity(false);
    content->run(fadeIn(0.75f));
    client->setPosition(outside);
    client->playSection("walk", true);
    client->run(sequence(moveTo(1, clientAt), call([this] { nextClientArrived(); })));
}

void MissionSubDetailCell::nextClientArrived() {
    // From here on, events rebuild the cell directly again. Those that came during the change have
    // only set isOutdated, and the rebuild below makes up for them.
    isClearing = false;
    client->playSection("wait", true);
    if (completeButton) completeButton->setEnabled(true);
    if (!isOutdated) return;
    setMissionData();
    // The rebuild has removed the icon along with the rest of the content.
    addNewIcon();
}

}  // namespace dov
