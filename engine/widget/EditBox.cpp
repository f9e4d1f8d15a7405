#include "engine/widget/EditBox.h"

#include <algorithm>

#include "engine/base/Utf8.h"
#include "engine/graphics/Sprite.h"
#include "engine/widget/ScrollView.h"

namespace dov {
namespace {

constexpr float margin = 12;
constexpr float cursorWidth = 2;
constexpr float blinkSeconds = 0.5f;

}  // namespace

bool EditBox::init(Size box, ref<Node> background, Look style) {
    setSize(box);
    look = std::move(style);
    if (background) {
        background->setPosition(box.center());
        addChild(std::move(background));
    }
    const ref<Node> line = Node::create();
    shown = Label::create("", look.font, look.fontSize);
    if (!shown) return false;
    shown->setAnchor({0, 0.5f});
    shown->setPosition(0, box.height / 2);
    cursor = Sprite::create(Size{cursorWidth, look.fontSize});
    cursor->setColor(look.color);
    line->addChild(shown);
    line->addChild(cursor);

    const ref<ScrollView> opening = ScrollView::create(Size{box.width - 2 * margin, box.height}, line);
    opening->setPosition(margin, 0);
    window = opening;
    addChild(opening);

    TouchListener& listener = touch();
    listener.swallows = true;
    listener.began = [this](const Touch& t) { return isShown() && Rect({}, size()).contains(t.in(*this)); };
    listener.ended = [this](const Touch& t) {
        if (Rect({}, size()).contains(t.in(*this))) beginEditing();
    };
    refresh();
    return true;
}

void EditBox::setText(const std::string& text) {
    typed = text;
    refresh();
}

void EditBox::setMasked(bool on) {
    masked = on;
    refresh();
}

bool EditBox::isEditing() const { return InputRouter::get().editing() == this; }

void EditBox::beginEditing() {
    if (isEditing()) return;
    if (const ref<TextReceiver> other = InputRouter::get().editing()) other->endEditing();
    if (!isRunning()) return;
    InputRouter::get().setEditing(this);
    refresh();
    if (began) began();
}

void EditBox::endEditing() {
    if (!isEditing()) return;
    InputRouter::get().setEditing(nullptr);
    composing.clear();
    refresh();
    if (ended) ended();
}

void EditBox::onExit() {
    Node::onExit();
    endEditing();
}

void EditBox::compose(const std::string& unfinished) {
    composing = unfinished;
    refresh();
}

void EditBox::insert(const std::string& text) {
    composing.clear();
    std::u32string characters = utf8::decode(text);
    std::erase_if(characters, [](char32_t c) { return c < ' '; });  // removes line breaks from pasted text
    if (longest > 0) {
        const auto room = std::max<int>(0, longest - static_cast<int>(utf8::length(typed)));
        if (characters.size() > static_cast<size_t>(room)) characters.resize(room);
    }
    if (characters.empty()) return refresh();
    typed += utf8::encode(characters);
    refresh();
}

void EditBox::eraseLast() {
    std::u32string characters = utf8::decode(typed);
    if (characters.empty()) return;
    characters.pop_back();
    typed = utf8::encode(characters);
    refresh();
}

void EditBox::refresh() {
    const bool editing = isEditing();
    const bool isPlaceholder = typed.empty() && !editing;
    shown->setColor(isPlaceholder ? look.placeholderColor : look.color);
    const std::string text = typed + composing;
    shown->setText(isPlaceholder ? look.placeholder : masked ? std::string(utf8::length(text), '*') : text);

    const float end = shown->size().width + cursorWidth;
    cursor->setPosition(end, size().height / 2);
    cursor->stopAllActions();
    cursor->setVisible(editing);
    if (editing)
        cursor->run(sequence(appear(), delay(blinkSeconds), vanish(), delay(blinkSeconds)).forever());
    window->setOffset({editing ? std::min(0.0f, window->size().width - end - cursorWidth) : 0, 0});
}

}  // namespace dov
