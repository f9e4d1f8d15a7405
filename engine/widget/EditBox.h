#pragma once

#include <functional>
#include <string>

#include "engine/event/InputRouter.h"
#include "engine/text/Label.h"

namespace dov {

class ScrollView;

/// A single-line text field. It is drawn as a node, so it scales and fades with its popup.
class EditBox : public Made<EditBox, TextReceiver> {
  public:
    struct Look {
        std::string font;
        float fontSize = 28;
        Color color = colors::black;
        std::string placeholder;
        Color placeholderColor = colors::grey;
    };
    EditBox() { setAnchor({0.5f, 0.5f}); }
    bool init(Size size, ref<Node> background, Look look);

    const std::string& text() const { return typed; }
    void setText(const std::string& text);
    /// Limits what the player types; a text set by code may be longer.
    void setMaxLength(int characters) { longest = characters; }
    void setMasked(bool on);
    void onBegan(std::function<void()> handler) { began = std::move(handler); }
    /// Called whenever editing ends, for example by the return key or a tap elsewhere.
    void onEnded(std::function<void()> handler) { ended = std::move(handler); }
    bool isEditing() const;
    void beginEditing();
    void endEditing() override;
    void insert(const std::string& text) override;
    void compose(const std::string& unfinished) override;
    void eraseLast() override;
    void onExit() override;

  private:
    void refresh();

    ScrollView* window = nullptr;  // scrolls to the end of a long text while it is edited
    ref<Label> shown;
    ref<Node> cursor;
    Look look;
    std::string typed;
    std::string composing;
    int longest = 0;  // 0: any length
    bool masked = false;
    std::function<void()> began, ended;
};

}  // namespace dov
