#pragma once

#include "engine/widget/Menu.h"
#include "engine/widget/SpriteItem.h"

namespace dov {

/// The game's button. It fires once, and again only after `enableTappedFlag`, unless it allows continuous
/// taps. Its sound plays after its callback.
class MyMenuItem : public Made<MyMenuItem, SpriteItem> {
  public:
    bool getAllowContinuousTap() const { return allowContinuousTap; }
    void setAllowContinuousTap(bool on) { allowContinuousTap = on; }
    /// If false, the button plays the close sound, as cancel and back buttons do.
    bool getIsOK() const { return isOK; }
    void setIsOK(bool on) { isOK = on; }
    bool getIsMuted() const { return isMuted; }
    void setIsMuted(bool on) { isMuted = on; }

    void activate() override;
    /// Lets the button fire again; for screens that stay open after the tap.
    void enableTappedFlag() { tapped = false; }

  private:
    bool allowContinuousTap = false;
    bool isOK = true;
    bool isMuted = false;
    bool tapped = false;
};

}  // namespace dov
