/*
 * Lists the interstitial placements and shows the ad of the tapped one. Availability is asked
 * twice: when a cell is built, for its colour, and again at the tap, because it can change in
 * between.
 */
#include "game/debug/services/AdmobDebugScene.h"

#include "engine/app/Application.h"
#include "game/services/AdManager.h"

namespace dov {

namespace {

struct AdData {
    const char* name;
    InterstitialType type;
};

constexpr AdData placements[] = {
    {"HomeBird", InterstitialType::HomeBird},
    {"HomeMole", InterstitialType::HomeMole},
    {"HuntPointRecover", InterstitialType::HuntPointRecover},
    {"HuntPointUsed", InterstitialType::HuntPointUsed},
    {"Cooking", InterstitialType::Cooking},
    {"LaunchApp", InterstitialType::LaunchApp},
    {"HuntGameContinue", InterstitialType::HuntGameContinue},
    {"BackgroundResume", InterstitialType::BackgroundResume},
    {"DiaShop", InterstitialType::DiaShop},
    {"ArenaFinish", InterstitialType::ArenaFinish},
    {"ArenaRetry", InterstitialType::ArenaRetry},
};

// Gives a message in place of an ad that isn't ready, so a tap always has a visible answer.
void showPlacement(InterstitialType type) {
    if (!AdManager::getInstance()->canShowInterstitial(type))
        return debug::tell("広告がロードされていません");
    AdManager::getInstance()->showInterstitial(type);
}

/// Except on Android, a placement without an ad is red.
ref<Node> placementName(const AdData& ad) {
    // On Android the first condition is false, so the manager isn't asked and the name stays
    // black. The tap still checks there.
    const bool isMissing =
        platform() != Platform::android && !AdManager::getInstance()->canShowInterstitial(ad.type);
    ref<Node> cell = Node::create();
    debug::text(*cell, ad.name, {director().visibleSize().width / 2, DebugCell::middle},
                {.color = isMissing ? Color{255, 0, 0} : colors::black});
    return cell;
}

}  // namespace

bool AdmobDebugScene::init() {
    // The rows have no label, since their cell callback draws the name. Both callbacks copy the
    // entry.
    return DebugListScene::init(rowsOf(placements, [](const AdData& ad) {
        return DebugRow{.action = [ad] { showPlacement(ad.type); },
                        .cell = [ad] { return placementName(ad); }};
    }));
}

}  // namespace dov
