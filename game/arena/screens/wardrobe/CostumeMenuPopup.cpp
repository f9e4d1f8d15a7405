/*
 * Offers one door to the dog's costumes and one to the chef's, and applies the choice when it
 * closes. Each door opens a CostumeSelectPopup, which only stores the next costume in
 * CostumeManager. The close button reads that shared state and either closes the popup or goes to
 * CostumeChangeScene. Once the popup is shown, tickets are exchanged one after another, with a
 * CostumeGetPopup for each costume received.
 */
#include "game/arena/screens/wardrobe/CostumeMenuPopup.h"

#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/arena/CostumeTickets.h"
#include "game/arena/screens/wardrobe/CostumeGetPopup.h"
#include "game/arena/screens/wardrobe/CostumeSelectPopup.h"
#include "game/core/CostumeManager.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/menu_costume_bg.png", {0, 0, 91, 92}, {44, 44, 2, 2}};
constexpr Size panelSize{592, 764};
constexpr float panelY = 552;
constexpr Vec2 illustrationPlace{296, 605};
constexpr kit::Skin plateSkin{"images/menu_costume_title_bg.png", {0, 0, 99, 82}, {51, 0, 2, 82}};
constexpr Size plateSize{406, 82};
constexpr Vec2 platePlace{297, 758};
constexpr Vec2 titlePlace{202, 42};
constexpr Vec2 descriptionPlace{296, 411};

// All that differs between the two buttons; init runs the same code for both. Each text is a key
// with the default that is passed along with it to LocalizedString.
struct Door {
    CostumeManager::CostumeType wearer;
    kit::ButtonLook look;
    Vec2 at;
    const char* titleKey;
    const char* title;
    const char* descriptionKey;
    const char* description;
};
constexpr Door doors[] = {
    {CostumeManager::dog,
     {{"images/menu_costume_cell_dog.png", {0, 0, 147, 120}, {134, 0, 2, 120}}, {468, 120}},
     {296, 299},
     "costume_menu_popup_dog_title",
     "てんちょー",
     "costume_menu_popup_dog_desc",
     "ぼくのきせかえができるわん"},
    {CostumeManager::chef,
     {{"images/menu_costume_cell_character.png", {0, 0, 137, 134}, {124, 0, 2, 134}}, {468, 134}},
     {296, 146},
     "costume_menu_popup_chef_title",
     "シェフくん",
     "costume_menu_popup_chef_desc",
     "シェフくんのきせかえができるわん"},
};
constexpr Vec2 doorTitlePlace{286, 75};
constexpr Vec2 doorDescriptionPlace{285, 18};
constexpr float doorTextWidth = 400;

}  // namespace

bool CostumeMenuPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    panel = kit::panel(contentLayer, panelSize, panelSkin);
    // Only x follows the visible area; the height is fixed, whatever the screen's size.
    panel->setPosition(visibleCenter.x, panelY);
    kit::picture(panel, "images/menu_costume_img.png", illustrationPlace);
    kit::title(kit::nineSlice(panel, plateSkin, plateSize, platePlace),
               LocalizedString("costume_menu_popup_title", "着替え"), titlePlace, 34);
    kit::body(panel, LocalizedString("costume_menu_popup_desc", "きせかえをして気分を変えるわん！"),
              descriptionPlace, 28);
    for (const Door& door : doors) {
        // Capturing door by reference is sound because it refers to an element of the constant
        // array, which lasts as long as the program. A loop over copies would leave the callback
        // with a dangling reference.
        Node* const button = kit::button(panel, door.look.repeating(), "", door.at, [this, &door] {
            CostumeSelectPopup::create(door.wearer)->showOn(contentLayer);
        });
        kit::text(button, LocalizedString(door.titleKey, door.title), doorTitlePlace,
                  {.size = 34, .maxWidth = doorTextWidth});
        kit::text(button, LocalizedString(door.descriptionKey, door.description), doorDescriptionPlace,
                  {.size = 20, .spacing = -2, .maxWidth = doorTextWidth});
    }
    kit::closeButton(panel, [this] { closeOrChangeCostume(); });
    return true;
}

// Handles one ticket per call and calls itself again from the popup's callback, so the popups come
// one by one. With two costumes to receive, the first two calls show a popup and the third gets
// null and ends the chain.
void CostumeMenuPopup::checkAndGetCollaboReward() {
    const Costume* const costume = exchangeCostumeTicket();
    if (!costume) return;
    CostumeGetPopup::create(LocalizedString("costume_menu_popup_get_reward_title", "コラボチケット引換"),
                            LocalizedString("costume_menu_popup_get_reward_body", "をゲット！"),
                            costume->getId(), true)
        ->showOn(contentLayer, [this] { checkAndGetCollaboReward(); });
}

// One chosen costume, for either wearer, is enough to go through the change scene. With none
// chosen the popup just closes, and the home scene is not built again.
void CostumeMenuPopup::closeOrChangeCostume() {
    const CostumeManager& costumes = *CostumeManager::getInstance();
    if (!costumes.isSetNextCostumeIdForDog() && !costumes.isSetNextCostumeIdForChef()) return closeAlert();
    // Stops further taps while the transition runs, so it cannot be started twice. This is why
    // init keeps the panel in a member.
    kit::menu(panel)->setEnabled(false);
    circleTo(routes::costumeChange(), 2);
}

}  // namespace dov
