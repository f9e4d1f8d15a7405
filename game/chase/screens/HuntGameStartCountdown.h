#pragma once

#include <functional>
#include <string>

#include "engine/scene/Layer.h"

namespace dov {

/// Shows "3, 2, 1, GO" before a game begins.
class HuntGameStartCountdown final : public Made<HuntGameStartCountdown, Layer> {
  public:
    /// After three seconds it calls `go` and removes itself.
    void startCountdown(std::function<void()> go);

  private:
    Node* addSign(const std::string& file);
};

}  // namespace dov
