#pragma once

#include <cstdint>
#include <vector>

#include "game/progress/screens/book/NotePopupBase.h"
#include "game/services/SNSBridge.h"

namespace dov {

/// An entry of the collection book with its picture, its description and its record. One animal can be poked,
/// and dies if the player does it too often.
class NoteDetailPopup final : public Made<NoteDetailPopup, NotePopupBase> {
  public:
    bool init(const Note& shown);

  private:
    bool isFood() const { return note.noteType == NoteTypeFoods || note.noteType == NoteTypeDishes; }
    void addPicture();
    void addRecord();
    std::string shareText() const;
    void share(SNSType sns);
    void tapQorbi(Node& picture);

    std::vector<int64_t> pokes;  // the times of the latest pokes, in seconds
};

}  // namespace dov
