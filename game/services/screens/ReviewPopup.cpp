/*
 * Runs a chain of two alerts: the first asks whether the player enjoys the game, and a yes leads
 * to the second, which asks for a review. Agreeing there opens the store, while a no at either
 * step ends in the same apology. The caller's callback travels along the chain and is called at
 * the step where it ends.
 */
#include "game/services/screens/ReviewPopup.h"

#include "engine/app/Application.h"
#include "game/app/LocalizedString.h"
#include "game/core/Hosts.h"
#include "game/ui/AlertView.h"

namespace dov {
namespace {

constexpr int questionTag = 1;
constexpr int requestTag = 2;

void apologize() {
    AlertView::showMessageBox(
        LocalizedString("review_popup_title3", "てんちょーの反省"),
        LocalizedString("review_popup_body3",
                        "シェフ君、なかなか正直に言うところ\nがあるわん。もっと良いレストランに\n"
                        "なるよう、てんちょーもがんばるわん！"));
}

void openStore() {
    // Adds the parameter with the separator that the address needs: one ending in "?id=x" gets
    // "&hl=ja", one without a question mark gets "?hl=ja".
    openUrl(hosts::store + (hosts::store.find('?') == std::string::npos ? "?" : "&") + "hl=ja");
}

void askForReview(std::function<void()> done) {
    const AlertView::Texts request{
        LocalizedString("review_popup_title2", "ワンダフルわん！"),
        LocalizedString("review_popup_body2",
                        "それはよかったわん！\nてんちょーもうれしいわん。\nシェフ君、よかったらレビュー欄に\n"
                        "てんちょーの好きなところを書くわん！"),
        LocalizedString("review_popup_cancel2", "やめとく"),
        LocalizedString("review_popup_ok2", "おっけー！")};
    AlertView::showAlert(requestTag, request, [done = std::move(done)](int index) {
        // Runs before the store or the apology opens, so what the caller does comes first. An
        // empty callback is allowed.
        if (done) done();
        if (index == AlertView::second) {
            openStore();
        } else {
            apologize();
        }
    });
}

}  // namespace

void ReviewPopup::showReviewPopup(std::function<void()> done) {
    const AlertView::Texts question{
        LocalizedString("review_popup_title1", "楽しくやってるわん？"),
        LocalizedString("review_popup_body1", "もうレストランにはなれたわん？\n毎日楽しくやってるわん？"),
        LocalizedString("review_popup_cancel1", "いいえ"), LocalizedString("review_popup_ok1", "楽しい！")};
    AlertView::showAlert(questionTag, question, [done = std::move(done)](int index) {
        // A yes hands the callback on without calling it, as the chain isn't over yet; calling it
        // here too would run it twice.
        if (index == AlertView::second) return askForReview(done);
        if (done) done();
        apologize();
    });
}

}  // namespace dov
