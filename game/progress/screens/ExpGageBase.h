#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class BitmapLabel;
class Gauge;

/// Base of the header's two gauges. Earned experience stays pending in the save until a gauge has counted it
/// up. If the gauge is removed before that, the next one counts it.
class ExpGageBase : public Made<ExpGageBase, Sprite> {
  public:
    /// Call this after placing the gauge, because the stars' path depends on its position. Experience that is
    /// still pending is then counted without stars.
    void setupBatchNode();

  protected:
    struct Figures {
        int have = 0;
        int need = 1;
    };

    bool init(const std::string& background, const std::string& bar);

    virtual Figures stored() const = 0;
    virtual int pending() const = 0;
    /// Moves this amount from pending to stored.
    virtual void store(int shown) = 0;

    /// Animates bar and countdown through the pending experience, after storing what an earlier run counted.
    virtual void startProgressAndLabelAnimation();
    /// Called when all is counted or the gauge is full.
    virtual void finishProgressAnimation();

    /// Shows the stored experience.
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
    int pendingExp = 0;   // the amount that was pending when this run began
    int animatedExp = 0;  // the part that this run has counted
    BitmapLabel* leftLabel = nullptr;
    Node* starBatch = nullptr;
};

}  // namespace dov
