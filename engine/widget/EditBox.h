#pragma once

#include <functional>
#include <string>

#include "engine/event/InputRouter.h"
#include "engine/text/Label.h"
#include "engine/widget/Menu.h"

namespace dov {

/// A line of text that the player types. It is drawn as a node, so it scales and fades with its popup.
class EditBox : public Made<EditBox, TextReceiver> {
  public:
    struct Look {
        std::string font;
        float fontSize = 28;
        Color color = colors::black;
        std::string placeholder;
        Color placeholderColor = colors::grey;
    };
    bool init(Size size, ref<Node> background, Look look);

    const std::string& text() const { return typed; }
    void setText(const std::string& text);
    void setMaxLength(int characters) { longest = characters; }
    void setMasked(bool on);
    void onBegan(std::function<void()> handler) { began = std::move(handler); }
    void onChanged(std::function<void()> handler) { changed = std::move(handler); }
    /// However editing ends: return key, a tap elsewhere, the box going away.
    void onEnded(std::function<void()> handler) { ended = std::move(handler); }
    bool isEditing() const;
    void beginEditing();
    void endEditing() override;
    void insert(const std::string& text) override;
    void eraseLast() override;

    void onExit() override;

  private:
    void refresh();

    ref<Label> shown;
    Look look;
    std::string typed;
    int longest = 0;
    bool masked = false;
    std::function<void()> began, changed, ended;
};

/// A knob on a bar, from 0 to 100.
class Slider : public Made<Slider, Node> {
  public:
    bool init(const std::string& bar, const std::string& knob, std::function<void(float)> moved);
    void setPercent(float percent);
    float percent() const { return value; }

  private:
    ref<Node> handle;
    float value = 0;
    std::function<void(float)> moved;
};

}  // namespace dov
