/*
 * Fills the card of a catch and plays the change from animal to meat. `init` picks the content by
 * type, and `meatFrame` records whether meat is shown. If it is, `showWithAnimation` starts a
 * chain in which each step calls the next at its end: `whiteOut` covers the animal in white,
 * `changeIntoMeat` swaps the pictures and `meatGetAnimation` sends the pieces off. A card without
 * meat waits until a subclass calls `showMeatPage` and `whiteOut`.
 */
#include "game/hunt/screens/results/HuntSuccessPopup.h"

#include "engine/base/Format.h"
#include "engine/scene/Timers.h"
#include "engine/widget/MaskNode.h"
#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/core/tables/MyStringUtils.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/FoodSpriteForStock.h"
#include "game/ui/Share.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/Dog.h"
#include "game/ui/effects/Smoke.h"
#include "game/ui/paging/PageScrollView.h"

namespace dov {
namespace {

constexpr float middle = 426;
constexpr Vec2 picturePlace{middle, 855};
constexpr Vec2 shadowPlace{middle, 811};

// Sizes and positions on the panel
constexpr float nameY = 578;
constexpr float weightY = 573;
constexpr float gapAfterName = 16;
constexpr Vec2 kingOffset{13, 2};  // from the start of the weight
constexpr Vec2 shortDescPlace{middle, 526};
constexpr Vec2 descPlace{middle, 400};
constexpr Size descBox{440, 184};
constexpr Vec2 commentPlace{421, 577};
constexpr Vec2 meatPlace{middle, 394};
constexpr Size meatFrameSize{460, 216};
constexpr Vec2 meatLabelPlace{222, 160};  // relative to `meatFrame`
constexpr Size pageSize{470, 260};
constexpr Vec2 pagesMiddle{middle, 364};
constexpr Vec2 previousPlace{159, 366};
constexpr Vec2 nextPlace{696, 366};
constexpr Vec2 sharePlace{middle, 206};

/// Puffs of smoke around the middle of the meat
constexpr struct {
    float startScale;
    Vec2 offset;
} puffs[] = {{0.05f, {-80, -20}}, {0.1f, {70, -60}}, {0.4f, {-50, -80}}, {0.5f, {40, 30}}};
constexpr int piecesDepth = 1100;

std::string titleFile(const char* kind) {
    return format("images/common_bonuspopup_hunt_title_label_%s.png", kind);
}

const Foods& meatOf(const HuntTarget& target) {
    return *FoodManager::getInstance()->getFood(target.getFoodId());
}

}  // namespace

bool HuntSuccessPopup::init(PopupType type, int targetId, int count, int weight, bool isBig) {
    target = HuntTargetManager::getInstance()->getHuntTarget(targetId);
    // The target is looked up first, so an unknown id fails before the base class builds anything.
    if (!target || !GetPopupBase::init()) return false;
    popupType = type;
    meatCount = count;
    if (chef) chef->setVisible(false);
    if (dog) dog->setVisible(false);
    picture->setPicture(format("images/illust_hunttarget_catch_%d.png", targetId));
    picture->setPosition(picturePlace);
    shadow = kit::picture(contentLayer, "images/common_bonuspopup_hunt_shadow_bg.png", shadowPlace);
    titleLabel = addRibbon("images/common_bonuspopup_hunt_title_bg.png",
                           titleFile(type == TrapResult ? "trap" : "hunt"));
    // A node of its own for the text, so that `showMeatPage` can clear it without removing the
    // share button or the title.
    content = kit::add(panel, Node::create(), {});
    kit::largeShareButton(panel, sharePlace, [this] { share(); });

    // Returns early, since the meat page replaces the name, weight and description.
    if (type == SlaughterMeat) {
        showMeatPage();
        return true;
    }
    addResultLine(weight, isBig);
    // These two types show meat and description on two pages. The rest show only the description,
    // which leaves `meatFrame` null.
    if (type == QuickHunt || type == TrapResult) {
        setupScrollView();
    } else {
        addDescription(content, descPlace);
    }
    return true;
}

// Builds the line from x = 0 and then moves it as a whole, because its width depends on the texts.
// With a name 200 wide, the weight starts at 216; if it is 120 wide, the line ends at 336 and
// moves to 426 - 168 = 258, which centres it.
void HuntSuccessPopup::addResultLine(int weight, bool isBig) {
    // The spaces leave room for the crown icon.
    const std::string kilograms =
        format(isBig ? "(      %skg)" : "(%skg)", MyStringUtils::toWeightString(weight));
    Node* const line = kit::add(content, Node::create(), {});
    const Label* name =
        kit::text(line, target->getName(), {0, nameY}, {.size = 36, .anchor = kit::leftMiddle});
    const Vec2 weightPlace{name->size().width + gapAfterName, weightY};
    const Label* weightLabel =
        kit::text(line, kilograms, weightPlace, {.size = 28, .anchor = kit::leftMiddle});
    if (isBig)
        kit::picture(line, "images/common_bonuspopup_hunt_icon_king.png", weightPlace + kingOffset)
            ->setAnchor(kit::leftMiddle);
    line->setPosition(middle - weightLabel->bounds().right() / 2, 0);
    kit::text(content, target->getShortDesc(), shortDescPlace, 28, lightBrown);
}

void HuntSuccessPopup::addDescription(Node* parent, Vec2 at) {
    kit::text(parent, target->getDesc(), at,
              {.size = 24, .color = lightBrown, .align = Align::left, .box = descBox});
}

// Besides returning the layer, this sets `meatFrame` and `meatLabel`, which point into it. They
// are valid only as long as the layer lives, so the caller must add it to the card.
ref<Node> HuntSuccessPopup::getMeatDetailLayer() {
    ref<Node> layer = Node::create();
    meatFrame = addRewardBox(layer, "images/common_bonuspopup_hunt_items_label.png", meatFrameSize, {});
    const std::string line = LocalizedString("hunt_success_popup_num", "%s × %d個");
    meatLabel = kit::body(meatFrame, format(line, meatOf(*target).getName(), meatCount), meatLabelPlace);
    return layer;
}

ref<Node> HuntSuccessPopup::getSlaughterCommentLayer() {
    ref<Node> layer = Node::create();
    kit::text(layer, LocalizedString("hunt_success_popup_comment", "綺麗に捌けました〜！"), commentPlace, 32);
    return layer;
}

// The container is two pages wide, 940 by 260. The meat is centred at x = 235 and the description
// at 705, one page further on.
void HuntSuccessPopup::setupScrollView() {
    const ref<Node> container = Node::create();
    container->setSize({2 * pageSize.width, pageSize.height});
    kit::add(container, getMeatDetailLayer(), pageSize.center());
    addDescription(container, pageSize.center() + Vec2{pageSize.width, 0});
    // The view is placed by its lower left corner: (426, 364) less half a page gives (191, 234).
    kit::add(content, PageScrollView::create(pageSize, container), pagesMiddle - pageSize.center())
        ->addArrows(content, previousPlace, nextPlace, "images/common_bonuspopup_btn_");
}

// Also works on a card that is already open, where it replaces the result line and the
// description.
void HuntSuccessPopup::showMeatPage() {
    content->removeAllChildren();
    titleLabel->setPicture(titleFile("meat"));
    kit::add(content, getSlaughterCommentLayer(), {});
    kit::add(content, getMeatDetailLayer(), meatPlace);
}

void HuntSuccessPopup::showWithAnimation(std::function<void()> closed) {
    // Kept here and not passed to the base class, so that `close` can call it as soon as closing
    // begins.
    whenClosing = std::move(closed);
    GetPopupBase::showWithAnimation();
    SoundManager::playBGMMeatGet(false);
    // Without meat on the card nothing is scheduled, and the animal stays as it is.
    if (meatFrame) timers().once("whiteout", 0.75, [this] { whiteOut(); });
}

void HuntSuccessPopup::close() {
    // A repeated call ends here, so `closed` isn't called twice.
    if (isClosing()) return;
    GetPopupBase::close();
    if (whenClosing) whenClosing();
}

// The white layer is as large as the picture but is cut to the animal's outline by a mask made
// from the same image. The outline's anchor is moved to its corner so that it lies exactly over
// the picture.
void HuntSuccessPopup::whiteOut() {
    const ref<Sprite> outline = Sprite::create(picture->picture());
    outline->setAnchor({0, 0});
    const ref<ColorLayer> white = ColorLayer::create(Color{255, 255, 255, 0}, picture->size());
    kit::add(picture, MaskNode::create(outline, 0.01f), {})->addChild(white);
    white->run(sequence(fadeIn(0.75f), call([this] { changeIntoMeat(); })));
}

void HuntSuccessPopup::changeIntoMeat() {
    // The card may have begun to close during the 0.75 seconds of the fade.
    if (isClosing()) return;
    SoundManager::playSEHuntSuccessChangeMeat(false);
    // The old picture is only hidden, because its parent, position and size still place the meat
    // and the flying pieces.
    picture->setVisible(false);
    shadow->setVisible(false);
    Sprite* const meat =
        kit::food(picture->parent(), target->getFoodId(), picture->position(), kit::FoodSize::large, 0);
    // Anchored at the bottom centre, the meat grows upwards from where it stands.
    meat->setAnchor({0.5f, 0});
    meat->setOpacity(0);
    meat->run(sequence(together(fadeIn(0.35f), scaleTo(0.55f, 1).ease(ease::elasticOut())),
                       call([this] { meatGetAnimation(); })));
    for (const auto& [startScale, offset] : puffs)
        Smoke::puff(*meat, meat->size().center() + offset, startScale, 2.5f, 0.3f);
}

void HuntSuccessPopup::meatGetAnimation() {
    constexpr float interval = 0.05f;
    const int food = target->getFoodId();
    // The stock already includes this catch. With 12 in stock and 3 caught, it was 9 before, and
    // the pieces carry 10, 11 and 12.
    const int stockBefore = meatOf(*target).getOwnNum() - meatCount;
    // The pieces are children of the popup, so the picture's centre is converted from its own
    // coordinates through world coordinates.
    const Vec2 start = ownPoint(picture->worldPoint(picture->size().center()));
    for (int i = 0; i < meatCount; ++i) {
        Sprite* const piece = kit::food(this, food, start, kit::FoodSize::tiny);
        // Earlier pieces lie above later ones: three pieces get the depths 1103, 1102 and 1101.
        piece->setZ(piecesDepth + meatCount - i);
        piece->setOpacity(0);
        // Runs after the loop has ended, so it takes its values by copy. Each piece has its own
        // stock number.
        const auto sendOff = [this, food, start, stock = stockBefore + i + 1] {
            const ref<FoodSpriteForStock> flying = FoodSpriteForStock::create(food, stock);
            // The storehouse icon is told only about a sprite that was really added.
            if (kit::add(this, flying, start)) events::addFoodToStorehouseIcon.send(flying);
        };
        piece->run(
            sequence(delay(static_cast<float>(i) * interval), fadeIn(interval), call(sendOff), removeSelf()));
    }
}

void HuntSuccessPopup::share() const {
    ShareTextManager& texts = *ShareTextManager::getInstance();
    // All types but `TrapResult` share the hunt's text, `SlaughterMeat` included.
    const bool isTrap = popupType == TrapResult;
    const std::string text = isTrap ? texts.getTrapSuccessText(target->getName(), target->getShortDesc())
                                    : texts.getHuntSuccessText(target->getName(), target->getShortDesc());
    SNSManager::getInstance()->postScreenShot(SNSType::Share, text,
                                              isTrap ? "trap_meat_get" : "hunt_meat_get");
}

}  // namespace dov
