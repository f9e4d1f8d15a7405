#pragma once

#include <functional>
#include <string>

#include "game/ui/PopupBaseLayer.h"

namespace dov {

class SpriteItem;

/// The game's standard message box, with one or two buttons. Of two buttons, the first (left, green) usually
/// cancels, and the second (right, blue) confirms. The back key counts as the first. Without a callback the
/// choice is sent as events::alertCallback.
class AlertView : public Made<AlertView, PopupBaseLayer> {
  public:
    enum ALERT_BTN_INDEX { first = 0, second = 1 };
    using Answer = std::function<void(int index)>;
    static constexpr int messageBoxTag = 9999;

    struct Texts {
        std::string title;
        std::string body;
        std::string firstLabel = "OK";
        std::string secondLabel = {};  // if empty, there is one wide button
    };

    /// Opens the alert like any other popup, or on the given layer. Returns null if there is no scene to open
    /// on.
    static AlertView* showMessageBox(const std::string& title, const std::string& body, Answer answer = {},
                                     Node* layer = nullptr);
    static AlertView* showAlert(int tag, const Texts& texts, Answer answer = {}, Node* layer = nullptr);

    bool init(int tag, const Texts& texts, Answer answer);

  protected:
    void didCloseAlert() override;

  private:
    enum class BtnSide { left, middle, right };
    ref<SpriteItem> makeButton(const std::string& label, ALERT_BTN_INDEX index, bool single);

    int alertTag = 0;
    int pressedIndex = first;
    Answer buttonCallback;
};

}  // namespace dov
