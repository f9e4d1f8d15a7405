#pragma once

#include "game/services/SNSManager.h"
#include "game/ui/GetPopupBase.h"

namespace dov {

class PagedGrid;

/// Celebrates a rank that has been reached and paid already: what the dog says to it, what is new in the
/// shop, and its reward. It opens in front of whatever the player is doing, and holds the music meanwhile.
class RankupPopup final : public Made<RankupPopup, GetPopupBase> {
  public:
    bool init(int newRank);

    /// The callback runs as soon as it begins to close, so that the gauge goes on behind the fading card.
    void showWithAnimation(std::function<void()> closed) override;
    void close() override;

  private:
    /// Returns whether the rank has anything for the strip.
    bool addNewGoods();
    void addRewards(bool isBelowGoods);
    void share(SNSType type) const;
    void showTooltip(int iconTag);
    void hideTooltip();

    int rank = 0;
    std::function<void()> whenClosing;
    PagedGrid* pageView = nullptr;
    weak<Node> tooltip;
};

}  // namespace dov
