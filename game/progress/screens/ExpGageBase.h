#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class BitmapLabel;
class Gauge;

/// What the header's two gauges share. Experience that was earned waits in the save until the player has seen
/// it: stars fly into the gauge, its bar and its countdown run, and what they have counted is moved from the
/// waiting to the stored. When a gauge goes before that, the next one shows the rest.
class ExpGageBase : public Made<ExpGageBase, Sprite> {
  public:
    /// Call it when the gauge has its place, from where the stars reckon their way. What waits from earlier
    /// is shown without stars; so is a full gauge, whose next rank may not have been paid.
    void setupBatchNode();

  protected:
    struct Figures {
        int have = 0;
        int need = 1;
    };

    bool init(const std::string& background, const std::string& bar);

    virtual Figures stored() const = 0;
    virtual int waiting() const = 0;
    /// Moves that much from the waiting to the stored.
    virtual void store(int shown) = 0;

    /// Runs bar and countdown through what waits now. What an earlier run had counted is stored first.
    virtual void startProgressAndLabelAnimation();
    /// All is counted, or the gauge is full.
    virtual void finishProgressAnimation();

    /// Shows what is stored.
    void refresh();
    bool isFull() const { return figures.have >= figures.need; }

    Gauge* progressBar = nullptr;

  private:
    void refreshExpLabel();
    void updateLeftExpLabel(int left);
    void animateExpStars(int num);
    void countOn(int step);
    void commit();

    Figures figures;
    int pendingExp = 0;   // what this run is to count
    int animatedExp = 0;  // what it has counted
    BitmapLabel* leftLabel = nullptr;
    Node* starBatch = nullptr;
};

}  // namespace dov
