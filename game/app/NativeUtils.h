#pragma once

#include <string>

namespace dov {

class NativeUtils {
  public:
    static void openMailer(const std::string& subject, const std::string& body, const std::string& address);
    /// Device and system, for mails to the support. Empty if the phone doesn't provide them.
    static std::string getSystemData();
    static void copyToClipoboard(const std::string& text);
};

}  // namespace dov
