/*
 * Explains why the save can't be opened or written. The scene itself shows a plain background and
 * one alert whose button ends the app. failedWriteTexts builds the matching message for an alert
 * during play, and both share the title and the reason from reasonFor.
 */
#include "game/app/startup/SaveTroubleScene.h"

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/LocalizedString.h"

namespace dov {
namespace {

constexpr Color cream{253, 243, 221};

std::string title() { return LocalizedString("save_trouble_title", "セーブデータのエラー"); }

std::string reasonFor(SaveTrouble trouble) {
    switch (trouble) {
        case SaveTrouble::inUse:
            return LocalizedString("save_trouble_in_use",
                                   "アプリがもうひとつ起動しています。\nそちらを終了してください。");
        case SaveTrouble::noRight:
            return LocalizedString("save_trouble_no_right", "保存先へのアクセスが\n許可されていません。");
        case SaveTrouble::noRoom:
            return LocalizedString("save_trouble_no_room",
                                   "端末の空き容量が足りません。\n空き容量をご確認ください。");
        case SaveTrouble::other:
            // Leaves the switch for the general text below, which also serves any value without a
            // case.
            break;
    }
    return LocalizedString("save_trouble_other", "読み書きの途中で\nエラーが起きました。");
}

}  // namespace

bool SaveTroubleScene::init(SaveTrouble trouble) {
    if (!Layer::init()) return false;
    addChild(ColorLayer::create(cream), -1);
    const AlertView::Texts texts{
        title(),
        LocalizedString("save_trouble_start_body", "セーブデータを開けませんでした。\n") + reasonFor(trouble),
        LocalizedString("save_trouble_end", "終了する")};
    // init runs before the director gets this scene, so the alert waits for the first timer tick.
    // The texts are copied, because the local ones are gone by then.
    timers().once("alert", 0, [this, texts] {
        AlertView::showAlert(AlertView::messageBoxTag, texts, [](int) { director().end(); }, this);
    });
    return true;
}

AlertView::Texts SaveTroubleScene::failedWriteTexts(SaveTrouble trouble) {
    return {title(),
            LocalizedString("save_trouble_write_body", "セーブできませんでした。\n") + reasonFor(trouble)};
}

}  // namespace dov
