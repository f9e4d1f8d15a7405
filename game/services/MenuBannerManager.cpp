/*
 * Replaces the menu's banners and link with those of a downloaded manifest. checkAndUpdateData
 * requests the manifest and loadData receives it, stores its version and link, and then requests
 * the pictures. The getters do not wait for any of this: they return what is there at the moment
 * of the call, or else the packaged picture or the store page.
 */
#include "game/services/MenuBannerManager.h"

#include "engine/io/PropertyList.h"
#include "game/core/Hosts.h"
#include "game/core/SystemData.h"
#include "game/services/Downloads.h"

namespace dov {
namespace {

struct Banner {
    const char* member;  // the manifest's member with the URL
    const char* file;
    const char* packaged;

    // The lookup is repeated on each call, so a picture that arrives while the game runs is used
    // the next time its path is requested.
    std::string path() const {
        const std::string downloaded = downloads::findPicture(file);
        return downloaded.empty() ? packaged : downloaded;
    }
};
constexpr Banner house{"image_url", "bannerImage.png", "images/menu_banner_2.png"};
constexpr Banner offerWall{"tapjoy_image_url", "bannerImageForTapjoy.png", "images/menu_banner_1.png"};
constexpr Banner offerWallInShop{"tapjoy_diashop_image_url", "bannerImageForTapjoyDiashop.png",
                                 "images/menu_diamond_banner.png"};

}  // namespace

void MenuBannerManager::checkAndUpdateData() {
    downloads::getObject("banner/manifest-android.json", loadData);
}

void MenuBannerManager::loadData(const Property& manifest) {
    // All five members must be strings before anything is stored. An incomplete manifest therefore
    // leaves the current banners and link untouched.
    for (const char* member :
         {"timestamp", "link_url", house.member, offerWall.member, offerWallInShop.member})
        if (!std::holds_alternative<std::string>(manifest[member].value)) return;

    const ref<SystemData> system = SystemData::create();
    const std::string version = manifest["timestamp"].text();
    // Versions are compared for equality only, so a manifest with an earlier timestamp is also
    // taken over.
    if (version == system->getMenuBannerVersion()) return;
    const bool isStored = transaction([&] {
        system->setMenuBannerVersion(version);
        system->setMenuBannerLinkUrl(manifest["link_url"].text());
    });
    // If the version was not stored, the same manifest still counts as new at the next check, and
    // the pictures are requested then.
    if (!isStored) return;
    for (const Banner& banner : {house, offerWall, offerWallInShop})
        downloads::getPicture(manifest[banner.member].text(), banner.file);
}

std::string MenuBannerManager::getImagePath() { return house.path(); }

std::string MenuBannerManager::getTapjoyImagePath() { return offerWall.path(); }

std::string MenuBannerManager::getTapjoyForDiashopImagePath() { return offerWallInShop.path(); }

std::string MenuBannerManager::getLinkURL() {
    const std::string link = SystemData::create()->getMenuBannerLinkUrl();
    // The check is made on reading, so it also covers a link that was stored earlier.
    return downloads::isTrusted(link) ? link : hosts::store;
}

}  // namespace dov
