#pragma once

#include <concepts>
#include <functional>
#include <string>
#include <vector>

#include "engine/io/PropertyList.h"
#include "game/ui/TouchableSprite.h"
#include "game/ui/characters/CutoutAnimNode.h"
#include "game/ui/characters/StoryTextBalloon.h"

namespace dov {

class Drawing;

/// Base of the animated characters and objects. It plays named sections, looped or once with a callback, can
/// have a soft shadow and a speech balloon, and handles taps: override `onTouchEnded` and act if `isTapped`.
class SACBase : public Touchable<SACBase, CutoutAnimNode>, public CutoutAnimNodeListener {
  public:
    SACBase() { shouldGrayOut = false; }
    bool init(const std::string& animation);
    /// Loads the animation and its layout file (see loadJson), and starts the idle section.
    bool init(const std::string& animation, const std::string& places);
    /// Loads the figure's layout file: the shadow of each section, the position of the balloon, and others
    /// that subclasses use.
    void loadJson(const std::string& path);

    void playSection(const std::string& section, bool loop);
    /// The callback runs at the section's end. It is dropped if another section ends first.
    template <std::invocable Call>
    void playSection(const std::string& section, Call ended) {
        playOnce(section, std::move(ended));
    }
    const std::string& getCurrentLabel() const { return currentLabel; }
    void setCurrentLabel(const std::string& section) { currentLabel = section; }

    /// Figures are drawn looking to the left. Flipping also mirrors the shadow and the layout's positions.
    virtual void setFlippedX(bool flipped);

    void showTextBalloon();
    /// The callback runs when the balloon is gone, at once if there is none.
    void hideTextBalloon(std::function<void()> hidden = {});
    Vec2 getBalloonPosition(const std::string& name) const;

    void update(float seconds) override;
    void OnAnimSectionEnd(int id, const std::string& section) override;

  protected:
    /// Null while the figure has no shadow. Each section creates a new one.
    weak<Drawing> shadowNode;

  private:
    struct Pending {
        std::string section;
        std::function<void()> call;
    };
    void start(const std::string& section, bool loop);
    void playOnce(const std::string& section, std::function<void()> ended);
    void putShadow(const std::string& section);
    float mirrored(float x) const { return isFlippedX() ? size().width - x : x; }

    std::string currentLabel;
    bool isMissing = false;
    std::vector<Pending> pending;  // oldest first
    Property settings;
    weak<StoryTextBalloon> textBalloon;
};

}  // namespace dov
