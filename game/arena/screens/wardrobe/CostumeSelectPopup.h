#pragma once

#include <vector>

#include "game/core/CostumeManager.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class ListView;

/// The costumes that the player owns for the chef or for the dog. The choice is only stored as the next
/// costume; CostumeChangeScene puts it on.
class CostumeSelectPopup final : public Made<CostumeSelectPopup, PopupBaseLayer> {
  public:
    bool init(CostumeManager::CostumeType wearer);

  private:
    void ask(const Costume& costume);
    void changeCostume(const Costume& costume);

    std::vector<Costume*> costumes;
    ListView* list = nullptr;
};

}  // namespace dov
