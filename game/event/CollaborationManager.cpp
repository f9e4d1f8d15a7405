/*
 * Keeps the campaign's data in SystemData and answers from there, so the game needs no connection
 * to know whether the campaign runs. A downloaded manifest replaces these values only if it is
 * complete and brings something new, and only after the download of its banner has ended. The
 * popup's delay lies in the settings, and the flag of the introducing talk in UserDataExtra.
 */
#include "game/event/CollaborationManager.h"

#include "engine/io/PropertyList.h"
#include "engine/io/Settings.h"
#include "engine/scene/Director.h"
#include "game/core/Hosts.h"
#include "game/core/SystemData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserDataExtra.h"
#include "game/core/tables/TextValues.h"
#include "game/services/Downloads.h"

namespace dov {
namespace {

constexpr const char* bannerFile = "collaboImage.png";
constexpr const char* dismissalKey = "DefaultKeyCollaboDismissForAWhile";
constexpr double threeDays = 3 * 24 * 3600;

double now() { return static_cast<double>(gameTime()); }

}  // namespace

void CollaborationManager::checkAndUpdateData() {
    downloads::getObject("collabo/manifest-jp.json", [](const Property& manifest) {
        // The answer comes later, when the instance may be gone, and this must not create it
        // again.
        if (exists()) getInstance()->loadData(manifest);
    });
}

void CollaborationManager::loadData(const Property& manifest) {
    // If one of the five texts is missing or has another type, the whole manifest is ignored and
    // the stored campaign stays.
    for (const char* member : {"timestamp", "link_url", "start_date", "end_date", "image_url"})
        if (!std::holds_alternative<std::string>(manifest[member].value)) return;
    const std::string version = manifest["timestamp"].text();
    const bool isKnown = version == SystemData::create()->getCollaboManifestVersion();
    const bool* const isEnabled = std::get_if<bool>(&manifest["is_enable"].value);
    // With its banner present, a known timestamp ends the update here. A changed date or link in
    // the manifest is therefore noticed only if the timestamp changes too.
    if (!isEnabled || (isKnown && !getImagePath().empty())) return;

    // The manifest is captured as a copy, because the reference may no longer be valid when the
    // picture arrives.
    downloads::getPicture(manifest["image_url"].text(), bannerFile, [=, isOn = *isEnabled](bool hasBanner) {
        // Without its banner the campaign still runs, and the next start tries to download the banner again.
        transaction([&] {
            const ref<SystemData> system = SystemData::create();
            system->setCollaboLinkUrl(manifest["link_url"].text());
            system->setCollaboStartDate(manifest["start_date"].text());
            system->setCollaboIsEnable(isOn ? "on" : "off");
            system->setCollaboEndDate(manifest["end_date"].text());
            system->setCollaboManifestVersion(hasBanner ? version : "");
        });
    });
}

bool CollaborationManager::isCollaboTerm() const {
    const ref<SystemData> system = SystemData::create();
    const std::string start = system->getCollaboStartDate();
    const std::string end = system->getCollaboEndDate();
    // Both limits are exclusive, and a missing date means that there is no campaign.
    return !start.empty() && !end.empty() && system->getCollaboIsEnable() == "on" &&
           toNumber(start) < now() && now() < toNumber(end);
}

bool CollaborationManager::shouldShowCollaboPopup() const { return !isDismissForAWhile() && isCollaboTerm(); }

bool CollaborationManager::isDismissForAWhile() const {
    // Put off at 1000, the popup returns after 1000 + 259200 = 260200. At 1001 there are 259199
    // seconds left, so it stays away. A reset stores 0, which makes the rest negative and shows
    // the popup again.
    const double left = settings().getDouble(dismissalKey) - now();
    return left >= 0 && left <= threeDays;  // more if the date was wrong when the popup was put off
}

void CollaborationManager::dismissForAWhile() { settings().set(dismissalKey, now() + threeDays); }

void CollaborationManager::resetDismissTime() { settings().set(dismissalKey, 0); }

std::string CollaborationManager::getImagePath() const { return downloads::findPicture(bannerFile); }

std::string CollaborationManager::getLinkURL() const {
    const std::string link = SystemData::create()->getCollaboLinkUrl();
    // A link that isTrusted turns down is replaced by the store's address.
    return downloads::isTrusted(link) ? link : hosts::store;
}

bool CollaborationManager::needShowCollaboEvent() const {
    return UserDataExtra::create()->getCollaboFlag() == 0;
}

void CollaborationManager::didShowCollaboEvent() { UserDataExtra::create()->setCollaboFlag(1); }

}  // namespace dov
