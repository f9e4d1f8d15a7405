#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/graphics/Sprite.h"
#include "engine/scene/Node.h"

namespace dov {

/// A picture of which only a part is shown, from one side: gauges and progress bars.
class Gauge : public Made<Gauge, Node> {
  public:
    enum class Grows { right, up };
    Gauge() { setAnchor({0.5f, 0.5f}); }
    /// False, and so no gauge, when the picture is missing.
    bool init(const std::string& file, Grows side = Grows::right);
    bool init(ref<Picture> shown, Grows side = Grows::right);
    /// Kept within 0 to 100.
    void setPercent(float percent);
    float percent() const { return shownPercent; }
    void draw(Canvas& canvas, const Affine& world, Color shown) override;
    std::string shownPicture() const override { return picture->file(); }

  private:
    ref<Picture> picture;
    Grows side = Grows::right;
    float shownPercent = 0;
};

/// Shows its children only where its stencil draws more than `threshold` of opacity; inverted, only where
/// not.
class MaskNode : public Made<MaskNode, Node> {
  public:
    bool init(ref<Node> stencil, float threshold = 0, bool inverted = false);
    /// Placed as if it were a child; it may move and scale by actions.
    Node* stencil() const { return shape; }
    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;
    void onEnter() override;
    void onExit() override;

  private:
    ref<Node> shape;
    float threshold = 0;
    bool inverted = false;
};

/// Plain shapes drawn by code.
class Drawing : public Made<Drawing, Node> {
  public:
    void dot(Vec2 center, float radius, Color color);
    void line(Vec2 from, Vec2 to, float width, Color color);
    void clear() { corners.clear(); }
    void draw(Canvas& canvas, const Affine& world, Color shown) override;

  private:
    struct Corner {
        Vec2 at;
        Color color;
    };
    std::vector<Corner> corners;  // four to a piece
};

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

/// Draws nodes into a picture, to show or to save them.
class RenderTarget : public Made<RenderTarget, Ref> {
  public:
    bool init(int width, int height);
    /// The node need not be in a scene; its position counts from the picture's lower left corner.
    void draw(Node& node);
    ref<Picture> picture() const { return result; }
    /// PNG with alpha, below the writable folder. The answer comes in a later frame: success and full path.
    void save(const std::string& file, std::function<void(bool, const std::string&)> done);

  private:
    ref<Picture> result;
    std::vector<uint8_t> pixels;
};

/// Saves what the window shows at the end of this frame, in the same way.
void captureScreen(const std::string& file, std::function<void(bool, const std::string&)> done);

}  // namespace dov
