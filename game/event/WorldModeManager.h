#pragma once

namespace dov {

/// World mode opens the hunting places overseas. A talk switches it on, once and for good.
class WorldModeManager {
  public:
    /// Whether that talk is due. One that was cut short comes again.
    static bool shouldShowWorldEvent();
    /// Whether the next main order has to wait for it, because its dishes come from overseas.
    static bool suspendMainEvent();
    static bool startWorldMode();
};

}  // namespace dov
