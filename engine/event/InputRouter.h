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
    /// Shows text that the input method has not finished, such as Japanese before its conversion.
    virtual void compose(const std::string& unfinished) = 0;
    virtual void eraseLast() = 0;
    virtual void endEditing() = 0;
};

/// Delivers touches, keys and typed text to the nodes of the running scene or, while it has children, of the
/// overlay. New touches and keys are ignored during a transition.
class InputRouter {
  public:
    static InputRouter& get();

    void touchBegan(int id, Vec2 position);
    void touchMoved(int id, Vec2 position);
    void touchEnded(int id, Vec2 position);
    void touchCancelled(int id);
    /// Calls all key listeners; none can swallow the key.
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
    /// The one of these nodes that is drawn last in the running scene, or null.
    static const Node* findFrontmost(const std::vector<const Node*>& nodes);
    /// Cancels all touches in progress, as when a transition begins.
    void cancelTouches();
    /// Cancels this touch for all descendants of the node; the node itself keeps receiving it.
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
