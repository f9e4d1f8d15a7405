#pragma once

#include <string>

namespace dov {

/// Small rules for texts of the game's tables.
class MyStringUtils {
  public:
    /// Tables write a line break as a backslash and an n.
    static std::string replaceBreakString(const std::string& text);
    /// Weights are kept in hundredths: 1205 is 12.05.
    static std::string toWeightString(int weight);
    /// A text that names a picture stands for that picture on buttons and in text boxes.
    static bool isPictureName(const std::string& text);
};

}  // namespace dov
