/*
 * Copies one table row into a page of a talk; answers 1 and 2 go to `selections[0]` and
 * `selections[1]`, so an answer's number is its index plus one.
 */
#include "game/hunt/EventTextData.h"

#include "game/core/tables/MasterTable.h"

namespace dov {

void EventTextData::read(MasterColumns& columns) {
    columns("id", id)("page", page)("text", text)("speaker_name", speakerName);
    columns("is_end", isEnd)("next_page", nextPage);
    columns("has_selection", hasSelection)("selection_correct_id", selectionCorrectId);
    columns("selection_1_text", selections[0].text)("selection_1_next_page", selections[0].nextPage);
    columns("selection_2_text", selections[1].text)("selection_2_next_page", selections[1].nextPage);
}

}  // namespace dov
