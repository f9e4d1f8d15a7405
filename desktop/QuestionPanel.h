#pragma once

#include <functional>
#include <string>

#include "engine/scene/ColorLayer.h"

namespace dov {

/// A yes/no dialog of the simulated phone, for example of its store. It covers the game until it is answered;
/// the back key means no. It has no animations, because game time may be stopped meanwhile.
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
