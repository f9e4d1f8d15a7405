/*
 * Builds the certificate popup in two steps. `init` makes the panel, the paper with its texts, the
 * button and the confetti; the subclass then calls one of the add methods to fill the free space
 * below the paper. Those methods use the panel and the file prefix that `init` stored, so they
 * must not be called before it has succeeded. The share buttons end in the subclass's `share`.
 */
#include "game/chase/screens/exam/CertificatePopup.h"

#include "game/app/SoundManager.h"
#include "game/ui/GetPopupBase.h"
#include "game/ui/PriceTag.h"
#include "game/ui/Share.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {
namespace {

constexpr Size panelSize{512, 696};
constexpr Vec2 titlePlace{256, 654};
constexpr Vec2 certificatePlace{255, 449};
constexpr Vec2 badgePlace{422, 558};
constexpr Vec2 okPlace{255, 84};

// Positions and colours on the certificate
constexpr Vec2 headingPlace{197, 191};
constexpr Vec2 subtitlePlace{198, 149};
constexpr Vec2 statementPlace{197, 77};
constexpr Color gold{213, 145, 55};
constexpr Color darkGold{157, 91, 5};

// Layout of the reward after a first pass
constexpr Size boxSize{246, 100};
constexpr Vec2 boxPlace{185, 225};
constexpr Vec2 boxCaptionPlace{124, 98};
constexpr Vec2 ticketsPlace{59, 45};
constexpr Vec2 diaPlace{166, 45};
// Limit for both numbers, so that a large amount stays within its half of the box.
constexpr float rewardWidth = 43;
constexpr Vec2 sharePlace{391, 224};

// Layout of the invitation to share after later passes
constexpr Vec2 boastPlace{255, 273};
constexpr Vec2 largeSharePlace{255, 202};

}  // namespace

bool CertificatePopup::init(const Look& look) {
    if (!PopupBaseLayer::init()) return false;
    pictures = look.pictures;
    SoundManager::playSE("sounds/16_se_bonus.mp3");
    dimLayer->setColor(GetPopupBase::groundColor);
    // The skin takes a bare character pointer, so this string needs a name to outlive the call
    // that uses it.
    const std::string panelFile = pictures + "bg.png";
    panel = kit::panel(contentLayer, panelSize, {panelFile.c_str(), {0, 0, 205, 125}, {105, 78, 2, 2}});
    kit::title(panel, look.title, titlePlace, 32);

    Node* const paper = kit::picture(panel, pictures + "img_certificate.png", certificatePlace);
    kit::text(paper, look.heading, headingPlace, {.size = 36, .maxWidth = 370});
    kit::text(paper, look.subtitle, subtitlePlace, {.size = 20, .color = gold, .spacing = -1});
    kit::text(paper, look.statement, statementPlace, {.size = 22, .color = darkGold, .spacing = -1.1f});
    kit::picture(panel, pictures + "icon_badge.png", badgePlace);

    // Goes through the virtual method, so a subclass can do something other than close the popup.
    kit::okButton(panel, okPlace, [this] { okTapped(); }, kit::green(422));
    // Thrown from the middle of the width at 65% of the height; on a window 1000 high that is 650.
    ConfettiLayer::throwOn(*contentLayer, {winSize.width / 2, winSize.height * 0.65f});
    return true;
}

// Returns the box so that the caller can place the reward in it. The share button belongs to the
// panel, not to the box.
Node* CertificatePopup::addRewardBox() {
    const std::string file = pictures + "bg_item.png";
    Node* const box =
        kit::nineSlice(panel, {file.c_str(), {0, 0, 28, 28}, {13, 13, 2, 2}}, boxSize, boxPlace);
    kit::picture(box, pictures + "label_reward.png", boxCaptionPlace);
    kit::shareButton(panel, sharePlace, [this] { share(); });
    return box;
}

// Tickets stand on the left and dia on the right, at places relative to the box.
void CertificatePopup::addRewards(int tickets, int dia) {
    Node* const box = addRewardBox();
    kit::price(box, Currency::ticket, tickets, ticketsPlace,
               {.size = 43, .gap = 35, .maxWidth = rewardWidth});
    kit::price(box, Currency::dia, dia, diaPlace, {.size = 43, .maxWidth = rewardWidth});
}

void CertificatePopup::addBoast(const std::string& words) {
    kit::body(panel, words, boastPlace);
    kit::largeShareButton(panel, largeSharePlace, [this] { share(); });
}

}  // namespace dov
