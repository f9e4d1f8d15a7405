#pragma once

namespace dov {

/// In world mode the shop also sells what is needed overseas, such as tools for the places there. A talk
/// switches it on, once and for good.
class WorldModeManager {
  public:
    /// Whether the talk that switches world mode on is due. A talk that was cut short is shown again.
    static bool shouldShowWorldEvent();
    /// Whether the next main order must wait until world mode is on, because it needs food from overseas.
    static bool suspendMainEvent();
    static bool startWorldMode();
};

}  // namespace dov
