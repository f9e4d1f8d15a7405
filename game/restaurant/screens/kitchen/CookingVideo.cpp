/*
 * Asks whether to finish a stove's dish at once, plays the video on a yes and then completes what
 * that stove is cooking. One video runs at a time, so a single watchedFor is enough. The stove
 * must outlive both the question and the video.
 */
#include "game/restaurant/screens/kitchen/CookingVideo.h"

#include "game/app/LocalizedString.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/Stove.h"
#include "game/ui/AlertView.h"

namespace dov {

void CookingVideo::offerFor(Stove& stove) {
    const AlertView::Texts texts{
        LocalizedString("stove_sprite_shortcut_video_title", "料理を今すぐ完成！"),
        LocalizedString("stove_sprite_shortcut_video_body", "動画をみて\n料理をいますぐ完成させる？"),
        LocalizedString("stove_sprite_shortcut_video_cancel", "キャンセル"),
        LocalizedString("stove_sprite_shortcut_video_ok", "見る")};
    AlertView::showAlert(1, texts, [this, &stove](int answer) {
        if (answer == AlertView::second) return watch(stove);
        video.decline();
    });
    video.announce();
}

void CookingVideo::watch(Stove& stove) {
    if (video.isWatching()) return;  // the running video belongs to the stove where it was started
    watchedFor = &stove;
    video.watch();
}

void CookingVideo::finishDish() {
    const ref<Cooking> dish = watchedFor->getCooking();
    // The dish is looked up only after the video, so a stove that is empty by then sends nothing.
    if (dish && dish->quickComplete()) events::completeCooking.send(watchedFor);
}

}  // namespace dov
