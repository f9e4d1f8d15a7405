/*
 * Builds one tutorial popup from a row of a constant table. A row names its type, one of two panel
 * layouts, a picture and three texts. `init` finds the row by type and then places the title,
 * picture, optional comment, framed body and OK button on a panel in `contentLayer`. A new
 * explanation needs both an enum value in the header and a row here, since a type without a row
 * makes `init` fail.
 */
#include "game/ui/TutorialPopup.h"

#include <algorithm>

#include "game/app/LocalizedString.h"
#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

// Holds literals instead of `std::string`, so that the whole table can be constexpr. A row without
// a comment writes `{}` and gets the two defaults.
struct Text {
    const char* key = "";
    const char* words = "";
    // The lookup happens when the popup is built, not when the table is.
    std::string localized() const { return LocalizedString(key, words); }
};

/// A panel and its parts, with positions from its lower left corner.
struct Layout {
    Size size;
    kit::Skin panel;
    // The place for a lesson without a comment. `belowComment` is added for the others.
    Vec2 picture;
    // Above the picture: in `large`, 675 against 560.
    Vec2 comment;
    kit::Skin frame;
    // Also sets the room for the body text, which is this size less `frameMargin`.
    Size frameSize;
    Vec2 frameAt;
    kit::ButtonLook ok;
};
// The table's lessons with five lines of body text use this layout. Its frame leaves 466 x 214 for
// them. The rows refer to this object instead of copying it, so a change here moves the parts of
// all large popups.
constexpr Layout large{
    {592, 798},
    {"images/tutorial_popup_l_bg.png", {0, 0, 285, 126}, {145, 79, 2, 2}},
    {295, 560},
    {295, 675},
    {"images/tutorial_popup_l_bg_item.png", {0, 0, 36, 36}, {17, 17, 2, 2}},
    {486, 234},
    {295, 273},
    {{"images/tutorial_popup_l_btn_green.png", {0, 0, 109, 88}, {48, 0, 2, 88}}, {502, 88}, {}}};
// For bodies of up to four lines, with 386 x 162 of room. The x positions are set by hand and are
// not exactly the middle: that is 256, while the picture is at 254 and the frame at 255.
constexpr Layout small{
    {512, 716},
    {"images/tutorial_popup_s_bg.png", {0, 0, 205, 125}, {105, 78, 2, 2}},
    {254, 487},
    {256, 600},
    {"images/tutorial_popup_s_bg_item.png", {0, 0, 36, 36}, {17, 17, 2, 2}},
    {406, 182},
    {255, 240},
    {{"images/tutorial_popup_s_btn_green.png", {0, 0, 109, 88}, {48, 0, 2, 88}}, {422, 88}, {}}};
// y grows upwards, so the picture moves down: from 487 to 459 in `small`, and from 560 to 532 in
// `large`.
constexpr Vec2 belowComment{0, -28};  // moves the picture to make room for a comment
// Measured from the top because the panels differ in height: the title is at 798 - 41 = 757 in
// `large` and at 716 - 41 = 675 in `small`.
constexpr float titleBelowTop = 41;
// Measured from the bottom, so both layouts share it.
constexpr float okY = 81;
// The total for two opposite sides, not for each: centred text keeps 10 free at either edge.
constexpr float frameMargin = 20;

// The rows fill these fields by position. Swapping two fields of the same type, such as `title`
// and `comment`, would still compile but mix up the texts.
struct Lesson {
    // A plain int, like the argument of `init`; the enum's values convert to it.
    int type;
    // A reference to `large` or `small`, which must therefore be defined before the table and
    // outlive it.
    const Layout& layout;
    const char* picture;
    Text title;
    // Optional. Whether its localized text is empty decides where the picture goes.
    Text comment;
    // The lines are broken by hand with `\n`, and the whole text is then fitted into the frame.
    Text body;
};
// Searched by type, never indexed by it: the enum has no 12, so `dogBonus`, which is 13, is at
// index 12. The order of the rows is therefore free, but a type must appear once, because the
// search stops at the first match.
constexpr Lesson lessons[] = {
    {TutorialPopup::goHunting,
     small,
     "images/tutorial_home_img_hunt.png",
     {"tutorial_popup_title_go_hunt", "ハントに行こう！"},
     {"tutorial_popup_comment_go_hunt", "パチンコ"},
     {"tutorial_popup_desc_go_hunt",
      "さっそく食材をとりにいくわん！\n"
      "これをあげるわん。\n"
      "ハントに行って\n"
      "これでキジを狩るんだわん！"}},
    {TutorialPopup::kindsOfHunt,
     large,
     "images/tutorial_hunt_img_game.png",
     {"tutorial_popup_title_hunt_desc", "2種類のハント"},
     {},
     {"tutorial_popup_desc_hunt_desc",
      "「すばやく」ならちょっとの肉を\n"
      "確実にGETできるわん。\n"
      "「じっくり」ならミニゲームをクリアで\n"
      "たくさんの肉が手に入るけど、失敗すると\n"
      "全く手に入らないから注意わん！"}},
    {TutorialPopup::goCooking,
     small,
     "images/tutorial_home_img_cooking.png",
     {"tutorial_popup_title_go_cooking", "肉で料理しよう！"},
     {"tutorial_popup_comment_go_cooking", "圧力鍋"},
     {"tutorial_popup_desc_go_cooking",
      "肉をGETしたら料理わん！\n"
      "これをあげるわん。\n"
      "これで「煮る」料理を\n"
      "つくるわん！"}},
    {TutorialPopup::startADish,
     small,
     "images/tutorial_cooking_img_start.png",
     {"tutorial_popup_title_start_cooking", "料理スタート！"},
     {},
     {"tutorial_popup_desc_start_cooking",
      "コンロをタップして\n"
      "作りたい料理を選ぶわん！\n"
      "食材が足りていればその料理\n"
      "を作れるわん！"}},
    {TutorialPopup::finishADish,
     small,
     "images/tutorial_cooking_img_complete.png",
     {"tutorial_popup_title_finish_cooking", "料理の完成"},
     {},
     {"tutorial_popup_desc_finish_cooking",
      "料理を完成するには\n"
      "時間がかかるわん！\n"
      "今回は特別にぼくが手伝って\n"
      "すぐ完成させてあげるわん。"}},
    {TutorialPopup::orders,
     large,
     "images/tutorial_mission_img_order.png",
     {"tutorial_popup_title_order_desc", "オーダーについて"},
     {},
     {"tutorial_popup_desc_order_desc",
      "料理をお客さんに提供するわん！\n"
      "オーダーをクリアすると、コインと\n"
      "経験値がどっちゃりもらえるわん！\n"
      "さらにメインオーダーのお客さんからは\n"
      "特別な報酬ももらえるかも…？わん！"}},
    {TutorialPopup::restaurantGoal,
     large,
     "images/tutorial_home_img_goal.png",
     {"tutorial_popup_title_goal_desc", "目指すは大人気店！"},
     {"tutorial_popup_comment_goal_desc",
      "いろんな獲物を狩って\n"
      "話題をつくろう！"},
     {"tutorial_popup_desc_goal_desc",
      "狩った獲物で料理をつくって\n"
      "どんどんオーダーを達成するわん！\n"
      "レストランを大きくして、シェフ君と\n"
      "てんちょーで大金持ちだわん！"}},
    {TutorialPopup::traps,
     small,
     "images/tutorial_home_img_trap.png",
     {"tutorial_popup_title_trap", "罠ハント"},
     {"tutorial_popup_comment_trap", "自動で肉をGET！"},
     {"tutorial_popup_desc_trap",
      "獲物がかかっているかどうか、\n"
      "1日4回（8、12、17、21時）\n"
      "チェックするチャンスがある\n"
      "から、お楽しみにわん！"}},
    {TutorialPopup::dogPowerups,
     small,
     "images/tutorial_home_img_dog.png",
     {"tutorial_popup_title_dog_powerup", "てんちょーパワーアップ"},
     {},
     {"tutorial_popup_desc_dog_powerup",
      "そろそろぼくも\n"
      "ひと皮むけるときだわん！\n"
      "チケットを集めて能力\n"
      "をパワーアップするわん！"}},
    {TutorialPopup::hunterExams,
     small,
     "images/tutorial_home_img_hunttest.png",
     {"tutorial_popup_title_arena", "ハンター試験"},
     {},
     {"tutorial_popup_desc_arena",
      "そろそろハンターの腕前を\n"
      "ためす試験に挑戦するわん！\n"
      "特訓の成果をみせる時わん！"}},
    {TutorialPopup::buyAHuntItem,
     small,
     "images/tutorial_mission_img_shop.png",
     {"tutorial_popup_title_shop", "ハントアイテム購入"},
     {"tutorial_popup_comment_shop", "ポンプ式空気銃を買おう！"},
     {"tutorial_popup_desc_shop",
      "うさぎのハントに行くために\n"
      "「ポンプ式空気銃」を買うわん！\n"
      "ショップはホームの右下から\n"
      "いけるわん！"}},
    {TutorialPopup::chase,
     large,
     "images/tutorial_hunt_img_game2.png",
     {"tutorial_popup_title_hunt_game", "じっくりハント"},
     {},
     {"tutorial_popup_desc_hunt_game",
      "制限時間内に獲物に追いつくわん！\n"
      "一番下の◀▶のボタンを押すと\n"
      "その方向にてんちょーが移動するわん。\n"
      "うまく障害物をよけて、\n"
      "獲物を追いつめるだわん！"}},
    {TutorialPopup::dogBonus,
     small,
     "images/tutorial_home_img_foodstuff.png",
     {"tutorial_popup_title_dog_bonus", "てんちょーの食材探し"},
     {"tutorial_popup_comment_dog_bonus", "タップ or アプリを閉じて待つ！"},
     {"tutorial_popup_desc_dog_bonus",
      "てんちょーをタップするか、\n"
      "アプリを閉じて待ってると、\n"
      "てんちょーが食材を\n"
      "とってくるわん！"}},
    {TutorialPopup::cookwareLevels,
     small,
     "images/tutorial_shop_img_cooking.png",
     {"tutorial_popup_title_shop_cooking", "調理器具ショップ"},
     {"tutorial_popup_comment_shop_cooking", "調理時間を短縮！"},
     {"tutorial_popup_desc_shop_cooking",
      "調理器具のレベルアップが\n"
      "できるようになったわん！\n"
      "それぞれの調理方法ごとに\n"
      "かかる時間が短くなるわん！"}},
    {TutorialPopup::trapLevels,
     small,
     "images/tutorial_shop_img_trap.png",
     {"tutorial_popup_title_shop_trap_level_up", "レベルアップ開放！"},
     {"tutorial_popup_comment_shop_trap_level_up", "遭遇率と獲得量UP！"},
     {"tutorial_popup_desc_shop_trap_level_up",
      "罠アイテムのレベルアップが\n"
      "できるようになったわん！\n"
      "獲物の遭遇確率と\n"
      "肉の獲得量が一気に増えるわん！"}},
    {TutorialPopup::huntItemLevels,
     small,
     "images/tutorial_shop_img_hunt.png",
     {"tutorial_popup_title_shop_huntitem_level_up", "レベルアップ開放！"},
     {"tutorial_popup_comment_shop_huntitem_level_up", "遭遇率と獲得量UP！"},
     {"tutorial_popup_desc_shop_huntitem_level_up",
      "ハントアイテムのレベルアップが\n"
      "できるようになったわん！\n"
      "獲物の遭遇確率と\n"
      "肉の獲得量が一気に増えるわん！"}},
    {TutorialPopup::hunterGuild,
     small,
     "images/tutorial_home_img_hunterguild.png",
     {"tutorial_popup_title_hunter_guild", "ハンター組合"},
     {"tutorial_popup_comment_hunter_guild", "友達を増やして食材GET！"},
     {"tutorial_popup_desc_hunter_guild",
      "友達を増やすと、\n"
      "1日1回食材がもらえるわん！\n"
      "いっぱい友達を作って\n"
      "たくさん食材をGETするわん！"}},
    {TutorialPopup::extraOrders,
     large,
     "images/tutorial_mission_img_extra.png",
     {"tutorial_popup_title_extra_order", "挑戦！EXオーダー！"},
     {"tutorial_popup_comment_extra_order", "達成でチケットGETわん！"},
     {"tutorial_popup_desc_extra_order",
      "高難易度のエクストラオーダーに\n"
      "挑戦するわん！クリアすると\n"
      "チケットをGETできるわん！"}},
    {TutorialPopup::doubleDish,
     small,
     "images/tutorial_cooking_img_critical.png",
     {"tutorial_popup_title_satisfying_cooking", "会心の出来！"},
     {"tutorial_popup_comment_satisfying_cooking", "料理2個を一気にGET！"},
     {"tutorial_popup_desc_satisfying_cooking",
      "料理GET時に、稀に、\n"
      "会心の出来が発生するわん！\n"
      "なんと料理が２個いっぺんに\n"
      "手に入るわん！"}},
    {TutorialPopup::chefExams,
     small,
     "images/tutorial_home_img_cookingtest.png",
     {"tutorial_popup_title_cooking_arena", "シェフ試験に挑戦！"},
     {"tutorial_popup_comment_cooking_arena", "料理のタイムアタック！"},
     {"tutorial_popup_desc_cooking_arena",
      "制限時間内に指定された料理を\n"
      "つくるわん！\n"
      "ハントアイテムや調理器具の\n"
      "強化をして挑戦するわん！"}},
    {TutorialPopup::worldMode,
     small,
     "images/tutorial_home_img_airplane.png",
     {"tutorial_popup_title_world_mode_start", "海外ハント解禁！"},
     {"tutorial_popup_comment_world_mode_start", "海外でもハント!"},
     {"tutorial_popup_desc_world_mode_start",
      "新しいハントアイテムを買って\n"
      "海外へハントに行くわん！ショップでダイナマイトが\n"
      "待っているわん！！？"}},
    {TutorialPopup::crossoverExams,
     large,
     "images/limited/sarvenkol_tutorial_img.png",
     {"", "コラボシェフ試験"},
     {"", "限定の着せ替えをGET!"},
     {"",
      "期間限定の「サルベンコル」\n"
      "コラボシェフ試験わん！\n"
      "制限時間内に料理をつくって、\n"
      "コラボ着せ替えをGETわん！\n"
      "期間中だけ挑戦できるわん！"}},
    {TutorialPopup::costumeShop,
     small,
     "images/tutorial_shop_img_costume.png",
     {"tutorial_popup_title_costume_shop_open", "着せかえオープン！"},
     {"tutorial_popup_comment_costume_shop_open", "豪華なオマケつき！"},
     {"tutorial_popup_desc_costume_shop_open",
      "てんちょーとシェフくんの\n"
      "着せ替えをGETするわん！\n"
      "「料理時間が短縮」など\n"
      "豪華オマケがついてお得わん！"}},
    {TutorialPopup::newCostumes,
     small,
     "images/tutorial_update_img_western.png",
     {"update_add_costume_2_4_0_popup_title", "新きせかえ登場！"},
     {},
     {"update_add_costume_2_5_0_popup_body",
      "スペシャルショップに\n"
      "ウェスタンが入荷したわん！"}},
    {TutorialPopup::backup,
     small,
     "images/tutorial_backup_img_renewal.png",
     {"tutorial_popup_title_backup", "バックアップ"},
     {"tutorial_popup_comment_backup", "バックアップしよう！"},
     {"tutorial_popup_desc_backup",
      "万が一に備えて、\n"
      "ゲームのバックアップをしよう！\n"
      "初回バックアップで\n"
      "ダイヤ10個をプレゼント！"}},
    {TutorialPopup::backupReward,
     small,
     "images/tutorial_backup_img_reward.png",
     {"tutorial_popup_title_backup_reward", "バックアップ特典"},
     {"tutorial_popup_comment_backup_reward", "10個プレゼント！"},
     {"tutorial_popup_desc_backup_reward",
      "初回バックアップで\n"
      "ダイヤ10個をプレゼント！\n"
      "バックアップをしよう！"}},
};
}  // namespace

bool TutorialPopup::init(int type) {
    // Compares the `type` field of each row with the argument and returns a pointer to the match,
    // or the end of the table.
    const auto* const lesson = std::ranges::find(lessons, type, &Lesson::type);
    // The table is checked first, so an unknown type such as 12 fails before the base is set up
    // and before `lesson` is dereferenced.
    if (lesson == std::end(lessons) || !PopupBaseLayer::init()) return false;
    const Layout& layout = lesson->layout;
    NineSlice* const panel = kit::panel(contentLayer, layout.size, layout.panel);
    if (!panel) return false;
    // The centre for the title and the OK button: 296 in `large`, 256 in `small`.
    const float middle = layout.size.width / 2;
    kit::title(panel, lesson->title.localized(), {middle, layout.size.height - titleBelowTop}, 32);
    // Localized before the picture is placed, because the test below needs the text that will be
    // shown, not the one in the table.
    const std::string comment = lesson->comment.localized();
    kit::picture(panel, lesson->picture, comment.empty() ? layout.picture : layout.picture + belowComment);
    kit::text(panel, comment, layout.comment, 30);
    NineSlice* const frame = kit::nineSlice(panel, layout.frame, layout.frameSize, layout.frameAt);
    // The body is a child of the frame and takes its position and limits from the frame's size, so
    // there is nothing to build on without it.
    if (!frame) return false;
    // The text starts at size 24 in the middle of the frame and is then limited to the frame less
    // the margin. This matters for translations, which can be longer than the Japanese lines.
    FontUtils::shrinkWidthAndHeight(kit::body(frame, lesson->body.localized(), frame->size().center(), 24),
                                    frame->size().width - frameMargin, frame->size().height - frameMargin);
    kit::okButton(panel, {middle, okY}, [this] { closeAlert(); }, layout.ok);
    return true;
}

}  // namespace dov
