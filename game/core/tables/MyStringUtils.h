#pragma once

#include <string>

namespace dov {

class MyStringUtils {
  public:
    /// Tables write a line break as a backslash and an n.
    static std::string replaceBreakString(const std::string& text);
    /// Weights are kept in hundredths: 1205 is 12.05.
    static std::string toWeightString(int weight);
    /// Whether the text is the name of a picture. Alert buttons then show the picture instead.
    static bool isPictureName(const std::string& text);
};

}  // namespace dov
