#pragma once

#include <string>
#include <typeinfo>

namespace dov {

/// What a crash report tells about the player and the way to the crash.
class CrashlyticsUtils {
  public:
    static void setIntForKey(const std::string& key, int value);
    static void setStringForKey(const std::string& key, const std::string& value);
    /// One breadcrumb.
    static void setLog(const std::string& line);
    static void setUserID(const std::string& id);
    /// Who plays and how far they are, once at the start.
    static void setUserData();

    /// Every scene leaves its class as a breadcrumb: its constructor calls this with `this`.
    template <class Scene>
    static void logClassName(const Scene*) {
        logType(typeid(Scene*));
    }

  private:
    static void logType(const std::type_info& type);
};

}  // namespace dov
