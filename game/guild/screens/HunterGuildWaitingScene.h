#pragma once

#include <cstdint>
#include <string>

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

class Label;
class ModalLayer;

/// Shows a pairing number and waits until a friend has entered it, it expires, or the player cancels. The
/// scene covers the friend list, and returns to it in each case.
class HunterGuildWaitingScene final : public Made<HunterGuildWaitingScene, Layer> {
  public:
    static ref<Scene> createScene();
    bool init();

  private:
    void addPicture();
    void requestNumber();
    void takeNumber(const std::string& number, int seconds);
    void hideOverlay();
    void updateLeftTime();
    void checkPairingStatusToServer();
    void didBecomeFriend(const std::string& name);
    void showCancelAlert();
    void withdrawNumber() const;
    void fail();
    /// Stops reacting to timers, answers and keys, so that the scene ends only once.
    void stop();
    void endWith(const std::string& title, const std::string& body);

    Label* numberLabel = nullptr;
    Label* timeLabel = nullptr;
    ModalLayer* overlay = nullptr;  // blocks touches until the number has arrived
    std::string pairingId;
    int64_t expiry = 0;  // as deviceClock::uptime
    bool isAskingToCancel = false;
    bool hasEnded = false;
};

}  // namespace dov
