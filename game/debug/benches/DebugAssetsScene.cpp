/*
 * Downloads assets and shows the progress as text and as a bar. download starts the updater, whose
 * events then drive showStatus, and success and failure both end in finish, which frees the
 * button. refreshAssets shows the two test pictures at the start and again after a successful
 * update.
 */
#include "game/debug/benches/DebugAssetsScene.h"

#include "engine/graphics/Pictures.h"
#include "engine/graphics/Sprite.h"
#include "engine/io/Files.h"
#include "engine/widget/Gauge.h"
#include "game/app/ResourceManager.h"
#include "game/app/SoundManager.h"
#include "game/ui/Kit.h"

namespace dov {

bool DebugAssetsScene::init() {
    if (!DebugScreen::init()) return false;
    ResourceManager::getInstance();  // creating it makes the files of an earlier update available
    // A layer of their own lets refreshAssets remove the pictures without touching the controls.
    pictureLayer = kit::add(this, Layer::create(), {});
    addFlatBackButton();
    const Vec2 buttonAt{visibleCenter.x, visibleOrigin.y + visibleSize.height * 0.75f};
    downloadButton = addFlatButton({"ダウンロード開始", [this] { download(); }}, buttonAt);
    status = kit::text(this, "", buttonAt - Vec2{0, 50}, 34, colors::white);
    bar = kit::add(this, Gauge::create("extensions/sliderProgress.png"), buttonAt - Vec2{0, 80});
    // showStatus uses the bar unchecked, so init must stop here without one.
    if (!bar) return false;
    showStatus("", 0);

    on(ResourceManager::EVENT_PROGRESS,
       [this](float percent) { showStatus(format("%.2f%%", percent), percent); });
    on(ResourceManager::EVENT_FINISHED, [this] { finish(true); });
    on(ResourceManager::EVENT_ERRORED, [this] { finish(false); });
    refreshAssets();
    return true;
}

void DebugAssetsScene::onExit() {
    DebugScreen::onExit();
    SoundManager::playBGMHome(false);
}

void DebugAssetsScene::download() {
    // Stays disabled until finish, so a second tap can't start another update meanwhile.
    downloadButton->setEnabled(false);
    showStatus("0%", 0);
    // When the update doesn't start, finish is called here to free the button.
    if (!ResourceManager::getInstance()->updateAssets("assets_manifest/local.manifest")) finish(false);
}

void DebugAssetsScene::showStatus(const std::string& words, float percent) {
    status->setText(words);
    bar->setPercent(percent);
}

void DebugAssetsScene::finish(bool isUpToDate) {
    downloadButton->setEnabled(true);
    if (!isUpToDate) return showStatus("", 0);
    showStatus("100.0%", 100);
    refreshAssets();
}

void DebugAssetsScene::refreshAssets() {
    const auto show = [this](const std::string& file, Vec2 at) {
        // Drops the loaded picture first, so that an updated file is read anew.
        pictures::forget(file);
        if (files::exists(file)) kit::add(pictureLayer, Sprite::create(file), at);
    };
    pictureLayer->removeAllChildren();
    show("home_bg_1-hd.png", visibleCenter);
    show("dead_images/status_detail_dead_icon_1@2x.png", visibleCenter - Vec2{0, visibleSize.height / 4});
}

}  // namespace dov
