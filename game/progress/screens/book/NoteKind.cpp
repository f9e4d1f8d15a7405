/*
 * Keeps what differs between the kinds of the collection book in one constant table, so that
 * lists, cells and popups need no switch for it. They ask for the row of a NoteType and fill an
 * entry's id into its file name patterns.
 */
#include "game/progress/screens/book/NoteKind.h"

#include <array>

#include "game/app/LocalizedString.h"

namespace dov {
namespace {

// Captions shared by two kinds each: this one by foods and dishes, the next by hunt items and
// traps.
constexpr const char* price = "images/note_detail_popup_label_price.png";
constexpr const char* catches = "images/note_detail_popup_label_acquisition.png";

/// All kinds, in the order of NoteType.
constexpr std::array<NoteKind, 7> kinds{{
    {{"note_top_scene_foods", "食材"},
     {"note_list_scene_foods", "食材: "},
     "images/note_btn_icon_foodstuff.png",
     "images/illust_food_s_%d.png",
     "images/illust_food_l_%d.png",
     price},
    {{"note_top_scene_dishes", "料理"},
     {"note_list_scene_dished", "料理: "},
     "images/note_btn_icon_dish.png",
     "images/illust_food_s_%d.png",
     "images/illust_food_l_%d.png",
     price},
    {{"note_top_scene_huntitems", "ハントアイテム"},
     {"note_list_scene_huntitems", "ハントアイテム: "},
     "images/note_btn_icon_huntitem.png",
     "images/illust_hunt_s_%d.png",
     "images/illust_hunt_l_%d.png",
     catches},
    {{"note_top_scene_traps", "わな"},
     {"note_list_scene_traps", "わな: "},
     "images/note_btn_icon_trap.png",
     "images/illust_trap_s_%d.png",
     "images/illust_trap_l_%d.png",
     catches},
    {{"note_top_scene_targets", "えもの"},
     {"note_list_scene_targets", "えもの: "},
     "images/note_btn_icon_hunttarget.png",
     "images/illust_hunttarget_s_%d.png",
     "images/illust_hunttarget_l_%d.png",
     "images/note_detail_popup_label_maxweight.png"},
    {{"note_top_scene_junkitems", "てんちょーの\nお宝"},
     {"note_list_scene_junkitems", "お宝: "},
     "images/note_btn_icon_junkitem.png",
     "images/illust_junkitem_s_%d.png",
     "images/illust_junkitem_l_%d.png",
     "images/note_detail_popup_label_find.png"},
    {{"note_top_scene_sound", "サウンド"},
     {},
     "images/note_btn_icon_sound.png",
     "images/illust_sound_s_1.png",
     "images/illust_sound_l_1.png",
     ""},
}};

}  // namespace

// Sounds have no list prefix, so their key is null and must not reach the lookup.
std::string NoteKind::Words::localized() const { return key ? LocalizedString(key, text) : ""; }

// NoteTypeFoods is row 0, so the enum values must follow each other in the table's order. A type
// outside the seven rows makes at() throw std::out_of_range, also one below NoteTypeFoods, because
// the negative difference becomes a huge index.
const NoteKind& NoteKind::of(NoteType type) { return kinds.at(type - NoteTypeFoods); }

}  // namespace dov
