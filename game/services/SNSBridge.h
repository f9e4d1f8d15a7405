#pragma once

#include <string>

namespace dov {

/// The target of a post; `Share` lets the player choose in the phone's dialog.
enum class SNSType { Facebook = 1, Twitter = 2, Share = 3, Weibo = 4 };

/// Calls the phone's sharing functions. Pictures are named by their full paths.
class SNSBridge {
  public:
    /// `imagePath` is null for a post without a picture. events::snsShare has the result.
    static void post(SNSType type, const std::string& text, const char* imagePath);
    static void saveImageToDevice(const std::string& path);
};

}  // namespace dov
