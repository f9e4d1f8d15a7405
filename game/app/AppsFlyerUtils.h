#pragma once

namespace dov {

/// Install attribution: reports which new players finished the tutorial.
class AppsFlyerUtils {
  public:
    static void trackTutorialCompletion();
};

}  // namespace dov
