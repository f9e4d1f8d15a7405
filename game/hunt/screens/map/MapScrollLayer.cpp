/*
 * Lays out the map as a row of equally wide pages in one scrolling container and puts the places
 * on them. Positions come from a JSON file, are relative to a page and are shifted by `onPage`
 * into the container's coordinates. Each place on a reached page becomes either a tappable icon
 * with a name plate or a plain locked picture. A tap only sends an event with the place's id, so
 * this layer knows nothing about what opens.
 */
#include "game/hunt/screens/map/MapScrollLayer.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/graphics/Pictures.h"
#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/Layout.h"
#include "game/hunt/Events.h"
#include "game/hunt/HuntItem.h"
#include "game/hunt/MapManager.h"
#include "game/ui/Kit.h"
#include "game/ui/characters/CharacterMap.h"
#include "game/ui/paging/PageScrollView.h"

namespace dov {
namespace {

enum Depth { icons = 1, labels = 2, figures = 3 };
constexpr Vec2 previousAt{141, 200};
constexpr Vec2 nextAt{715, 200};
constexpr float dotsY = 194;
constexpr float labelSize = 20;
constexpr Vec2 lockFromLabel{-3, 2};  // from the label's left end

constexpr int airportPage = 3;
constexpr int firstPlaceAbroad = 16;

std::string pageFile(int page) { return format("images/illust_bg_hunt_map_%d.png", page); }

}  // namespace

bool MapScrollLayer::init() {
    // The first page's picture sets the size for all the pages, so their pictures must share it.
    // Without this picture the layer can't be built.
    const ref<Picture> firstPage = pictures::get(pageFile(1));
    if (!Layer::init() || !firstPage) return false;
    pageSize = firstPage->size();
    MapManager& map = *MapManager::getInstance();
    const int pageCount = std::max(1, map.getPageNum());

    const float top = director().visibleOrigin().y + director().visibleSize().height;
    // Aligns the pages with the top of the visible area: with the top at 1136 and pages 960 high,
    // they start at y = 176.
    PageScrollView* const pages =
        kit::add(this, PageScrollView::create(pageSize), {0, top - pageSize.height});
    pages->setBounces(false);
    pages->setPageCount(pageCount);
    container = pages->container();
    // Pages count from 1 and pictures are placed by their centre, so page 1 lies at 0.5 page
    // widths and page 3 at 2.5.
    for (int page = 1; page <= pageCount; ++page)
        kit::picture(container, pageFile(page),
                     {(static_cast<float>(page) - 0.5f) * pageSize.width, pageSize.height / 2});

    const Property positions = layout::read("json/map_position.json");
    addPlaces(positions, pageCount);
    kit::picture(container,
                 map.getMapData(firstPlaceAbroad)->isUnlocked()
                     ? "images/illust_bg_hunt_map_icon_airport.png"
                     : "images/illust_bg_hunt_map_icon_airport_lock.png",
                 onPage(airportPage, positions["airport"]["icon"]));

    // The arrows and dots belong to this layer and not to the container, so they stay in place
    // while the pages scroll.
    pages->addArrows(this, previousAt, nextAt);
    pages->addDots(this, {size().width / 2, dotsY});
    // The saved page may lie beyond the pages shown now: page 4 of 3 becomes page 3.
    pages->moveToPage(std::min(MapManager::getCurrentMapPage(), pageCount), false);
    return true;
}

// Page 1 isn't shifted. With pages 800 wide, x = 100 on page 3 becomes 1700.
Vec2 MapScrollLayer::onPage(int page, const Property& position) const {
    return layout::point(position) + Vec2{pageSize.width * static_cast<float>(page - 1), 0};
}

void MapScrollLayer::addPlaces(const Property& positions, int pageCount) {
    kit::menu(container)->setZ(icons);
    bool isFirstLocked = true;
    for (const MapData* place : MapManager::getInstance()->getAllResources()) {
        // The exchange runs only for a locked place, so just the first locked one in the list's
        // order gets the hint about its item. This must stay above the page check: if that first
        // place is on an unreached page, it still uses up the flag, and no later place shows a
        // hint.
        const bool isNextToOpen = !place->isUnlocked() && std::exchange(isFirstLocked, false);
        if (place->getPageId() > pageCount) continue;
        const auto at = [&](const char* what) {
            return onPage(place->getPageId(), positions[std::to_string(place->getId())][what]);
        };
        if (place->isUnlocked()) {
            addOpenPlace(*place, at("icon"), at("label"));
        } else {
            kit::picture(container, format("images/illust_bg_hunt_map_icon_%d_lock.png", place->getId()),
                         at("icon"))
                ->setZ(icons);
        }
        if (isNextToOpen) addNeededItem(*place, at("label"));
        if (place->getId() == UserData::getInstance()->getCurrentHomeId())
            kit::add(container, CharacterMap::create(), at("character"), figures);
    }
}

void MapScrollLayer::addOpenPlace(const MapData& place, Vec2 iconAt, Vec2 labelAt) {
    const int id = place.getId();
    const std::string file = format("images/illust_bg_hunt_map_icon_%d.png", id);
    // The pressed look is a second sprite from the same file, tinted grey.
    const ref<Sprite> pressed = Sprite::create(file);
    if (pressed) pressed->setColor(colors::grey);
    // Keeps the id by value, since the callback outlives this method.
    const auto tapped = [id](MenuItem&) {
        SoundManager::playSE("sounds/6_se_select.mp3");
        events::mapTappedMapIcon.send({id});
    };
    kit::addItem(container, SpriteItem::create(Sprite::create(file), pressed, tapped), iconAt);

    Sprite* const plate = kit::picture(container, "images/hunt_map_spot_label.png", labelAt);
    plate->setZ(labels);
    // Shows for example "3.Name", limited to 90% of the plate's width so that long names stay
    // inside it.
    kit::text(plate, format("%d.%s", id, place.getName()), plate->size().center(),
              {.size = labelSize, .maxWidth = plate->size().width * 0.9f});
}

// Call it only for a place that has a needed item. The lock's right edge is set by the label's
// left end, so the label must exist first to give its width: a label 120 wide at x = 400 starts at
// 340, and the lock ends at 337.
void MapScrollLayer::addNeededItem(const MapData& place, Vec2 at) {
    const std::string text =
        format(LocalizedString("map_scroll_layer_need_item", "%sが必要"), place.getNeedHuntItem()->getName());
    Label* const label = kit::text(container, text, at, labelSize);
    Sprite* const lock = kit::picture(container, "images/hunt_map_icon_lock.png",
                                      at + lockFromLabel - Vec2{label->size().width / 2, 0});
    lock->setAnchor(kit::rightMiddle);
    label->setZ(labels);
    lock->setZ(labels);
}

}  // namespace dov
