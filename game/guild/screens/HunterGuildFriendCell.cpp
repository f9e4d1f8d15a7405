/*
 * Builds one row of the friend list from a member's record: plate, icon, name, delete button and
 * two shared foods. For each food, HunterGuildManager maps the shared id to the food that the
 * player would really get, and addShare compares the two. The row keeps no state and changes no
 * data, so a tap only sends an event for the popup that shows the list.
 */
#include "game/guild/screens/HunterGuildFriendCell.h"

#include "game/app/LocalizedString.h"
#include "game/core/Foods.h"
#include "game/guild/Events.h"
#include "game/guild/HunterGuildManager.h"
#include "game/guild/screens/MemberName.h"
#include "game/ui/FoodPicture.h"

namespace dov {
namespace {

constexpr Size plateSize{504, 96};
constexpr Vec2 iconAt{50, 48};
constexpr Vec2 deleteAt{490, 86};
constexpr Vec2 nameAt{95, 46};
// The name starts at x = 95 and is at most 210 wide, so it ends by 305, short of the meat at 344.
constexpr kit::TextLook nameLook{.size = 26, .anchor = kit::leftMiddle, .spacing = -2, .maxWidth = 210};
constexpr float meatX = 344;
constexpr float vegetableX = 424;
constexpr float foodY = 45;
constexpr Size foodSize{50, 50};
// Added to the food's position: the meat at (344, 45) has its badge at (373, 33).
constexpr Vec2 badgeFromFood{29, -12};

constexpr kit::Skin plateSkin(const char* file) { return {file, {0, 0, 197, 82}, {11, 11, 2, 2}}; }

}  // namespace

bool HunterGuildFriendCell::init(Size rowSize, const GuildUserData& member) {
    setSize(rowSize);
    const bool isCpu = member.isCpu();
    NineSlice* const plate = kit::nineSlice(this,
                                            plateSkin(isCpu ? "images/hunterguild_friendlist_cell_special.png"
                                                            : "images/hunterguild_friendlist_cell.png"),
                                            plateSize, rowSize.center());
    kit::picture(plate,
                 isCpu ? "images/hunterguild_friendlist_cell_icon_senpai.png"
                       : "images/hunterguild_friendlist_cell_icon.png",
                 iconAt);
    if (!isCpu) {
        // The lambda keeps its own copy of the member, because the list's records are replaced at
        // each refresh while the button may still be there.
        kit::button(plate, kit::plain("images/hunterguild_friendlist_cell_btn_delete.png").repeating(), "",
                    deleteAt, [member] { events::removeFriendButton.send(member); });
    }
    // The built-in friend's name serves as a text key, so it can be translated. A player's name is
    // shown as it is.
    kit::memberName(plate, isCpu ? LocalizedString(member.getName(), "センパイ") : member.getName(), nameAt,
                    nameLook);
    addShare(plate, meatX, member.getMeatId(), HunterGuildManager::meatFor(member.getMeatId()));
    addShare(plate, vegetableX, member.getVegeId(), HunterGuildManager::vegeFor(member.getVegeId()));
    return true;
}

/// Adds a shared food, or a "?" if the player never had it. The number belongs to the food that the player
/// gets.
void HunterGuildFriendCell::addShare(Node* plate, float x, int sharedId, const Foods& arriving) {
    const Vec2 at{x, foodY};
    // The ids differ when the manager has put another food in place of the shared one. The second
    // test catches a food that keeps its id but isn't unlocked yet.
    if (sharedId == arriving.getId() && arriving.isUnlocked()) {
        kit::food(plate, sharedId, at, kit::FoodSize::tiny);
    } else {
        const ref<Node> mark = Node::create();
        // The node has no image to take a size from, so the size is set by hand. The caption is
        // centred in it.
        mark->setSize(foodSize);
        kit::caption(mark, "?", foodSize.center(), {30, kit::brown});
        const auto explain = [](MenuItem&) { events::blankFoodDescAlert.send(); };
        kit::addItem(plate, SpriteItem::create(mark, nullptr, explain), at);
    }
    Sprite* const badge =
        kit::picture(plate, "images/hunterguild_friendlist_cell_bg_number.png", at + badgeFromFood);
    kit::text(badge, std::to_string(arriving.getGuildPresentNum()), badge->size().center(), 20,
              colors::white);
}

}  // namespace dov
