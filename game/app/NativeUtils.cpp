/*
 * Passes requests for mail, device data and the clipboard to one Java class by method name.
 */
#include "game/app/NativeUtils.h"

#include "engine/java/Java.h"
#include "game/services/AdManager.h"

namespace dov {
namespace {
constexpr java::Class phone{"jp/velmora/pravutils/NativeUtils"};
}

void NativeUtils::openMailer(const std::string& subject, const std::string& body,
                             const std::string& address) {
    // This has to come before the mailer opens, since the mailer puts the game in the background.
    AdManager::getInstance()->disableBackgroundResumeAdTemp();
    phone.call("openMailer", subject, body, address);
}

std::string NativeUtils::getSystemData() { return phone.ask<std::string>("getSystemData"); }

void NativeUtils::copyToClipoboard(const std::string& text) { phone.call("copyToClipboard", text); }

}  // namespace dov
