/*
 * Runs two command-line checks on small throwaway projects and compares their exit status with the
 * verdict listed for each case. A case writes its files to a temporary folder, starts the script
 * through the shell and takes status zero as acceptance. The scripts are named by a relative path,
 * so the tests have to start in the folder that holds tools.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

#include "tests/support/TemporaryFolder.h"

namespace dov {
namespace {

/// Whether the check accepts a project whose only source file includes this header.
bool accepts(const std::string& source, const std::string& header) {
    const TemporaryFolder project;
    const std::filesystem::path root = project.path;
    // The source's folder must exist before the stream opens, because std::ofstream creates files
    // but not folders. The included header itself is never written.
    for (const auto& folder : {root / "engine", root / "game", (root / source).parent_path()})
        std::filesystem::create_directories(folder);
    std::ofstream(root / source) << "#include \"" << header << "\"\n";
    // The stream above is a temporary that closes at the end of its statement, so the file is
    // complete when the script starts. A command that cannot start also gives a nonzero status, so
    // the cases that expect acceptance show that the script ran.
    return std::system(("tools/check-layers " + project.path + " 2> /dev/null").c_str()) == 0;
}

TEST(Layers, AFileMayOnlyIncludeItsOwnAndLowerLayers) {
    const struct {
        const char *source, *header;
        bool allowed;
    } cases[] = {
        {"engine/scene/Node.cpp", "game/core/tables/Layout.h", false},
        {"game/core/save/SQLiteBase.cpp", "game/core/tables/ResourceUtils.h", true},
        {"game/core/save/SQLiteBase.cpp", "game/core/UserData.h", false},
        {"game/hunt/MapManager.cpp", "game/shop/ShopManager.h", true},
        {"game/hunt/MapManager.cpp", "engine/scene/Timers.h", true},
        {"game/hunt/MapManager.cpp", "engine/graphics/Sprite.h", false},
        {"game/hunt/MapManager.cpp", "game/ui/Routes.h", false},
        {"game/ui/talk/TextBox.cpp", "game/home/screens/SkyLayer.h", false},
        {"game/hunt/screens/MapScene.cpp", "game/home/screens/SkyLayer.h", true},
        {"game/hunt/screens/MapScene.cpp", "game/hunt/screens/HuntScene.h", true},
        {"game/hunt/screens/MapScene.cpp", "game/home/screens/HomeScene.h", false},
        {"game/app/startup/GameApplication.cpp", "game/debug/DebugMenuScene.h", false},
        {"game/hunt/popups/MapPopup.cpp", "engine/base/Ref.h", false},
    };
    for (const auto& [source, header, allowed] : cases)
        EXPECT_EQ(accepts(source, header), allowed) << source << " includes " << header;
}

TEST(Layers, AClassThatWouldInheritTheCreateOfAnotherIsRefused) {
    const struct {
        const char* kind;
        const char* bases;
        bool allowed;
    } cases[] = {{"class", "public Made<Card, Popup>", true},
                 {"class", "public Popup", false},
                 {"struct", "Popup, Source", false},
                 {"class", "public Made<Popup, Node>", false},
                 {"class", "public Instance<Card>", true}};
    for (const auto& [kind, bases, allowed] : cases) {
        const TemporaryFolder project;
        std::ofstream(project.path + "Popup.h") << "class"
                                                << " Popup : public Made<Popup, Node> {};\n";
        // The first case writes class Card : public Made<Card, Popup> {}; and passes, while
        // Made<Popup, Node> names Popup instead of Card and is refused.
        std::ofstream(project.path + "Card.h") << kind << " Card : " << bases << " {};\n";
        EXPECT_EQ(std::system(("tools/check-factories " + project.path + " 2> /dev/null").c_str()) == 0,
                  allowed)
            << bases;
    }
}

}  // namespace
}  // namespace dov
