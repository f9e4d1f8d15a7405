/*
 * Builds the popup that lists the dog's powers above a ticket count. A tap on a row opens a buy
 * popup for that power, and the purchase is reported back through the dogPowerupBuy event, which
 * refreshes the count and the rows. No list of powers is kept here: the row count, the filling of
 * a row and a tap each ask the manager anew and use the row's index, so the manager's order has to
 * be the same at each of them.
 */
#include "game/dog/screens/DogPowerupShop.h"

#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/app/screens/TicketStatus.h"
#include "game/core/DogPowerManager.h"
#include "game/dog/Events.h"
#include "game/dog/screens/DogPowerupBuyPopup.h"
#include "game/dog/screens/DogPowerupCell.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Kit.h"
#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

constexpr Size shopSize{592, 798};
constexpr Rect listFrame{36, 10, 520, 618};
constexpr float powerRowHeight = 200;
constexpr float ticketsY = 650;

std::vector<DogPower*> powers() { return DogPowerManager::getInstance()->getAllResources(); }

}  // namespace

bool DogPowerupShop::init() {
    const ref<TicketStatus> purse = TicketStatus::create();
    if (!purse || !PopupBaseLayer::init()) return false;
    NineSlice* const panel =
        kit::panel(contentLayer, shopSize, kit::skins::likeMenu("images/home_dog_bg.png"));
    kit::title(panel, LocalizedString("dog_powerup_shop_title", "てんちょーパワーアップ"),
               {shopSize.width / 2, 757}, 30);
    kit::text(panel, LocalizedString("dog_powerup_shop_desc", "チケットがあれば\nもっと頑張れるわん！"),
              {200, 670}, {.size = 25, .align = Align::left});
    TicketStatus* const tickets =
        kit::add(panel, purse, {shopSize.width - purse->size().width / 2, ticketsY});
    list = kit::list(panel, listFrame,
                     {.height = powerRowHeight,
                      .count = [] { return static_cast<int>(powers().size()); },
                      .fill =
                          [](Node& row, int index) {
                              kit::add(&row, DogPowerupCell::create(*powers()[index]), row.size().center());
                          },
                      .tapped = [this](int index) { openPower(index); }});
    kit::closeButton(panel, [this] { closeAlert(); });

    on(events::dogPowerupBuy, [this, tickets] {
        // The event may arrive while the popup is already closing, and then the list is left as it
        // is.
        if (isClosing()) return;
        tickets->refresh();
        list->reload();
    });
    return true;
}

void DogPowerupShop::didShownAlert() { explainOnce(TutorialManager::dogPowerups, contentLayer); }

void DogPowerupShop::openPower(int index) {
    SoundManager::playSE("sounds/6_se_select.mp3");
    DogPower& power = *powers()[index];
    // A power at its highest level has no next level to sell. The test follows the sound, so such
    // a tap is still heard.
    if (power.isMaxLevel()) return;
    DogPowerupBuyPopup::create(power)->showOn(contentLayer);
    // Once its offer has been opened the power no longer counts as new, and the reload fills the
    // rows again from the changed flag.
    power.updateNewFlag(false);
    list->reload();
}

}  // namespace dov
