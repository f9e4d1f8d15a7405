#pragma once

#include "game/services/SNSManager.h"
#include "game/ui/GetPopupBase.h"

namespace dov {

class PagedGrid;

/// Celebrates a new rank that is already stored: the dog's comment, the shop's new goods and the reward. It
/// opens in front of the running scene and pauses the music.
class RankupPopup final : public Made<RankupPopup, GetPopupBase> {
  public:
    bool init(int newRank);

    /// The callback runs as soon as the popup begins to close, so that the gauge continues behind the fading
    /// card.
    void showWithAnimation(std::function<void()> closed) override;
    void close() override;

  private:
    /// Returns false if the rank adds no goods.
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
