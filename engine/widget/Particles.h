#pragma once

#include <string>

#include "engine/scene/Node.h"

namespace dov {

/// A cloud of small pictures described by a property-list file. One that ends by itself leaves its parent
/// then.
///
/// The file holds one map. All keys but `picture` may be missing; numbers are design points, seconds and
/// degrees (0 is right, 90 is up).
///     picture               the file of each particle's picture
///     duration              how long new ones come; without it they come until `stopEmitting`
///     rate                  new ones a second
///     width, height         of the box around the node in which they are born
///     life, lifeSpread      how long one lasts; a spread adds up to that much, either way
///     angle, angleSpread    where it flies
///     speed, speedSpread    how fast
///     gravity               pulls upwards when positive
///     size, sizeSpread      its width at birth
///     endSize               its width when it goes (else as at birth)
///     spin                  turns up to that far in a second, either way
///     color, endColor       "#RRGGBBAA", from birth to end
///     glow                  brightens what is behind it
///     trail                 particles stay where they are when the node moves on
class Particles : public Made<Particles, Node> {
  public:
    Particles();
    bool init(const std::string& file);
    void stopEmitting();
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
