#pragma once

#include <string>

#include "game/services/SNSManager.h"

namespace dov {

/// Sends a text to a messenger app, which the player chooses in the phone's share sheet.
class LineUtil {
  public:
    static void sendMessageToLine(const std::string& text) {
        SNSManager::getInstance()->post(SNSType::Share, text, nullptr, "debug");
    }
};

}  // namespace dov
