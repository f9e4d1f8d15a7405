#pragma once

#include <functional>
#include <string>

#include "engine/scene/ColorLayer.h"

namespace dov {

/// A question of the phone's own, as its store asks one: above the whole game until it is answered, and the
/// back key says no. Nothing on it moves, because the game's time may stand still meanwhile.
class QuestionPanel : public Made<QuestionPanel, ColorLayer> {
  public:
    struct Texts {
        std::string title;
        std::string body;
        std::string yes;
    };
    using Answer = std::function<void(bool isYes)>;

    static void show(const Texts& texts, Answer answered);
    bool init(const Texts& texts, Answer answered);

  private:
    void addButton(Node& card, const std::string& caption, bool isYes);
    void answer(bool isYes);

    Answer callback;
};

}  // namespace dov
