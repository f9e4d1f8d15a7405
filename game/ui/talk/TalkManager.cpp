/*
 * Picks one talk's pages out of a script table and steps through them. `init` must come first: it
 * sets the script and the talk id that `load` uses, and `loadAsSlaughterData` can then load the
 * same talk again with another row type. The current page and its speaker follow from `pages` and
 * `cursor`.
 */
#include "game/ui/talk/TalkManager.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "game/core/tables/Layout.h"
#include "game/core/tables/MasterTable.h"

namespace dov {
namespace {

constexpr std::pair<int, const char*> places[] = {{10, "left"},  {11, "left_pair_1"},  {12, "left_pair_2"},
                                                  {20, "right"}, {21, "right_pair_1"}, {22, "right_pair_2"}};

}  // namespace

template <class Page>
void TalkManager::load() {
    pages.clear();
    for (const Page& page : masterTable<Page>(script)) {
        // Only the address is kept, so the table's rows must stay in place as long as this talk is
        // used.
        if (page.id == talkId) pages.push_back(&page);
    }
    // Rows with the same page number keep their order in the table.
    std::ranges::stable_sort(pages, {}, &TalkData::page);
    if (pages.empty()) log::error(format("%s has no talk %d", script, talkId));
}

void TalkManager::init(const std::string& scriptFile, const std::string& positionFile, int talk) {
    script = scriptFile;
    talkId = talk;
    cursor = 0;
    positions = layout::read(positionFile);
    load<TalkData>();
}

void TalkManager::loadAsSlaughterData() { load<TalkDataSlaughter>(); }

const TalkData* TalkManager::getCurrentPageData() const {
    return cursor < pages.size() ? pages[cursor] : nullptr;
}

void TalkManager::proceedPage() {
    // The cursor stops on the last page, so going on never makes the current page null.
    if (!isEnd()) ++cursor;
}

CharaDataManager::CharaData TalkManager::getCurrentTalkingChara() const {
    const TalkData* const page = getCurrentPageData();
    const TalkData::Chara* const speaker = page ? page->speaker() : nullptr;
    if (!speaker || speaker->id == TalkData::nobody) return {TalkData::nobody, ""};
    return CharaDataManager::getInstance()->getCharaData(speaker->id);
}

Vec2 TalkManager::getCharaPosition(int position) const {
    for (const auto& [code, name] : places) {
        if (code == position) return layout::point(positions[name]);
    }
    return {};
}

}  // namespace dov
