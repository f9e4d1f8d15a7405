#pragma once

#include <string>

#include "engine/scene/Node.h"

namespace dov {

/// A particle effect, described by a property-list file. It removes itself from its parent when it has ended.
///
/// The file holds one map. All keys but `picture` may be missing; numbers are design points, seconds and
/// degrees (0 is right, 90 is up).
///     picture               the file of each particle's picture
///     duration              how long particles are emitted; by default for ever
///     rate                  particles emitted per second
///     width, height         of the area around the node where particles start
///     life, lifeSpread      lifetime; a spread varies its value by up to that much, up or down
///     angle, angleSpread    direction of flight
///     speed, speedSpread    points per second
///     gravity               pulls upwards when positive
///     size, sizeSpread      width at the start
///     endSize               width at the end (by default as at the start)
///     spin                  rotation per second, up to that much in either direction
///     color, endColor       "#RRGGBBAA", at the start and at the end
///     glow                  additive blending
///     trail                 particles stay in place when the node moves
class Particles : public Made<Particles, Node> {
  public:
    Particles();
    bool init(const std::string& file);
    int count() const;
    void onEnter() override;
    void update(float seconds) override;
    void draw(Canvas& canvas, const Affine& world, Color shown) override;

  protected:
    ~Particles() override;

  private:
    struct Cloud;
    ref<Cloud> cloud;
};

}  // namespace dov
