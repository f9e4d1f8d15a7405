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

/// Base of every animated character and object. It plays named sections, looped or once with something to
/// follow, stands on a soft shadow, opens a speech balloon and notices taps: a subclass overrides
/// `onTouchEnded` and acts if `isTapped`.
class SACBase : public Touchable<SACBase, CutoutAnimNode>, public CutoutAnimNodeListener {
  public:
    SACBase() { shouldGrayOut = false; }
    bool init(const std::string& animation);
    /// Loads the animation and its layout file (see loadJson), and starts the idle section.
    bool init(const std::string& animation, const std::string& places);
    /// Loads the figure's layout: its shadow for each section, where its balloon opens, and others that
    /// subclasses ask for.
    void loadJson(const std::string& path);

    void playSection(const std::string& section, bool loop);
    /// The call follows at the section's end. When another section plays before that, it is dropped.
    template <std::invocable Call>
    void playSection(const std::string& section, Call ended) {
        playOnce(section, std::move(ended));
    }
    const std::string& getCurrentLabel() const { return currentLabel; }
    void setCurrentLabel(const std::string& section) { currentLabel = section; }

    /// Figures are drawn looking to the left; flipped they look to the right, with shadow and places.
    virtual void setFlippedX(bool flipped);

    void showTextBalloon();
    /// The call follows when the balloon has gone, at once when there is none.
    void hideTextBalloon(std::function<void()> hidden = {});
    Vec2 getBalloonPosition(const std::string& name) const;

    void update(float seconds) override;
    void OnAnimSectionEnd(int id, const std::string& section) override;

  protected:
    /// Empty while the figure has no shadow. Each section brings a new one.
    weak<Drawing> shadowNode;

  private:
    /// What follows at the end of a section.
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
