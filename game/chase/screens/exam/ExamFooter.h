#pragma once

#include <functional>
#include <string>

#include "engine/graphics/Sprite.h"

namespace dov {

/// The footer of the exams' lists and of a running chef exam: the back button, a motto and the player's
/// tickets.
class ExamFooter final : public Made<ExamFooter, Sprite> {
  public:
    struct Words {
        std::string motto;
        std::string back;
    };
    /// The texts for the hunter exams, which a running chef exam uses too.
    static Words usualWords();

    /// Also sets the footer's position.
    bool init(const std::string& file, const Words& words, std::function<void()> back);
    /// Call this when the exam ends.
    void disableBackButton();
};

}  // namespace dov
