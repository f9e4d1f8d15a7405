#pragma once

#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/io/PropertyList.h"
#include "game/ui/characters/CharaDataManager.h"
#include "game/ui/talk/TalkData.h"

namespace dov {

/// One talk: its pages in their order, the page that is shown, and the places of its stage.
class TalkManager {
  public:
    void init(const std::string& scriptFile, const std::string& positionFile, int talk);
    /// Reads the pages again as TalkDataSlaughter, which `getCurrentPageData` then returns.
    void loadAsSlaughterData();

    /// Null for a talk that is not in the script.
    const TalkData* getCurrentPageData() const;
    void proceedPage();
    bool isEnd() const { return cursor + 1 >= pages.size(); }

    /// The name is empty when the speaker is none of the page's figures.
    CharaDataManager::CharaData getCurrentTalkingChara() const;
    /// Where a figure's feet are on the background.
    Vec2 getCharaPosition(int position) const;

  private:
    template <class Page>
    void load();

    std::string script;
    int talkId = 0;
    std::vector<const TalkData*> pages;
    size_t cursor = 0;
    Property positions;
};

}  // namespace dov
