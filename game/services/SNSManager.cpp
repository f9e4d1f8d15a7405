/*
 * Sends posts to the social networks and reacts to the phone's answer. post records the attempt
 * and hands it to SNSBridge; the answer comes later as events::snsShare, to the listener that the
 * constructor registers. The instance must therefore exist before an answer arrives.
 */
#include "game/services/SNSManager.h"

#include "engine/app/Application.h"
#include "engine/io/Files.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/progress/AchievementManager.h"
#include "game/services/Events.h"

namespace dov {
namespace {

const char* getGALabel(SNSType type) {
    switch (type) {
        case SNSType::Facebook:
            return "facebook";
        case SNSType::Twitter:
            return "twitter";
        case SNSType::Share:
            return "share";
        case SNSType::Weibo:
            return "weibo";
    }
    return "";
}

}  // namespace

SNSManager::SNSManager() {
    // Any other value, such as that of a cancelled post, is ignored without a message.
    listeners.on(events::snsShare, [](int result) {
        if (result == events::snsPosted) postSucceed();
        if (result == events::snsIoError) showError();
    });
}

void SNSManager::post(SNSType type, const std::string& text, const char* imagePath,
                      const std::string& action) {
    // This is tracked before the result is known, so analytics also count posts that fail or are
    // cancelled.
    track(type, action);
    SNSBridge::post(type, text, imagePath);
}

std::string SNSManager::saveAssetImage(const std::string& file) {
    // Only the name after the last slash is kept: images/dish/a.png becomes a.png. Without a
    // slash, rfind returns npos, and adding 1 wraps to 0, which keeps the whole name. Pictures
    // with equal names from different folders share one copy.
    const std::string copy = files::writableFolder() + file.substr(file.rfind('/') + 1);
    const std::string bytes = files::read(file);
    return !bytes.empty() && files::write(copy, bytes) ? copy : "";
}

void SNSManager::track(SNSType type, const std::string& action) {
    GATracker::trackEvent(GATracker::Category::snsPost, action, getGALabel(type), 1);
}

void SNSManager::showError() {
    showSystemMessage(LocalizedString("sns_bridge_error_body", "エラーが発生しました"),
                      LocalizedString("sns_bridge_error_title", "エラー"));
}

void SNSManager::postSucceed() {
    // Counting comes first, so listeners of the event run after the count.
    AchievementManager::count("sns_share_count");
    events::snsShareSuccess.send();
}

}  // namespace dov
