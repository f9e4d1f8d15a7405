/*
 * Declares the entry points for analytics; callers pass plain strings and nothing is stored on
 * this side.
 */
#pragma once

#include <string>

namespace dov {

/// Analytics: what players do, as category, action, label and value.
class GATracker {
  public:
    // These strings are sent as they stand, so a changed value is counted as a new category, apart
    // from the events already collected under the old one.
    struct Category {
        static constexpr const char* snsPost = "sns_post";
        static constexpr const char* huntMap = "hunt_map";
        static constexpr const char* coinConsume = "coin_consume";
        static constexpr const char* diaConsume = "dia_consume";
        static constexpr const char* ticketConsume = "ticket_consume";
        static constexpr const char* cheat = "cheat";
        static constexpr const char* rewardVideo = "reward_video";
        static constexpr const char* hunterTest = "hunter_test";
        static constexpr const char* huntMinigame = "hunt_minigame";
        static constexpr const char* clearTutorial = "clear_tutorial";
        static constexpr const char* backup = "backup";
        static constexpr const char* redcowConsume = "redcow_consume";
        static constexpr const char* missionEx = "mission_ex";
        static constexpr const char* collaboration = "collaboration";
        static constexpr const char* banner = "banner";
    };

    static void trackScreen(const std::string& screen);
    // For example, a tap on the offer wall banner in the menu sends "banner", "menu_bottom",
    // "tapjoy" and 1.
    static void trackEvent(const std::string& category, const std::string& action, const std::string& label,
                           int value);
};

}  // namespace dov
