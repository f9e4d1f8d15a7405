#pragma once

#include <string>

namespace dov {

struct Property;

/// The banners of the menu and the dia shop, and the link that one of them opens. The operators can replace
/// them; the defaults are packaged pictures and the store page.
class MenuBannerManager {
  public:
    static void checkAndUpdateData();

    static std::string getImagePath();
    static std::string getTapjoyImagePath();
    static std::string getTapjoyForDiashopImagePath();
    static std::string getLinkURL();

  private:
    static void loadData(const Property& manifest);
};

}  // namespace dov
