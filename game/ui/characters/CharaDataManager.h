#pragma once

#include <string>

#include "engine/base/Instance.h"

namespace dov {

class MasterColumns;

/// Who talks in the stories: the names over their lines.
class CharaDataManager : public Instance<CharaDataManager> {
  public:
    struct CharaData {
        int id = 0;
        std::string name;
        void read(MasterColumns& columns);
    };

    /// Without a name for an unknown id.
    CharaData getCharaData(int id) const;
    CharaData getDogData() const { return getCharaData(1002); }
    CharaData getVidazoData() const { return getCharaData(1003); }
    CharaData getVegeCharaData() const { return getCharaData(5); }
};

}  // namespace dov
