/*
 * Maps the columns of a talk table to the fields of a page, with the five columns of a figure
 * repeated for each of three places.
 */
#include "game/ui/talk/TalkData.h"

#include "engine/base/Format.h"
#include "game/core/tables/MasterTable.h"

namespace dov {

void TalkData::read(MasterColumns& columns) {
    columns("id", id)("page", page)("text", text)("speaker_id", speakerId)("se", se)("shake", shake);
    for (int place = 1; place <= 3; ++place) {
        // For place 2, `dir` becomes "chara_2_dir".
        const auto column = [&](const char* name) { return format("chara_%d_%s", place, name); };
        Chara& chara = charas[place - 1];
        // The temporary names live until the end of the whole chain of calls, so each pointer is
        // valid during its call.
        columns(column("id").c_str(), chara.id)(column("position").c_str(), chara.position)(
            column("entry_effect").c_str(), chara.entryEffect)(column("dir").c_str(), chara.dir)(
            column("anim").c_str(), chara.anim);
    }
}

void TalkDataSlaughter::read(MasterColumns& columns) {
    TalkData::read(columns);
    columns("onomatope_1", onomatope1)("onomatope_2", onomatope2)("scene", scene);
}

}  // namespace dov
