#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/graphics/Texture.h"
#include "engine/scene/Node.h"

namespace dov {

/// Draws nodes into a picture, to show or to save them.
class RenderTarget : public Made<RenderTarget, Ref> {
  public:
    bool init(int width, int height);
    /// The node need not be in a scene; its position counts from the picture's lower left corner.
    void draw(Node& node);
    ref<Picture> picture() const { return result; }
    /// Saves a PNG with alpha in the writable folder. The callback receives the success and the full path in
    /// a later frame.
    void save(const std::string& file, std::function<void(bool, const std::string&)> done);

  private:
    ref<Picture> result;
    std::vector<uint8_t> pixels;
};

/// Saves what the window shows at the end of this frame, like RenderTarget::save.
void captureScreen(const std::string& file, std::function<void(bool, const std::string&)> done);

}  // namespace dov
