#pragma once

#include <string>

#include "engine/base/Instance.h"

namespace dov {

struct Property;

/// The crossover campaign: whether it runs now, its news popup and its link. The operators announce it in a
/// small file that is downloaded at every start.
class CollaborationManager : public Instance<CollaborationManager> {
  public:
    void checkAndUpdateData();
    bool isCollaboTerm() const;

    // The news popup, which the player can put off for three days.
    bool shouldShowCollaboPopup() const;
    bool isDismissForAWhile() const;
    void dismissForAWhile();
    void resetDismissTime();
    /// The banner's full path, empty when there is none.
    std::string getImagePath() const;
    std::string getLinkURL() const;

    /// Whether the talk that introduces the campaign is still to come.
    bool needShowCollaboEvent() const;
    void didShowCollaboEvent();
    /// Leaves the running scene for the campaign's exams, or for the talk that must come before them.
    void moveCollaboCookingScene();

  private:
    void loadData(const Property& manifest);
};

}  // namespace dov
