#pragma once

#include <string>

namespace dov {

class MasterColumns;

/// One page of a talk: its text, and the figures in the three places of the stage.
struct TalkData {
    static constexpr int nobody = 9999;

    struct Chara {
        int id = nobody;
        int position = nobody;  // a place of the stage; a speaker at `nobody` gets no balloon
        int entryEffect = 0;
        int dir = 0;  // 1 looks to the right
        std::string anim;
    };

    int id = 0;
    int page = 0;
    std::string text;
    int speakerId = 0;  // the speaker's place, from 1; any other value is a voice without a name
    int se = 0;
    int shake = 0;
    Chara charas[3];

    const Chara* speaker() const {
        return speakerId >= 1 && speakerId <= 3 ? &charas[speakerId - 1] : nullptr;
    }
    void read(MasterColumns& columns);
};

/// A page at the butcher's block, with its sound words ("0" for none) and a SlaughterState as `scene`.
struct TalkDataSlaughter : TalkData {
    std::string onomatope1;
    std::string onomatope2;
    int scene = 0;

    void read(MasterColumns& columns);
};

}  // namespace dov
