#include "game/services/SNSBridge.h"

#include "engine/java/Java.h"
#include "game/services/AdManager.h"

namespace dov {
namespace {

constexpr java::Class facebook{"jp/velmora/pravutils/FacebookUtils"};
constexpr java::Class otherNetworks{"jp/velmora/pravutils/SNSShare"};
constexpr java::Class gallery{"jp/velmora/pravutils/ImageUtils"};

}  // namespace

void SNSBridge::post(SNSType type, const std::string& text, const char* imagePath) {
    // The game goes to the background meanwhile, and no ad should greet a player who has just recommended it.
    AdManager::getInstance()->disableBackgroundResumeAdTemp();
    if (type == SNSType::Facebook) {
        facebook.call("postSNS", text, imagePath);
    } else {
        otherNetworks.call("postSNS", text, imagePath, type == SNSType::Twitter);
    }
}

void SNSBridge::saveImageToDevice(const std::string& path) { gallery.call("saveImage", path); }

}  // namespace dov
