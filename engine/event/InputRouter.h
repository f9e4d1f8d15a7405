#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/event/Touch.h"
#include "engine/scene/Node.h"

namespace dov {

class EditBox;

/// Brings fingers, keys and typed text to the nodes of the running scene. Off while a transition runs.
class InputRouter {
  public:
    static InputRouter& get();

    // What the window reports, in design points.
    void touchBegan(int id, Vec2 position);
    void touchMoved(int id, Vec2 position);
    void touchEnded(int id, Vec2 position);
    void touchCancelled(int id);
    /// Every key listener of a running node hears it; nobody can swallow it.
    void keyReleased(Key key);
    void textTyped(const std::string& text);
    void textErased();
    void returnPressed();

    bool isEnabled() const;
    EditBox* editing() const;
    void setEditing(EditBox* box);
    /// Fingers that are down are taken away, as when a transition begins.
    void cancelTouches();

  private:
    struct Claim {
        weak<Node> node;
    };
    struct Finger {
        Touch touch;
        std::vector<Claim> claims;
    };
    void collect(Node& node, Vec2 point, std::vector<ref<Node>>& found) const;
    void end(int id, Vec2 position, bool cancelled);

    std::unordered_map<int, Finger> fingers;
    weak<Node> edited;
};

}  // namespace dov
