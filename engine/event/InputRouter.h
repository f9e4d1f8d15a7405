#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/event/Touch.h"
#include "engine/scene/Node.h"

namespace dov {

/// A node that receives typed text.
class TextReceiver : public Made<TextReceiver, Node> {
  public:
    virtual void insert(const std::string& text) = 0;
    /// The input method's unfinished text, as while Japanese is converted. It is shown, but not typed yet.
    virtual void compose(const std::string& unfinished) = 0;
    virtual void eraseLast() = 0;
    virtual void endEditing() = 0;
};

/// Delivers touches, keys and typed text to the nodes of the running scene. Ignores input while a transition
/// runs.
class InputRouter {
  public:
    static InputRouter& get();

    // Called by the window, with positions in design points.
    void touchBegan(int id, Vec2 position);
    void touchMoved(int id, Vec2 position);
    void touchEnded(int id, Vec2 position);
    void touchCancelled(int id);
    /// Calls every key listener in the running scene; none can swallow the key.
    void keyReleased(Key key);
    void textTyped(const std::string& text);
    void textComposed(const std::string& unfinished);
    void textErased();
    /// Ends text input: the return key was pressed, or the window lost the focus.
    void typingEnded();

    bool isEnabled() const;
    /// The node that has the text focus, or null. A touch elsewhere takes the focus away.
    TextReceiver* editing() const { return edited.get(); }
    void setEditing(TextReceiver* receiver) { edited = receiver; }
    /// Cancels all touches in progress, as when a transition begins.
    void cancelTouches();
    /// Cancels this touch for all descendants of the node, which keeps it for itself.
    void takeOver(const Touch& touch, const Node& node);

  private:
    struct Finger {
        Touch touch;
        std::vector<weak<Node>> claims;
    };
    void collect(Node& node, Vec2 point, std::vector<ref<Node>>& found) const;
    void tell(const Finger& finger, std::function<void(const Touch&)> TouchListener::* what);

    std::unordered_map<int, Finger> fingers;
    weak<TextReceiver> edited;
};

}  // namespace dov
