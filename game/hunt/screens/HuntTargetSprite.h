#pragma once

#include "engine/base/Format.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The animal that appears in a hunt. HuntStaging adds its shadow, which depends on the ground.
class HuntTargetSprite final : public Made<HuntTargetSprite, SACBase> {
  public:
    bool init(int targetId, bool isKingSize) {
        const char* const file =
            isKingSize ? "animation/sac/hunttarget_king_%d.sam" : "animation/sac/hunttarget_%d.sam";
        if (!SACBase::init(format(file, targetId))) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
