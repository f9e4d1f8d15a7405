#pragma once

#include <string>

#include "game/ui/YesNoPopup.h"

namespace dov {

/// Base of the popups that ask whether to begin a hunter or chef exam. A subclass begins it in `confirm`.
class ExamStartPopup : public Made<ExamStartPopup, YesNoPopup> {
  public:
    struct Look {
        const char* floorFile;
        const char* iconFile;
        std::string title;
        std::string question;
        std::string cancel;
        std::string start;
    };
    bool init(const Look& look);
};

}  // namespace dov
