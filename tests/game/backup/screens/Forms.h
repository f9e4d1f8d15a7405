#pragma once

#include <gtest/gtest.h>

#include "desktop/automation/Robot.h"

/// The positions of the fields in the backup's forms.
namespace dov::forms {

inline constexpr Vec2 password{426, 561}, repeatedPassword{426, 413};
inline constexpr Vec2 restoreId{426, 660}, restorePassword{426, 522};
inline constexpr Vec2 resetId{426, 499}, resetPassword{426, 605}, repeatedResetPassword{426, 457};

inline void fill(Vec2 field, const std::string& text) {
    robot::tap(field);
    EXPECT_TRUE(robot::type(text)) << "no field takes " << text;
}

}  // namespace dov::forms
