#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

/// A row of the dia shop: a pack of dia, counted from 1, or the video. Its button only sends an event.
class DiaShopCell final : public Made<DiaShopCell, NineSlice> {
  public:
    static constexpr int videoIndex = 999;
    bool init(int index);

  private:
    void makeVideo();
    void makePack(int index);
    void addContents(int icon, int dia);
    void addNoBonus();
};

}  // namespace dov
