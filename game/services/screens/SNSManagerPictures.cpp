/*
 * Makes the pictures that SNSManager posts, from the screen or from a card drawn off screen, and
 * passes them on once they are written. Captures and cards both go to shareFile, and whenWritten()
 * wraps each continuation so that it runs only after a successful write and shows an error
 * otherwise. The photo paths also flash the screen. Plain saving is limited by canSaveScreenShot,
 * which is taken before the capture and given back by a timer or by a failure.
 */
#include "engine/event/InputRouter.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/widget/RenderTarget.h"
#include "game/app/Events.h"
#include "game/services/Events.h"
#include "game/services/SNSManager.h"
#include "game/services/screens/FarmerShareImg.h"
#include "game/services/screens/FoodShareImg.h"
#include "game/services/screens/ScreenShotPopup.h"

namespace dov {
namespace {

constexpr float flashSeconds = 0.5f;
constexpr double secondsBetweenSaves = 1;

}  // namespace

void SNSManager::postScreenShot(SNSType type, const std::string& text, const std::string& action) {
    // Analytics expects two events here: this one, and that of the post itself.
    track(type, action);
    // The capture answers through a callback, so type, text and action are copied into it; the
    // caller's references may be gone by then.
    saveScreenShot([=, this](const std::string& path) { post(type, text, path.c_str(), action); });
}

void SNSManager::postDishImage(SNSType type, const std::string& text, int dishId, const std::string& action) {
    track(type, action);
    post(type, text, FoodShareImg::create(dishId));
}

void SNSManager::postFarmerImage(SNSType type, const std::string& text, int huntTargetId,
                                 const std::string& action) {
    track(type, action);
    post(type, text, FarmerShareImg::create(huntTargetId));
}

// Draws the card into a target of its own size and posts the resulting file. This goes straight to
// the bridge, with no action, because the callers have already tracked it.
void SNSManager::post(SNSType type, const std::string& text, const ref<Sprite>& picture) {
    // create() gives null when a card's init fails, for example without its base image; nothing is
    // posted then.
    if (!picture) return;
    const Size size = picture->size();
    const ref<RenderTarget> target =
        RenderTarget::create(static_cast<int>(size.width), static_cast<int>(size.height));
    // The card's middle goes to the target's middle, so that the drawing covers the whole target.
    picture->setPosition(size.center());
    target->draw(*picture);
    target->save(shareFile,
                 whenWritten([=](const std::string& path) { SNSBridge::post(type, text, path.c_str()); }));
}

void SNSManager::postScreenShot(const std::string& action) {
    InputRouter::get().cancelTouches();  // no other button may act before the popup opens
    saveScreenShot([action](const std::string& path) {
        // Sent ahead of the popup, so that the flash is already in the layer when the popup is
        // added.
        flashScreen();
        if (const ref<ScreenShotPopup> popup = ScreenShotPopup::create(path, action)) popup->show();
    });
}

void SNSManager::saveScreenShot() {
    // Takes the permission and tests it in one step: a second tap finds false and is ignored until
    // the flag is set again.
    if (!std::exchange(canSaveScreenShot, false)) return;
    saveScreenShot([this](const std::string& path) {
        flashScreen();
        saveImage(path);
        // The pause of one second starts when the picture has been written, not at the tap.
        timers.once("enableScreendShot", secondsBetweenSaves, [this] { canSaveScreenShot = true; });
    });
}

void SNSManager::saveScreenShot(Written written) {
    captureScreen(shareFile, whenWritten(std::move(written)));
}

std::function<void(bool, const std::string&)> SNSManager::whenWritten(Written written) {
    return [this, written = std::move(written)](bool isWritten, const std::string& path) {
        if (isWritten) return written(path);
        // A failed write never reaches the timer that would lift the block, so it is lifted here
        // and the player can try again at once.
        canSaveScreenShot = true;
        showError();
    };
}

void SNSManager::flashScreen() {
    Scene* const scene = director().runningScene();
    if (!scene) return;
    const ref<ColorLayer> flash = ColorLayer::create(colors::white);
    events::addChildToPopupLayer.send(flash);  // behind the popup that shows the photo
    // If no receiver of the event took the flash, it has no parent yet and goes into the running
    // scene instead.
    if (!flash->parent()) scene->addChild(flash);
    // removeSelf comes last, so savedScreenShot is sent after the fade while the flash is still in
    // the scene.
    flash->run(sequence(fadeOut(flashSeconds), call([] { events::savedScreenShot.send(); }), removeSelf()));
}

}  // namespace dov
