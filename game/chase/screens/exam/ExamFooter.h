#pragma once

#include <functional>
#include <string>

#include "engine/graphics/Sprite.h"

namespace dov {

/// The lower edge of every exam's scenes, the hunter's and the chef's: the way home, a word of encouragement
/// and the purse of tickets.
class ExamFooter final : public Made<ExamFooter, Sprite> {
  public:
    struct Words {
        std::string motto;
        std::string back;
    };
    /// Those of the hunter exams, which a running chef exam shows, too.
    static Words usualWords();

    /// It stands in its place already.
    bool init(const std::string& file, const Words& words, std::function<void()> back);
    /// While an exam plays its ending.
    void disableBackButton();
};

}  // namespace dov
