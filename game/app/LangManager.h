#pragma once

#include <string>

namespace dov {

/// The settings of the game's language. This is the Japanese edition.
class LangManager {
  public:
    static constexpr int japanese = 9;

    static bool isWorldVer() { return false; }
    static int getCurrentLangType() { return japanese; }
    /// Downloaded files take precedence over packaged ones.
    static void setupSearchPath();

    static const char* getFontName() { return "fonts/rounded-x-mplus-1c-heavy.ttf"; }
    static const char* getFontNameForBackupId() { return "fonts/SourceHanCodeJP-Bold.subset.otf"; }
    static const char* getFontNameForEditbox();
    /// The name of the master table column that holds a text in the given language.
    static std::string getLocalizedKey(const std::string& key, int language = getCurrentLangType());
};

}  // namespace dov
