#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/scene/Node.h"
#include "game/ui/characters/CutoutAnimHandler.h"

namespace dov {

/// Receives the events of a cut-out animation. A callback may destroy the node that sent it.
class CutoutAnimNodeListener {
  public:
    /// Called after each pass of a looped section. A section that is played once repeats the call for every
    /// further frame of the animation, until another section starts.
    virtual void OnAnimSectionEnd(int id, const std::string& section) = 0;
    virtual void OnTimeEvent(int /*id*/, const std::string& /*section*/, int /*event*/) {}

  protected:
    ~CutoutAnimNodeListener() = default;
};

/// Plays one animation file, as large as its stage. It is invisible until the first section plays.
class CutoutAnimNode : public Made<CutoutAnimNode, Node> {
  public:
    CutoutAnimNode() { setAnchor({0.5f, 0.5f}); }
    /// False, with a message to the player, when the file can't be played.
    bool init(const std::string& path, int id, CutoutAnimNodeListener* listener);

    /// False when the animation has no such section; nothing is shown then. An empty name changes nothing.
    bool PlaySection(const std::string& section, bool loop);
    bool HasSection(const std::string& section) const { return handler.HasSection(section); }
    const std::string& GetCurSectionName() const { return handler.GetCurSectionName(); }
    int GetCurFrame() const { return handler.frame(); }
    int GetId() const { return nodeId; }

    void Pause() { state = State::paused; }
    void Resume() { state = State::playing; }
    bool IsPause() const { return state == State::paused; }
    bool IsPlaying() const { return state == State::playing; }
    void setSpeedFactor(float factor) { speedFactor = factor; }

    void setFlipX(bool flipped) { flipX = flipped; }
    void setFlipY(bool flipped) { flipY = flipped; }
    bool isFlippedX() const { return flipX; }
    /// When enabled, the node's own colour takes the place of the colours in the file.
    bool getColorChangeEnabled() const { return colorChange; }
    void setColorChangeEnabled(bool on) { colorChange = on; }
    /// Replaces the picture whose file name ends with `name`, on this node only.
    void replaceSprite(const std::string& name, const std::string& newPath);
    void resumeSprite(const std::string& name);

    /// Sends the event when that part of the section (0 to 1) is over, starting with its next run.
    void registerTimeEvent(const std::string& section, float time, int event);
    void removeTimeEvent(const std::string& section, int event);

    void update(float seconds) override;
    void draw(Canvas& canvas, const Affine& world, Color shown) override;
    std::string shownPicture() const override;

  private:
    enum class State { loaded, playing, paused };
    struct TimeEventInfo {
        std::string section;
        float time;
        int id;
    };
    int imageNamed(const std::string& name) const;
    void reportTimeEvents();

    int nodeId = -1;
    CutoutAnimNodeListener* listener = nullptr;
    CutoutAnimHandler handler;
    State state = State::loaded;
    bool looped = false;
    bool flipX = false;
    bool flipY = false;
    bool colorChange = false;
    float speedFactor = 1;
    std::map<int, ref<CutoutAnimSprite>> replaced;  // new pictures by image index
    std::vector<TimeEventInfo> timeEvents;
    std::vector<TimeEventInfo> pendingTimeEvents;  // events still to send
};

}  // namespace dov
