#pragma once

#include <string>
#include <typeinfo>

namespace dov {

/// Adds the player's state and recent events to crash reports.
class CrashlyticsUtils {
  public:
    static void setIntForKey(const std::string& key, int value);
    static void setStringForKey(const std::string& key, const std::string& value);
    /// Adds a breadcrumb: a line of recent history.
    static void setLog(const std::string& line);
    static void setUserID(const std::string& id);
    /// Adds the player's id and progress. Called once at start-up.
    static void setUserData();

    /// Adds a scene's class as a breadcrumb, as in "HomeScene*". Call it with `this` when a scene is created.
    template <class Scene>
    static void logClassName(const Scene*) {
        logType(typeid(Scene*));
    }

  private:
    static void logType(const std::type_info& type);
};

}  // namespace dov
