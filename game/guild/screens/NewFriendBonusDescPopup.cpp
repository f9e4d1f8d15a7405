/*
 * Builds a popup that explains the bonus for new friends and shows the player's progress.
 * Everything is laid out once in init(), and the friend count is read there, so it does not change
 * while the popup is open.
 */
#include "game/guild/screens/NewFriendBonusDescPopup.h"

#include <algorithm>

#include "game/app/LocalizedString.h"
#include "game/guild/HunterGuildManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr Size panelSize{592, 838};
constexpr Vec2 titleAt{297, 796};
constexpr Vec2 pictureAt{297, 576};
constexpr Vec2 pictureCaptionAt{297, 693};
constexpr kit::Skin plateSkin{
    "images/hunterguild_friendlist_bonus_bg_item.png", {0, 0, 69, 70}, {33, 34, 2, 2}};
constexpr Size plateSize{470, 276};
constexpr Vec2 plateAt{296, 301};
constexpr Vec2 progressCaptionAt{234, 223};
constexpr Vec2 countAt{269, 226};
constexpr Vec2 suffixAt{312, 223};
constexpr Vec2 explanationAt{237, 103};
constexpr Vec2 okAt{295, 87};

}  // namespace

bool NewFriendBonusDescPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel = kit::panel(contentLayer, panelSize,
                                        kit::skins::likeMenu("images/hunterguild_friendlist_bonus_bg.png"));
    kit::title(panel, LocalizedString("new_friend_bonus_desc_popup_title", "顔合わせボーナス"), titleAt, 32);
    kit::picture(panel, "images/hunterguild_friendlist_bonus_img.png", pictureAt);
    kit::picture(panel, "images/hunterguild_friendlist_bonus_label.png", pictureCaptionAt);

    NineSlice* const plate = kit::nineSlice(panel, plateSkin, plateSize, plateAt);
    // Capped, so that a player with more friends than the bonus covers does not see a count beyond
    // the total in the fixed suffix.
    const int count = std::min(HunterGuildManager::getInstance()->getAllFriendNumWithoutCPU(),
                               HunterGuildManager::mostFriends);
    // The caption ends at x 234 and the suffix starts at x 312, which leaves 78 units for the
    // count between them. With these anchors, longer translations grow outward and do not run into
    // the number.
    kit::text(plate, LocalizedString("new_friend_bonus_desc_popup_desc", "ボーナス獲得"), progressCaptionAt,
              {.size = 28, .anchor = kit::rightMiddle});
    kit::text(plate, std::to_string(count), countAt, 44);
    kit::text(plate, LocalizedString("new_friend_bonus_desc_popup_num", "/ 7人目"), suffixAt,
              {.size = 28, .anchor = kit::leftMiddle});
    kit::body(plate,
              LocalizedString("new_friend_bonus_desc_popup_inner_desc",
                              "新しく仲間が増える度に7人目まで\nダイヤ5個プレゼントわん！7人達成で\n"
                              "さらにダイヤ5個プレゼントわん！\n詳しくはヘルプをみてほしいわん！"),
              explanationAt, 24);
    kit::okButton(panel, okAt, [this] { closeAlert(); }, kit::green(474, 30));
    return true;
}

}  // namespace dov
