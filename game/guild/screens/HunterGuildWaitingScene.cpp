/*
 * Requests a pairing number, shows it with a countdown and polls until a friend has used it.
 * takeNumber() starts two loops: a countdown every second, and a status check whose answer
 * schedules the next one. The overlay doubles as the mark of an open request, so number answers
 * that come without it are ignored. Success, expiry, failure and a confirmed cancel all pass
 * through stop(), which sets hasEnded and drops the timers before the scene is popped.
 */
#include "game/guild/screens/HunterGuildWaitingScene.h"

#include <algorithm>

#include "engine/app/Clock.h"
#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "game/app/BackkeyManager.h"
#include "game/app/LocalizedString.h"
#include "game/core/ConnectionUtils.h"
#include "game/core/tables/TextValues.h"
#include "game/guild/AwsBridgeForPairing.h"
#include "game/guild/Events.h"
#include "game/guild/HunterGuildManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/AnswerWait.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/HudLayer.h"
#include "game/ui/Kit.h"
#include "game/ui/characters/CharacterMap.h"

namespace dov {
namespace {

constexpr Vec2 titleAt{458, 902};
constexpr Vec2 spinnerFromTitleStart{-60, 3};
constexpr Vec2 spinnerAt{26, 25};
constexpr Vec2 figuresAt{413, 752};
constexpr kit::Skin plateSkin{
    "images/hunterguild_friendlist_accept_bg_item.png", {0, 0, 36, 94}, {17, 75, 2, 2}};
constexpr Size plateSize{426, 240};
constexpr Vec2 plateAt{426, 498};
constexpr Vec2 numberAt{215, 203};
constexpr Vec2 limitCaptionAt{139, 114};
constexpr Vec2 timeAt{281, 117};
constexpr Vec2 hintAt{215, 52};
constexpr kit::ButtonLook cancelLook{.skin = kit::skins::button("images/common_alert_btn_brown.png"),
                                     .size = {434, 88},
                                     .caption = {.size = 30, .outline = kit::brownOutline, .offset = {1, 1}},
                                     .repeats = true};
constexpr Vec2 cancelAt{426, 288};

constexpr int64_t second = 1'000'000;  // of deviceClock::uptime
// Counted from the arrival of an answer, so the time between two requests is this plus the time
// the service takes.
constexpr double pollSeconds = 3;
// Named so that hideOverlay() can cancel this timer alone and leave the others running.
constexpr char requestTimer[] = "time_limit";

/// Whether a friend can type this text on the number pad.
bool isNumber(const std::string& text) {
    // The keypad in PairingNumberEnterPopup takes at most 11 digits, so a longer number could not
    // be entered. The text stays a string, which keeps leading zeros.
    return !text.empty() && text.size() <= 11 &&
           std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; });
}

}  // namespace

ref<Scene> HunterGuildWaitingScene::createScene() { return Scene::with<HunterGuildWaitingScene>(); }

bool HunterGuildWaitingScene::init() {
    if (!Layer::init()) return false;
    onKey([this](Key key) {
        // The overlay blocks the back key, but here the player can cancel at any time.
        if (key == Key::back && (overlay || BackkeyManager::getInstance()->isBaseLayerActive()))
            showCancelAlert();
    });
    addPicture();

    on(events::getPairingID,
       [this](const events::PairingId& issued) { takeNumber(issued.pairId, toInt(issued.expireSec)); });
    on(events::getPairingIDFailed, [this] {
        // Without an overlay the request is already settled, for example by the timeout, and a
        // late failure must not end the scene again.
        if (overlay) fail();
    });
    on(events::didCheckPairingStatus, [this](const events::PairingStatus& status) {
        // Dropping an answer also breaks the polling chain, because the next check is scheduled
        // only from here.
        if (hasEnded || pairingId.empty()) return;
        if (status.is_used) return didBecomeFriend(status.name);
        timers().once("PollingPairingStatus", pollSeconds, [this] { checkPairingStatusToServer(); });
    });
    requestNumber();
    return true;
}

void HunterGuildWaitingScene::addPicture() {
    Sprite* const land =
        kit::picture(this, "images/hunterguild_friendlist_accept_bg.png", director().visibleCenter());
    const Label* const title =
        kit::text(land, LocalizedString("hunter_guild_waiting_scene_title", "友達を待機中..."), titleAt, 30);
    // Starts from the left edge of the centered title, so the gap stays the same for a title of
    // any length. With a title 200 wide, x is 458 - 100 - 60 = 298.
    Sprite* const paw = kit::picture(land, "images/hunterguild_friendlist_accept_loading_bg.png",
                                     titleAt - Vec2{title->size().width / 2, 0} + spinnerFromTitleStart);
    kit::picture(paw, "images/hunterguild_friendlist_accept_loading_circle.png", spinnerAt)
        ->run(rotateBy(1, 360).forever());
    kit::add(land, CharacterMap::create(), figuresAt);

    NineSlice* const plate = kit::nineSlice(land, plateSkin, plateSize, plateAt);
    numberLabel = kit::text(plate, "", numberAt, 40, colors::white);
    kit::text(plate, LocalizedString("hunter_guild_waiting_scene_limit", "有効時間:"), limitCaptionAt, 30);
    timeLabel = kit::text(plate, "0:00", timeAt, 48);
    kit::text(plate, LocalizedString("hunter_guild_waiting_scene_desc", "番号を友達に入力してもらうわん！"),
              hintAt, {.size = 24, .spacing = -2});
    kit::button(land, cancelLook, LocalizedString("hunter_guild_waiting_scene_cancel", "中止する"), cancelAt,
                [this] { showCancelAlert(); });
}

// Until hideOverlay() runs, the request counts as open. The timer ends the scene if neither a
// number nor a failure arrives in time.
void HunterGuildWaitingScene::requestNumber() {
    AwsBridgeForPairing::getPairingId();
    overlay = kit::add(this, HudLayer::create(), {});
    timers().once(requestTimer, AnswerWait::usualSeconds, [this] { fail(); });
}

void HunterGuildWaitingScene::takeNumber(const std::string& number, int seconds) {
    if (!overlay) return;
    // A number that the friend could not type, or one that is valid for less than a second, counts
    // as a failed request.
    if (!isNumber(number) || seconds < 1) return fail();
    hideOverlay();
    pairingId = number;
    numberLabel->setText(number);
    // Uptime counts in microseconds, so 600 seconds add 600,000,000. The constant is 64 bits wide,
    // which keeps the product from overflowing an int.
    expiry = deviceClock::uptime() + seconds * second;
    timers().every("countdown", 1, [this] { updateLeftTime(); });
    // Called directly as well, since the timer would leave "0:00" on the label for the first
    // second.
    updateLeftTime();
    checkPairingStatusToServer();
}

void HunterGuildWaitingScene::hideOverlay() {
    timers().cancel(requestTimer);
    // The pointer is cleared before the removal, so a second call, such as the one from stop()
    // after a number has arrived, does nothing.
    if (overlay) std::exchange(overlay, nullptr)->removeFromParent();
}

void HunterGuildWaitingScene::updateLeftTime() {
    // Rounds up, so 0 appears only when the time is really over: 1,500,000 microseconds give 2, a
    // single one gives 1 and none gives 0. Working from the clock instead of counting ticks keeps
    // late ticks from extending the time.
    const int64_t left = (expiry - deviceClock::uptime() + second - 1) / second;
    timeLabel->setText(CountdownLabel::textOf(left, CountdownLabel::shortMinutes));
    if (left > 0) return;
    withdrawNumber();
    endWith(LocalizedString("hunter_guild_waiting_scene_timeover_title", "時間切れ"),
            LocalizedString("hunter_guild_waiting_scene_timeover_body", "番号の有効時間が過ぎました"));
}

void HunterGuildWaitingScene::checkPairingStatusToServer() {
    // The answer comes back through the didCheckPairingStatus handler in init(). Without a
    // connection the wait ends here instead of being retried.
    if (ConnectionUtils::checkConnection()) return AwsBridgeForPairing::checkPairingStatus(pairingId);
    endWith(
        LocalizedString("hunter_guild_waiting_scene_error_connection_title", "エラー"),
        LocalizedString("hunter_guild_waiting_scene_error_connection_body", "通信状況を確認してください。"));
}

void HunterGuildWaitingScene::didBecomeFriend(const std::string& name) {
    // Requested before the message, so the new friend can be loading while the player reads it.
    HunterGuildManager::getInstance()->refreshFriendDataFromServer();
    endWith(LocalizedString("hunter_guild_waiting_scene_success_title", "おめでとう！"),
            format(LocalizedString("hunter_guild_waiting_scene_success_body", "%sさんと友達になりました！"),
                   name));
}

void HunterGuildWaitingScene::showCancelAlert() {
    // The exchange sets the flag and tests its old value in one step, so pressing back or the
    // button again does not stack a second question.
    if (hasEnded || std::exchange(isAskingToCancel, true)) return;
    const AlertView::Texts texts{
        LocalizedString("hunter_guild_waiting_scene_cancel_confirm_title", "中止"),
        LocalizedString("hunter_guild_waiting_scene_cancel_confirm_body",
                        "中止しますか？\n中止するとこの番号は無効になります。"),
        LocalizedString("hunter_guild_waiting_scene_cancel_confirm_cancel", "キャンセル"),
        LocalizedString("hunter_guild_waiting_scene_cancel_confirm_ok", "中止する")};
    const auto answered = [this](int button) {
        isAskingToCancel = false;
        // The countdown and the polling go on behind the question. If one of them has ended the
        // scene meanwhile, its own message pops the scene, and popping here too would remove one
        // scene too many.
        if (button != AlertView::second || hasEnded) return;
        withdrawNumber();
        stop();
        director().popScene();
    };
    AlertView::showAlert(1, texts, answered, this);
}

void HunterGuildWaitingScene::withdrawNumber() const {
    // The player can cancel before a number has arrived, and then there is nothing to delete.
    if (!pairingId.empty()) AwsBridgeForPairing::deletePairingData(pairingId);
}

// Shared by the request timeout, a reported failure and an unusable number.
void HunterGuildWaitingScene::fail() {
    endWith(LocalizedString("hunter_guild_waiting_scene_error_title", "エラー"),
            LocalizedString("hunter_guild_waiting_scene_error_body", "エラーがおきました。"));
}

void HunterGuildWaitingScene::stop() {
    // Cancelling timers cannot recall a status request that is already under way; this flag makes
    // its answer harmless.
    hasEnded = true;
    hideOverlay();
    timers().cancelAll();
}

void HunterGuildWaitingScene::endWith(const std::string& title, const std::string& body) {
    // Stops first, so that no tick or answer opens another message while this one is waiting to be
    // closed.
    stop();
    AlertView::showMessageBox(title, body, [](int) { director().popScene(); }, this);
}

}  // namespace dov
