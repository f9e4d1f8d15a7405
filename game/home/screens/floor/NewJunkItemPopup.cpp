/*
 * Builds the popup that presents a newly found treasure: its name, picture and description, the
 * dia reward, and buttons to share or close. Everything is placed by hand in init, in the
 * coordinates of one panel of fixed size. The amount is only displayed here, and sharing has no
 * effect on it.
 */
#include "game/home/screens/floor/NewJunkItemPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/OtherParameter.h"
#include "game/home/JunkItemManager.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/PriceTag.h"
#include "game/ui/Share.h"

namespace dov {
namespace {

constexpr Size discoverySize{540, 692};
// 270, the x that the panel's parts are placed on or measured from.
constexpr float middleX = discoverySize.width / 2;
constexpr kit::Skin rewardPlate{"images/home_junkitem_bg_item.png", {0, 0, 28, 28}, {13, 13, 2, 2}};

}  // namespace

bool NewJunkItemPopup::init(int junkItemId) {
    const JunkItem* const treasure = JunkItemManager::getInstance()->getJunkItem(junkItemId);
    // The lookup comes first, so an unknown id fails before a sound is played or anything is
    // built.
    if (!treasure || !PopupBaseLayer::init()) return false;
    SoundManager::playSE("sounds/16_se_bonus.mp3");
    NineSlice* const panel = kit::panel(contentLayer, discoverySize);
    kit::title(panel, LocalizedString("new_junkitem_popup_title", "てんちょーがお宝を発見！"), {middleX, 650},
               30);
    kit::text(panel, treasure->getName(), {middleX, 580}, 30);
    // The id goes into the file name as it is, without the offset that HomeItem::getFileName
    // subtracts.
    kit::pictureInMiddle(kit::picture(panel, "images/note_detail_bg_floor.png", {middleX, 460}),
                         format("images/illust_junkitem_s_%d.png", junkItemId));
    kit::text(panel, treasure->getDesc(), {middleX, 230},
              {.size = 25, .align = Align::left, .box = {400, 300}});

    NineSlice* const plate = kit::nineSlice(panel, rewardPlate, {206, 78}, {middleX, 200});
    // Anchored at its right edge, the 206 wide plate spans x from 64 to 270, which leaves the
    // right half to the share button.
    plate->setAnchor(kit::rightMiddle);
    kit::picture(plate, "images/home_junkitem_label_reward.png", {103, 78});
    kit::price(plate, Currency::dia, OtherParameter::getInstance()->getFirstJunkItemBonusDiaNum(), {83, 39},
               {.gap = 25});

    // Holds the pointer from JunkItemManager, so the treasure has to outlive the button.
    kit::shareButton(panel, {middleX + 110, 200}, [treasure] {
        const std::string text =
            ShareTextManager::getInstance()->getNewJunkItemBonusText(treasure->getName());
        SNSManager::getInstance()->postScreenShot(SNSType::Share, text, "junkitem_first_get");
    });
    kit::okButton(panel, {middleX, 80}, [this] { closeAlert(); }, kit::blue());
    return true;
}

}  // namespace dov
