#pragma once

#include <string>

namespace dov {

struct Property;

/// The pictures of the banners in menu and dia shop and where the menu's own one leads, as the operators last
/// sent them; packaged pictures and the store page until then.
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
