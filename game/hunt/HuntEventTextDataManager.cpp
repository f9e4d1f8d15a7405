/*
 * Finds the pages of one talk by searching the table for the talk's id and page number, and moves
 * the current page along.
 */
#include "game/hunt/HuntEventTextDataManager.h"

#include "game/core/tables/MasterTable.h"

namespace dov {

const EventTextData* HuntEventTextDataManager::getPageData(int number) const {
    for (const EventTextData& row : masterTable<EventTextData>("rare_hunt_event_text_data.json")) {
        if (row.id == talkId && row.page == number) return &row;
    }
    return nullptr;
}

void HuntEventTextDataManager::proceedPage() {
    const EventTextData* const current = getCurrentPageData();
    // On page 3, a `nextPage` of 0 leads to page 4 and one of 7 to page 7. An end page or a
    // missing page leaves the number unchanged.
    if (current && !current->isEnd) page = current->nextPage != 0 ? current->nextPage : page + 1;
}

}  // namespace dov
