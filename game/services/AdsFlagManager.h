#pragma once

#include "engine/base/Instance.h"

namespace dov {

/// Two switches of the operators, fetched at every start and off until then: whether the offer wall is
/// available, and whether the menu shows a banner with the operators' link.
class AdsFlagManager : public Instance<AdsFlagManager> {
  public:
    void initData() { checkServerFlag(); }
    void checkServerFlag();

    bool getTapjoyFlag() const { return tapjoyFlag; }
    void setTapjoyFlag(bool isOn) { tapjoyFlag = isOn; }
    bool getMenuBannerFlag() const { return menuBannerFlag; }
    void setMenuBannerFlag(bool isOn) { menuBannerFlag = isOn; }

  private:
    bool tapjoyFlag = false;
    bool menuBannerFlag = false;
};

}  // namespace dov
