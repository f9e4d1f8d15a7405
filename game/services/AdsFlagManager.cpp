/*
 * Takes two switches from a downloaded JSON object, if the manager still exists when the answer
 * arrives.
 */
#include "game/services/AdsFlagManager.h"

#include "engine/io/PropertyList.h"
#include "game/services/Downloads.h"

namespace dov {

void AdsFlagManager::checkServerFlag() {
    downloads::getObject("ads/adflag_android.json", [](const Property& versions) {
        if (!exists()) return;
        const Property& flags = versions["2.2.0"];
        // An entry that isn't a boolean leaves its switch unchanged.
        if (const bool* isOn = std::get_if<bool>(&flags["t"].value)) getInstance()->setTapjoyFlag(*isOn);
        if (const bool* isOn = std::get_if<bool>(&flags["menu_banner"].value))
            getInstance()->setMenuBannerFlag(*isOn);
    });
}

}  // namespace dov
