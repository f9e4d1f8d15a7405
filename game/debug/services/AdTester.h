#pragma once

#include <string>

#include "engine/java/Java.h"

namespace dov {

/// Shows test ads of single ad networks on the phone. There are no callbacks.
class AdTester {
  public:
    static void loadAdmobReward() { tester.call("loadAdmobReward"); }
    static void showAdmobReward() { tester.call("showAdmobReward"); }
    static void showAppLovin() { tester.call("showAppLovin"); }
    static void showADG() { tester.call("showADG"); }
    static void showAdColonyReward() { tester.call("showAdColony"); }
    static void showUnityAds() { tester.call("showUnityAds"); }

    // There is no advertising id here, and nothing to set up.
    static std::string getIDFA() { return {}; }
    static void initNative() {}

  private:
    static constexpr java::Class tester{"jp/velmora/pravutils/AdTester"};
};

}  // namespace dov
