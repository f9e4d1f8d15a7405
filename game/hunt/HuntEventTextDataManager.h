#pragma once

#include "game/hunt/EventTextData.h"

namespace dov {

/// Goes through the pages of a talk with the rare visitor, starting at page 1.
class HuntEventTextDataManager {
  public:
    explicit HuntEventTextDataManager(int talk) : talkId(talk) {}

    /// Null when the talk has no such page.
    const EventTextData* getPageData(int number) const;
    const EventTextData* getCurrentPageData() const { return getPageData(page); }
    /// Goes to the next page, or stays on the last one.
    void proceedPage();
    int getPage() const { return page; }
    void setPage(int number) { page = number; }

  private:
    int talkId;
    int page = 1;
};

}  // namespace dov
