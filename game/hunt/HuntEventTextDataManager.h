#pragma once

#include "game/hunt/EventTextData.h"

namespace dov {

/// Walks through the pages of one talk of the rare visitor, from page 1.
class HuntEventTextDataManager {
  public:
    explicit HuntEventTextDataManager(int talk) : talkId(talk) {}

    /// Null when the talk has no such page.
    const EventTextData* getPageData(int number) const;
    const EventTextData* getCurrentPageData() const { return getPageData(page); }
    /// Stays on the last page.
    void proceedPage();
    int getPage() const { return page; }
    void setPage(int number) { page = number; }

  private:
    int talkId;
    int page = 1;
};

}  // namespace dov
