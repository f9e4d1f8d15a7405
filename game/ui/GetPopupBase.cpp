/*
 * Builds a reward card, plays its opening and removes it at the end. The figures, the picture and
 * the stars are arranged around stagePoint, above the panel. showWithAnimation hides the main
 * pieces and lets each appear after its own delay, so a ribbon must be added before that call. The
 * OK button leads to close, which fades the card's front children and starts the base's closing;
 * didCloseAlert then removes the card, sends an event and runs the stored callback.
 */
#include "game/ui/GetPopupBase.h"

#include "game/ui/Events.h"
#include "game/ui/Kit.h"
#include "game/ui/characters/Character.h"
#include "game/ui/characters/Dog.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/common_bonuspopup_base.png", {0, 0, 5, 21}, {1, 17, 2, 2}};
constexpr Size panelSize{852, 676};
constexpr kit::Skin okSkin{"images/common_bonuspopup_btn_bg_ok.png", {0, 0, 106, 88}, {49, 0, 2, 88}};
constexpr kit::Skin rewardBoxSkin{"images/common_bonuspopup_items_bg.png", {0, 0, 30, 30}, {14, 14, 2, 2}};
constexpr Size ribbonSize{494, 102};
constexpr Vec2 ribbonWordsOffset{0, 10};
constexpr float okY = 104;
constexpr Vec2 chefOffset{-200, -120};  // relative to `stagePoint`
constexpr Vec2 dogOffset{200, -120};

// Z values inside contentLayer: the stars are in front of the figures, and the panel and ribbon in
// front of both.
enum Depth { onStage = 1, twinkling = 2, front = 3 };
constexpr int aboveTheGround = 1;

/// The stars' offsets from `stagePoint`, and when they begin to twinkle.
constexpr struct {
    Vec2 offset;
    float delay;
} twinkles[] = {{{150, 70}, 0},     {{-150, 80}, 0.5f}, {{0, 100}, 0.5f},  {{20, -80}, 0.7f},
                {{-30, -60}, 0.7f}, {{-200, -20}, 1},   {{200, -10}, 1.2f}};

constexpr float dropHeight = 100;  // how far the picture falls

// Expects a node whose scale was set to 0 before. The ease goes a little beyond 1 and then
// settles.
Act grow(float after, float seconds) {
    return sequence(delay(after), scaleTo(seconds, 1).ease(ease::backOut));
}

}  // namespace

bool GetPopupBase::init() {
    if (!PopupBaseLayer::init()) return false;
    closingSeconds = 0.25f;
    closingScale = 0.75f;
    dimLayer->setColor(groundColor);
    dimLayer->setOpacity(groundOpacity);
    contentLayer->setZ(aboveTheGround);

    // With its middle at half its height, the panel's lower edge is at y 0 and its upper edge at
    // 676, where addRibbon centres the ribbon.
    panel = kit::nineSlice(contentLayer, panelSkin, panelSize, {visibleCenter.x, panelSize.height / 2});
    panel->setZ(front);
    okButton = kit::okButton(
        panel, {panelSize.width / 2, okY}, [this] { close(); }, kit::green(484).withSkin(okSkin).closing());

    // Halfway between the panel's upper edge and the top of the visible screen. With an origin of
    // 0 and a visible height of 1136, y is (1136 + 676) / 2 = 906.
    stagePoint = {visibleCenter.x, (visibleOrigin.y + visibleSize.height + panelSize.height) / 2};
    const auto stand = [this](Node* node, Vec2 offset) {
        // A figure that couldn't be made is skipped. Its member stays null, so code that uses chef
        // or dog must test it.
        if (!node) return;
        node->setAnchor({0.5f, 0});
        node->setPosition(stagePoint + offset);
        contentLayer->addChild(node, onStage);
    };
    // The ref keeps the figure alive until contentLayer holds it, because the member is a plain
    // pointer.
    const ref<Character> cook = Character::create(false);
    chef = cook;
    stand(chef, chefOffset);
    if (chef) chef->setFlippedX(true);
    const ref<Dog> companion = Dog::create(false);
    dog = companion;
    stand(dog, dogOffset);
    const ref<Sprite> empty = Sprite::create();
    picture = empty;
    stand(picture, {});
    addStars();
    return true;
}

void GetPopupBase::addStars() {
    stars = kit::add(contentLayer, Node::create(), stagePoint, twinkling);
    for (const auto& [offset, wait] : twinkles) {
        Sprite* const star = kit::picture(stars, "images/common_bonuspopup_icon_flash.png", offset);
        star->setScale(0);
        const Act turn = sequence(rotateBy(0.75f, 180), rotateBy(0.75f, -180));
        const Act shine = sequence(scaleTo(0.5f, 1), scaleTo(0.5f, 0));
        // The delay is outside the loop, so a star waits only once. Turning takes 1.5 seconds and
        // shining 1, which leaves the star invisible for the last 0.5 seconds of each round.
        star->run(sequence(delay(wait), together(turn, shine).forever()));
    }
}

Sprite* GetPopupBase::addRibbon(const char* ribbonFile, const std::string& wordsFile) {
    const kit::Skin skin{ribbonFile, {0, 0, 191, 102}, {94, 0, 2, 102}};
    titlePlate = kit::nineSlice(contentLayer, skin, ribbonSize, {visibleCenter.x, panelSize.height});
    titlePlate->setZ(front);
    return kit::picture(titlePlate, wordsFile, ribbonSize.center() + ribbonWordsOffset);
}

NineSlice* GetPopupBase::addRewardBox(Node* parent, const std::string& captionFile, Size size, Vec2 at) {
    NineSlice* const box = kit::nineSlice(parent, rewardBoxSkin, size, at);
    kit::picture(box, captionFile, {size.width / 2, size.height});
    return box;
}

void GetPopupBase::showWithAnimation(std::function<void()> closed) {
    whenGone = std::move(closed);
    dimLayer->setOpacity(0);
    dimLayer->run(fadeTo(0.4f, groundOpacity));

    picture->cascadeOpacityToAll();
    picture->setOpacity(0);
    // The fall starts wherever the picture is now. Left at stagePoint, it ends 100 points below
    // it.
    picture->run(sequence(delay(0.4f), together(fadeIn(0.1f), moveBy(0.1f, {0, -dropHeight}))));

    const auto jumpIn = [](SACBase* figure, const char* cheer) {
        if (!figure) return;
        figure->setScale(0);
        // The cheer begins when the figure has its full size, 0.8 seconds after the start.
        figure->run(sequence(grow(0.6f, 0.2f), call([=] { figure->playSection(cheer, true); })));
    };
    jumpIn(chef, "jump");
    jumpIn(dog, "bark");
    panel->setScale(0);
    panel->run(grow(1, 0.3f));
    if (!titlePlate) return;
    titlePlate->setScale(0);
    // Starts while the panel is still growing, which ends at 1.3 seconds.
    titlePlate->run(grow(1.15f, 0.3f));
}

void GetPopupBase::close() {
    for (const ref<Node>& child : children()) {
        // Children up to this z, such as contentLayer, are left to the base's closing. Those in
        // front of it get their own fade.
        if (child->z() <= aboveTheGround) continue;
        child->cascadeOpacityToAll();
        child->run(fadeOut(closingSeconds));
    }
    // Names the base class on purpose: this class's closeAlert calls close, so a plain call would
    // never end.
    PopupBaseLayer::closeAlert();
}

void GetPopupBase::didCloseAlert() {
    removeFromParent();
    events::bonusPopupClosed.send();
    if (whenGone) whenGone();
}

}  // namespace dov
