#pragma once

#include <string>

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

/// A web page below a bar with a close button. The scene is pushed over the current one, whose popups stay
/// open, so it handles the back key itself.
class WebViewScene : public Made<WebViewScene, Layer> {
  public:
    bool init(const std::string& address);

  private:
    /// Shows why there is no page, and closes after the message.
    void giveUp(const std::string& reason);
    void close();
    bool closing = false;
};

}  // namespace dov
