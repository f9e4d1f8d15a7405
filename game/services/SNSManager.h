#pragma once

#include <functional>
#include <string>

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "engine/scene/Timers.h"
#include "game/services/SNSBridge.h"

namespace dov {

class Sprite;

/// Takes pictures of the game for the player to save or to post. Functions that take a picture return at
/// once; it is saved or posted in a later frame. A successful post is counted and announced by
/// events::snsShareSuccess.
///
/// `action` is the name of the post's occasion in analytics. Functions that draw are in
/// screens/SNSManagerPictures.cpp.
class SNSManager : public Instance<SNSManager> {
  public:
    /// Posts a text with the picture at `imagePath`, a full path. Null means no picture.
    void post(SNSType type, const std::string& text, const char* imagePath, const std::string& action);
    // Post a text with a picture of the screen, or with the card of a dish or of the farmer.
    void postScreenShot(SNSType type, const std::string& text, const std::string& action);
    void postDishImage(SNSType type, const std::string& text, int dishId, const std::string& action);
    void postFarmerImage(SNSType type, const std::string& text, int huntTargetId, const std::string& action);

    /// The camera: takes a picture of the screen and offers to save or to post it.
    void postScreenShot(const std::string& action);
    /// Saves a screenshot to the phone's gallery, at most one a second.
    void saveScreenShot();
    void saveImage(const std::string& path) { SNSBridge::saveImageToDevice(path); }
    /// Copies a picture out of the asset pack, so that other apps can read it. Returns the copy's full path,
    /// or an empty one on failure.
    static std::string saveAssetImage(const std::string& file);

  private:
    friend class Instance<SNSManager>;
    SNSManager();

    /// All pictures that the game takes are written to this file in the writable folder.
    static constexpr const char* shareFile = "screenshot-dovrelin-world.png";
    using Written = std::function<void(const std::string& path)>;
    /// Returns a callback for the end of writing `shareFile`: it calls `written`, or shows an error message.
    std::function<void(bool, const std::string&)> whenWritten(Written written);
    void saveScreenShot(Written written);
    void post(SNSType type, const std::string& text, const ref<Sprite>& picture);
    static void flashScreen();
    static void track(SNSType type, const std::string& action);
    static void showError();
    static void postSucceed();

    bool canSaveScreenShot = true;
    Listeners listeners;
    Timers timers;
};

}  // namespace dov
