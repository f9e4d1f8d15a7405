#pragma once

#include <string>

namespace dov {

class MasterColumns;

/// One page of a talk with the rare visitor. It may end in a question with two answers.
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
    int nextPage = 0;  // 0 means the following page

    bool hasSelection = false;
    Selection selections[2];
    int selectionCorrectId = 0;  // the right answer, 1 or 2

    void read(MasterColumns& columns);
};

}  // namespace dov
