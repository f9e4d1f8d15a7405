#pragma once

#include <string>

namespace dov {

class MasterColumns;

/// One page of the rare visitor's talk. It may end in a question with two answers.
struct EventTextData {
    struct Selection {
        std::string text;
        int nextPage = 0;
    };

    int id = 0;  // the talk's id
    int page = 0;
    std::string text;
    std::string speakerName;
    bool isEnd = false;
    int nextPage = 0;  // 0 is the page after this one

    bool hasSelection = false;
    Selection selections[2];
    int selectionCorrectId = 0;  // counted from 1

    void read(MasterColumns& columns);
};

}  // namespace dov
