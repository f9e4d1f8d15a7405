#pragma once

#include <string>

namespace dov {

/// Mail, clipboard and facts about the phone.
class NativeUtils {
  public:
    /// Opens a mail for the player to send.
    static void openMailer(const std::string& subject, const std::string& body, const std::string& address);
    /// Names the device and its system, for mails to the support. Empty if the phone doesn't provide this.
    static std::string getSystemData();
    static void copyToClipoboard(const std::string& text);
};

}  // namespace dov
