#pragma once

#include <string>

#include "engine/base/Instance.h"

namespace dov {

class MasterColumns;

/// The names of the characters who speak in text boxes.
class CharaDataManager : public Instance<CharaDataManager> {
  public:
    struct CharaData {
        int id = 0;
        std::string name;
        void read(MasterColumns& columns);
    };

    /// The name is empty for an unknown id.
    CharaData getCharaData(int id) const;
    CharaData getDogData() const { return getCharaData(1002); }
    CharaData getVidazoData() const { return getCharaData(1003); }
    CharaData getVegeCharaData() const { return getCharaData(5); }
};

}  // namespace dov
