#pragma once

namespace dov {

/// Attribution: tells which installs went on to play.
class AppsFlyerUtils {
  public:
    static void trackTutorialCompletion();
};

}  // namespace dov
