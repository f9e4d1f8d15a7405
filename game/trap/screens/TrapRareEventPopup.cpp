/*
 * Shows the rare catch with its story, a button for sharing a screenshot and one for closing. It
 * only displays the number of dia it is given and pays nothing itself.
 */
#include "game/trap/screens/TrapRareEventPopup.h"

#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/Kit.h"
#include "game/ui/Share.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {
namespace {

constexpr kit::Skin boxSkin{"images/hunt_trap_tsuchinoko_bg_item.png", {0, 0, 69, 70}, {33, 34, 2, 2}};

void share() {
    SNSManager::getInstance()->postScreenShot(
        SNSType::Share, ShareTextManager::getInstance()->getTrapRareText(), "trap_rare");
}

}  // namespace

bool TrapRareEventPopup::init(int dia) {
    // The base comes first, because the panel and the confetti are attached to its contentLayer.
    if (!PopupBaseLayer::init()) return false;
    SoundManager::playBGMMeatGet(false);
    Node* const panel = kit::panel(contentLayer, {592, 808});
    kit::title(panel, LocalizedString("trap_rare_event_popup_title", "ツチノコ？"), {297, 767}, 32);
    kit::picture(panel, "images/hunt_trap_tsuchinoko_img.png", {296, 593});
    // Translations must keep the %d, which is replaced by the number of dia.
    const std::string story = LocalizedString(
        "trap_rare_event_popup_desc",
        "これは...ツチノコだ！\nと思ったらダイヤを食べた\n普通のヘビだった。\nダイヤを%d個GETした！");
    kit::text(kit::nineSlice(panel, boxSkin, {470, 198}, {297, 346}), format(story, dia), {234, 98},
              {.spacing = -0.65f});
    kit::largeShareButton(panel, {296, 188}, share);
    kit::okButton(panel, {296, 86}, [this] { closeAlert(); }, kit::green(474));
    // The confetti starts above the middle: at 650 in a window 1000 high.
    ConfettiLayer::throwOn(*contentLayer, {winSize.width / 2, winSize.height * 0.65f});
    return true;
}

}  // namespace dov
