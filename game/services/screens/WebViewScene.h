#pragma once

#include <string>

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

/// A page of the web over the whole window. It is pushed onto the scene that leads to it, which waits below
/// with its popups open; so the back key is its own affair.
class WebViewScene : public Made<WebViewScene, Layer> {
  public:
    bool init(const std::string& address);

  private:
    /// Says why there is no page, and closes when that has been read.
    void giveUp(const std::string& reason);
    void close();
    bool closing = false;
};

}  // namespace dov
