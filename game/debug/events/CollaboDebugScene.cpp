/*
 * Offers rows that open the campaign's talk, reset the popup's dismissal, shorten the exam and
 * hand out the tickets. Most rows pair an action with a message; the ticket status row instead
 * builds its own cell, with ticketStatus reading the stored state.
 */
#include "game/debug/events/CollaboDebugScene.h"

#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/core/UserDataExtra.h"
#include "game/event/CollaborationManager.h"
#include "game/ui/Routes.h"

namespace dov {

bool CollaboDebugScene::init() {
    // Managers are fetched inside the lambdas, so each is looked up when its row is tapped.
    const DebugRows list{
        {"会話イベントへ", debug::leadsTo(routes::crossoverStory)},
        {"コラボポップアップの非表示解除", [] { CollaborationManager::getInstance()->resetDismissTime(); },
         "コラボポップアップの非表示を解除しました"},
        {"残り時間あと10秒に", [] { CollaborationCookingArenaManager::getInstance()->changeLeftTime(10); },
         "残り時間をあと10秒にしました"},
        {.cell = [this] { return ticketStatus(); }},
        {"引き換えチケット1を獲得", [] { UserDataExtra::create()->acquireCollaboRewardTicket1(); },
         "引き換えチケット1を獲得しました"},
        {"引き換えチケット2を獲得", [] { UserDataExtra::create()->acquireCollaboRewardTicket2(); },
         "引き換えチケット2を獲得しました"},
    };
    return DebugListScene::init(list, upperIndexed);
}

/// Draws the row's label itself, so that it ends where the status begins; a normal label would overlap it.
ref<Node> CollaboDebugScene::ticketStatus() const {
    // Created afresh for each cell, so a rebuilt cell shows the tickets held at that moment.
    const ref<UserDataExtra> extra = UserDataExtra::create();
    const auto word = [](bool isHeld) { return isHeld ? "所持" : "無し"; };
    const std::string words = format("チケット1:%s\nチケット2:%s", word(extra->hasCollaboRewardTicket1()),
                                     word(extra->hasCollaboRewardTicket2()));
    ref<Node> cell = Node::create();
    // The status is placed first because the label's place depends on its width. If the status
    // begins at x = 420, the label ends at 410 and may be 360 wide, which keeps it from passing x
    // = 50 on the left.
    const float labelEnd =
        debug::text(*cell, words, {visibleSize.width / 2 + 200, DebugCell::middle})->bounds().x - 10;
    debug::text(*cell, "引き換えチケットのステータス", {labelEnd, DebugCell::middle},
                {.anchor = debug::fromRight, .maxWidth = labelEnd - 50});
    return cell;
}

}  // namespace dov
