#pragma once

#include <string>

namespace dov {

/// Mail, clipboard and facts about the phone.
class NativeUtils {
  public:
    /// Opens a mail for the player to send.
    static void openMailer(const std::string& subject, const std::string& body, const std::string& address);
    /// Device and system, for mails to the support; empty when the phone can't tell.
    static std::string getSystemData();
    static void copyToClipoboard(const std::string& text);
};

}  // namespace dov
