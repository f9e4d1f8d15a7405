/*
 * Shows the player's own nickname and shared foods, and opens the popups that change them. init
 * builds the labels and cells empty or from the stored record, and refresh fills them from
 * HunterGuildManager. The same refresh runs again when the service has sent the record and when
 * one of the other popups has changed it. This popup never edits the record itself, so the
 * manager's data is the single source for what it draws.
 */
#include "game/guild/screens/HunterGuildMypagePopup.h"

#include "game/app/LocalizedString.h"
#include "game/core/Foods.h"
#include "game/guild/Events.h"
#include "game/guild/HunterGuildManager.h"
#include "game/guild/screens/HunterGuildNameChangePopup.h"
#include "game/guild/screens/MemberName.h"
#include "game/ui/FontUtils.h"
#include "game/ui/FoodPicture.h"

namespace dov {
namespace {

constexpr Size panelSize{592, 838};
constexpr Vec2 panelRaise{0, 20};
constexpr Vec2 titleAt{297, 797};
constexpr Vec2 leadAt{297, 714};

constexpr Size headingSize{476, 40};
constexpr Vec2 headingTextAt{239, 19};
constexpr Vec2 nameHeadingAt{296, 639};
constexpr Vec2 nameFieldAt{209, 557};
constexpr Vec2 nameAt{139, 27};
constexpr kit::TextLook nameLook{.size = 27, .maxWidth = 258};
constexpr float changeX = 440;
constexpr kit::ButtonLook changeLook =
    kit::plain("images/hunterguild_mypage_btn_change.png", 24, colors::white).repeating();

constexpr Vec2 shareHeadingAt{296, 455};
constexpr Vec2 shareNoteAt{298, 384};
// Across, 97 + 2 + 4 = 103, so only 2 units stretch. In a cell 466 wide they grow to 365, and the
// ends keep their shape.
constexpr kit::Skin cellSkin{"images/hunterguild_mypage_cell.png", {0, 0, 103, 10}, {97, 4, 2, 2}};
constexpr Size cellSize{466, 96};
constexpr float cellX = 296;
constexpr float meatY = 264;
constexpr float vegetableY = 132;
constexpr Vec2 cellCaptionAt{123, 69};
constexpr Vec2 foodNameAt{123, 31};
// The text starts at x = 123 and is at most 150 wide, so it ends by 273 in the cell. That is about
// 336 in the panel, left of the change button's centre at 440.
constexpr kit::TextLook foodNameLook{
    .size = 28, .color = {183, 152, 125}, .anchor = kit::leftMiddle, .spacing = -1.4f, .maxWidth = 150};
constexpr Vec2 foodAt{48, 48};
constexpr float foodWidth = 84;

HunterGuildManager& guild() { return *HunterGuildManager::getInstance(); }

void addHeading(Node* panel, const std::string& words, Vec2 at) {
    const kit::Skin skin = kit::skins::box("images/hunterguild_mypage_section_bg.png");
    kit::text(kit::nineSlice(panel, skin, headingSize, at), words, headingTextAt, 26);
}

// The button is added to the panel and not to a cell, so y is a height in the panel.
void addChangeButton(Node* panel, float y, std::function<void()> tapped) {
    kit::button(panel, changeLook, LocalizedString("hunter_guild_mypage_popup_change", "変更する"),
                {changeX, y}, std::move(tapped));
}

// Replaces a label's text and fits it to the width again. The font size is set back first, or a
// short text would keep the small size that a long one before it needed.
void rewrite(Label* label, const std::string& words, const kit::TextLook& look) {
    label->setFontSize(look.size);
    label->setText(words);
    FontUtils::shrinkWidth(label, look.maxWidth);
}

}  // namespace

bool HunterGuildMypagePopup::init() {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel =
        kit::panel(contentLayer, panelSize, kit::skins::likeMenu("images/hunterguild_mypage_bg.png"));
    panel->setPosition(panel->position() + panelRaise);
    kit::title(panel, LocalizedString("hunter_guild_mypage_popup_title", "あなた"), titleAt, 32);
    kit::body(panel, LocalizedString("hunter_guild_mypage_popup_body", "自分の設定ができるよ"), leadAt, 28);

    addHeading(panel, LocalizedString("hunter_guild_mypage_popup_name", "ニックネーム"), nameHeadingAt);
    nameLabel = kit::memberName(kit::picture(panel, "images/hunterguild_mypage_input.png", nameFieldAt),
                                guild().getMyName(), nameAt, nameLook);
    addChangeButton(panel, nameFieldAt.y,
                    [this] { HunterGuildNameChangePopup::create()->showOn(contentLayer); });

    addHeading(panel, LocalizedString("hunter_guild_mypage_popup_bonus_setting", "おすそわけ設定"),
               shareHeadingAt);
    kit::body(panel,
              LocalizedString("hunter_guild_mypage_popup_bonus_setting_desc",
                              "おすそわけする食材を選ぶわん！\n自分の食材は減らないから安心わん！"),
              shareNoteAt, 24);
    // Both shares must exist before refresh, which writes to their labels and cells.
    meat =
        addShare(panel, FoodType::meat, LocalizedString("hunter_guild_mypage_popup_bonus_meat", "肉"), meatY);
    vegetable = addShare(panel, FoodType::vegetable,
                         LocalizedString("hunter_guild_mypage_popup_bonus_vege", "その他の食材"), vegetableY);
    kit::closeButton(panel, [this] { closeAlert(); });
    kit::menu(panel)->setZ(1);  // in front of the cells
    refresh();

    // The stored record is already on screen, so a failure only shows the alert and leaves the old
    // values in place.
    answer.begin({LocalizedString("hunter_guild_mypage_popup_error_title", "エラー"),
                  LocalizedString("hunter_guild_mypage_popup_error_body", "通信中にエラーが発生しました")});
    guild().refreshUserData();
    on(events::didRefreshMyUserData, [this](const events::GuildOutcome& outcome) {
        if (!outcome.did_succeed) return answer.fail();
        answer.end();
        refresh();
    });
    // Sent by the name and food popups after a successful change, while this popup is still open
    // below them.
    on(events::guildMyDataUpdate, [this] { refresh(); });
    on(events::didUpdateMyUserData, [this] { refresh(); });  // also when the answer comes after the timeout
    return true;
}

// Builds the cell with an empty label and no picture. setFood adds both later, so the returned
// Share must be kept for each refresh.
HunterGuildMypagePopup::Share HunterGuildMypagePopup::addShare(Node* panel, FoodType type,
                                                               const std::string& caption, float y) {
    NineSlice* const cell = kit::nineSlice(panel, cellSkin, cellSize, {cellX, y});
    kit::text(cell, caption, cellCaptionAt, {.size = 22, .anchor = kit::leftMiddle});
    addChangeButton(panel, y - 1, [this, type] {
        // The current food is looked up at the tap and not when the button is made, so the picker
        // marks the latest choice. It may be null.
        const Foods* const current = type == FoodType::meat ? guild().getMeatData() : guild().getVegeData();
        HunterGuildFoodSelectPopup::create(type, current)->showOn(contentLayer);
    });
    return {cell, kit::text(cell, "", foodNameAt, foodNameLook)};
}

void HunterGuildMypagePopup::refresh() {
    if (isClosing()) return;
    rewrite(nameLabel, guild().getMyName(), nameLook);
    setFood(vegetable, guild().getVegeData());
    setFood(meat, guild().getMeatData());
}

void HunterGuildMypagePopup::setFood(Share& share, const Foods* food) {
    // The cell then keeps what it showed before, which is nothing at the first refresh.
    if (!food) return;  // the service has sent a food id that this version doesn't know
    rewrite(share.label, format("%s x %d", food->getName(), food->getGuildPresentNum()), foodNameLook);
    // The old picture has to go before the pointer is overwritten, or the new one would be drawn
    // on top of it.
    if (share.picture) share.picture->removeFromParent();
    share.picture = kit::food(share.cell, food->getId(), foodAt);
    // Shrinks wide pictures and never enlarges small ones. A width of 120 gives 84 / 120 = 0.7,
    // and a width of 60 gives 84 / 84 = 1.
    share.picture->setScale(foodWidth / std::max(foodWidth, share.picture->size().width));
}

}  // namespace dov
