#pragma once

#include "engine/base/Instance.h"

namespace dov {

struct Property;

/// Checks at the start whether there is a newer version, which the title screen then announces.
class VersionManager : public Instance<VersionManager> {
  public:
    static constexpr int buildNumber = 2820;

    void checkUpdate();
    bool getNeedUpdate() const { return needUpdate; }
    void setNeedUpdate(bool isNeeded) { needUpdate = isNeeded; }

  private:
    void read(const Property& news);

    bool needUpdate = false;
};

}  // namespace dov
