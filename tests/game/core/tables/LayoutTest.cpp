/*
 * Checks that layout files give whole-number points and boxes, and that an unusable file gives
 * zeros and a logged error.
 */
#include "game/core/tables/Layout.h"

#include <gtest/gtest.h>

#include "engine/io/Files.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TemporaryFolder.h"

namespace dov {
namespace {

TEST(Layout, ReadsWholePointsAndSurvivesABrokenFile) {
    const TemporaryFolder folder;
    files::write(folder.path + "good.json",
                 R"({"popup": {"x": 50.9, "y": -2.7}, "shadow": {"x": 1, "w": 9.5}})");
    files::write(folder.path + "bad.json", R"(["popup"])");

    const Property good = layout::read(folder.path + "good.json");
    // Fractions are cut towards zero, so -2.7 becomes -2 and not -3.
    EXPECT_EQ(layout::point(good["popup"]), (Vec2{50, -2}));
    // The members "y" and "h" are absent and count as 0.
    EXPECT_EQ(layout::box(good["shadow"]), Rect(1, 0, 9, 0));

    for (const char* name : {"bad.json", "missing.json"})
        EXPECT_EQ(layout::point(layout::read(folder.path + name)["popup"]), Vec2());
    EXPECT_EQ(tests::takeErrors().size(), 2u);
}

}  // namespace
}  // namespace dov
