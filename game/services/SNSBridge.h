#pragma once

#include <string>

namespace dov {

/// Where a post goes; `Share` lets the phone ask.
enum class SNSType { Facebook = 1, Twitter = 2, Share = 3, Weibo = 4 };

/// The phone's side of sharing. Pictures are named by their full paths.
class SNSBridge {
  public:
    /// A post without a picture has a null path. How it ends is told by events::snsShare.
    static void post(SNSType type, const std::string& text, const char* imagePath);
    /// Into the phone's photo gallery.
    static void saveImageToDevice(const std::string& path);
};

}  // namespace dov
