/*
 * Draws the genre bar as one picture with the unselected labels on it and lays a row of toggles
 * over that. A tap on a toggle and events::stoveTapped both end in refresh, which reads
 * currentGenre, so that has to be set first. The count given to init picks the pictures and layout
 * files, so it must match the number of genres that get a button.
 */
#include "game/restaurant/screens/kitchen/CookingTab.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/io/Files.h"
#include "engine/io/Json.h"
#include "engine/widget/ToggleItem.h"
#include "game/app/SoundManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/screens/CookingBadgeSprite.h"
#include "game/ui/Kit.h"
#include "game/ui/MenuEx.h"

namespace dov {
namespace {

constexpr Vec2 menuOffset{0, -7};
constexpr float buttonOverlap = 20;
enum Depth { offLabels = 1, onButtons = 2 };

// The pictures and layout files differ by the number of buttons.
std::string labelFile(int count, CookingGenre genre) {
    // Listed in the order of the enum, whose values are taken to start at 1, hence the minus one.
    // The value 2 with three buttons gives images/cooking_tab3_label_roast.png.
    constexpr const char* files[] = {
        "images/cooking_tab%d_label_boil.png", "images/cooking_tab%d_label_roast.png",
        "images/cooking_tab%d_label_process.png", "images/cooking_tab%d_label_other.png"};
    return format(files[static_cast<int>(genre) - 1], count);
}

Vec2 readPosition(const std::string& file, const std::string& member) {
    const Property layout = json::parse(files::read(file));
    return {static_cast<float>(layout[member]["x"].number()),
            static_cast<float>(layout[member]["y"].number())};
}

}  // namespace

bool CookingTab::init(int genreCount, CookingGenre selected) {
    count = std::max(1, genreCount);
    if (!Sprite::init(format("images/cooking_tab%d_off.png", count))) return false;
    if (count == 1) return true;

    Menu& menu = *kit::add(this, MenuTouchDown::create(), size().center() + menuOffset, onButtons);
    for (const CookingGenre genre : cookingGenres)
        if (RecipeManager::getInstance()->hasGenreRecipe(genre)) addButton(menu, genre);
    // The negative gap makes neighbours overlap: buttons 200 wide would stand 180 apart.
    menu.alignInRow(-buttonOverlap);
    currentGenre = selected;
    refresh(false);
    on(events::stoveTapped, [this] { refresh(true); });
    return true;
}

void CookingTab::addButton(Menu& menu, CookingGenre genre) {
    // The position members count from 1, so the new button may be stored only after this line has
    // used buttons.size().
    const Vec2 labelAt = readPosition(format("json/off_label_position_tab%d.json", count),
                                      format("cooking_tab_%d", buttons.size() + 1));
    kit::picture(this, labelFile(count, genre), labelAt)->setZ(offLabels);

    // Index 0 is transparent and lets the label on the bar show; index 1 covers it with the lit
    // plate. getOnSprite builds a new node on each call, so the item's two pictures are separate
    // nodes.
    const std::vector<ref<MenuItem>> states{
        kit::makeButton(kit::plain(format("images/cooking_tab%d_on_transparent.png", count).c_str()), "", {}),
        SpriteItem::create(getOnSprite(genre), getOnSprite(genre), nullptr)};
    ToggleItem* const toggle =
        kit::add(&menu, ToggleItem::create(states, [this, genre](MenuItem&) { tabTapped(genre); }), {});
    const auto mark = [toggle](const ref<Node>& node, float scale, float inset) {
        // The scale comes first, because bounds() must give the scaled size. An icon 40 wide at
        // 0.7 measures 28, and an inset of 0.5 puts it 14 from the right edge.
        node->setScale(scale);
        const Size room = node->bounds().size() * inset;
        return kit::add(toggle, node,
                        {toggle->size().width - room.width, toggle->size().height - room.height}, 1);
    };
    buttons.push_back({genre, toggle, mark(NewSprite::create(), 0.7f, 0.5f),
                       mark(CookingBadgeSprite::create(genre), 1, 1)});
}

ref<Node> CookingTab::getOnSprite(CookingGenre genre) const {
    const ref<Sprite> plate = Sprite::create();
    plate->setPicture(format("images/cooking_tab%d_on.png", count));
    kit::picture(plate, labelFile(count, genre),
                 readPosition(format("json/on_label_position_tab%d.json", count), "label_position"));
    return plate;
}

void CookingTab::tabTapped(CookingGenre genre) {
    SoundManager::playSE("sounds/6_se_select.mp3");
    currentGenre = genre;
    refresh(true);
    // A tapped genre loses its badge until the kitchen is opened again.
    Button& button = *std::ranges::find(buttons, genre, &Button::genre);
    // Clearing the pointer keeps a second tap from removing the node again.
    if (button.badge) std::exchange(button.badge, nullptr)->removeFromParent();
    events::cookingTabTapped.send({genre});
}

void CookingTab::refresh(bool isOpened) {
    // The flag is cleared first, so that the loop below already hides this genre's icon.
    if (isOpened) RecipeManager::setNewRecipeFlag(currentGenre, false);
    for (const Button& button : buttons) {
        button.toggle->setIndex(button.genre == currentGenre ? 1 : 0);
        button.newIcon->setVisible(RecipeManager::hasNewRecipe(button.genre));
    }
}

}  // namespace dov
