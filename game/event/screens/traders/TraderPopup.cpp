/*
 * Builds a trader's first popup from a Look and keeps its countdown up to date. The buttons lead
 * to three outcomes: refusing ends the visit, choosing is left to the derived class, and closing
 * answers false, which leaves the trader in place.
 */
#include "game/event/screens/traders/TraderPopup.h"

#include "engine/scene/Timers.h"
#include "game/app/LocalizedString.h"
#include "game/event/TraderVisit.h"
#include "game/event/screens/traders/TradeKit.h"

namespace dov {
namespace {

constexpr Vec2 pictureAt{293, 558};
constexpr Vec2 namePlateAt{293, 711};
constexpr Size boxSize{446, 242};
constexpr Vec2 boxAt{296, 283};
constexpr Vec2 dealInBox{228, 158};
constexpr Vec2 captionInBox{142, 53};
constexpr Vec2 timeInBox{331, 56};
constexpr Vec2 refuseAt{170, 87};
constexpr Vec2 chooseAt{420, 87};

}  // namespace

bool TraderPopup::init(TraderVisit& trader, const Look& look, Answer answered) {
    if (!YesNoPopup::init(tradeKit::panelSize, std::move(answered),
                          kit::skins::likeMenu("images/barter_bg.png")))
        return false;
    // Must be set before updateLeftTime runs below, because that reads the time from the visit.
    visit = &trader;
    tradeKit::title(panel, look.title);
    kit::picture(panel, look.picture, pictureAt);
    kit::picture(panel, look.namePlate, namePlateAt);

    Node* const box = kit::nineSlice(panel, tradeKit::boxSkin, boxSize, boxAt);
    kit::body(box, look.deal, dealInBox);
    kit::text(box, look.timeCaption, captionInBox, 24);
    leftTime = kit::text(box, "", timeInBox, 42);
    // Fills the empty label at once; after that the timer refreshes it each second.
    updateLeftTime();
    timers().every("updateLeftTime", 1, [this] { updateLeftTime(); });

    kit::button(panel, kit::green(224, 28), LocalizedString("food_exchange_popup_no", "断る"), refuseAt,
                [this] { reject(); });
    kit::button(panel, kit::blue(224, 28).repeating(), LocalizedString("food_exchange_popup_choose", "選ぶ"),
                chooseAt, [this] { choose(); });
    kit::closeButton(panel, [this] { answer(false); });
    return true;
}

// Passes on the result of updateNextAppearTime, so the caller is told to send the trader away only
// if that returned true.
void TraderPopup::reject() { answer(visit->updateNextAppearTime()); }

void TraderPopup::updateLeftTime() { leftTime->setText(visit->getLeftTimeStr()); }

}  // namespace dov
