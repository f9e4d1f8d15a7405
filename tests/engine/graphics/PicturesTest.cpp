/*
 * Checks how pictures are loaded, shared, cut and dropped, using PNG files that the fixture writes
 * into a temporary folder. pictures::get() hands out one shared object per file, and whoever holds
 * a ref keeps it. purge(), trim() and a change of scene let go of what nobody holds, and forget()
 * makes the next get() read the file again. Sheets and nine-slices are checked by the parts of the
 * picture that they draw.
 */
#include "engine/base/Format.h"
#include "engine/graphics/Frames.h"
#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Pictures.h"
#include "engine/graphics/Sprite.h"
#include "engine/io/Files.h"
#include "tests/engine/scene/SceneFixture.h"
#include "tests/support/Drawn.h"
#include "tests/support/LogWatch.h"
#include "tests/support/TemporaryFolder.h"

namespace dov {
namespace {

class PicturesTest : public SceneFixture {
  protected:
    std::string write(const char* name, int width, int height) {
        // Four bytes a pixel, all 255, make an opaque white picture.
        std::vector<uint8_t> bytes(static_cast<size_t>(width) * height * 4, 255);
        files::write(folder.path + name, Pixels{width, height, std::move(bytes)}.encodePng());
        return folder.path + name;
    }
    const TemporaryFolder folder;
};

TEST_F(PicturesTest, AMissingOneGivesNothingAndIsSaidOnce) {
    // The signature is valid, so this file fails only when its content is read, unlike the missing
    // one.
    files::write(folder.path + "torn.png", "\x89PNG\r\n\x1a\n and no more");
    for (int i = 0; i < 2; ++i) {
        for (const std::string& file : {std::string("missing.png"), folder.path + "torn.png"}) {
            EXPECT_FALSE(Sprite::create(file));
            EXPECT_FALSE(NineSlice::create(file, Rect{0, 0, 9, 9}, Rect{4, 4, 1, 1}, Size{9, 9}));
        }
    }
    const ref<Sprite> sprite = Sprite::create(write("good.png", 10, 20));
    // A failed change leaves the old picture and its size in place.
    EXPECT_FALSE(sprite->setPicture("missing.png"));
    EXPECT_EQ(sprite->size(), (Size{10, 20}));
    EXPECT_EQ(tests::takeErrors().size(), 2U);
}

TEST_F(PicturesTest, AreKeptWhileTheyAreShownAndReadAgainOnDemand) {
    const std::string file = write("shot.png", 10, 10);
    const ref<Sprite> sprite = Sprite::create(file);
    pictures::purge();
    EXPECT_EQ(pictures::get(file).get(), sprite->picture().get());
    // The file on disk is now wider, but get() still answers from memory until forget() is called.
    // Even then the sprite keeps the picture it holds, 10 wide.
    write("shot.png", 20, 10);
    EXPECT_EQ(pictures::get(file)->size().width, 10);
    pictures::forget(file);
    EXPECT_EQ(pictures::get(file)->size().width, 20);
    EXPECT_EQ(sprite->size().width, 10);
}

TEST_F(PicturesTest, MayBeDecodedAhead) {
    struct Painting : NullDevice {
        // Makes the engine treat this device as one that draws, while NullDevice supplies the
        // rest.
        bool draws() const override { return true; }
    } device;
    GraphicsDevice::set(&device);
    std::vector<std::string> names;
    for (int i = 1; i <= 40; ++i) names.push_back(write(format("%d.png", i).c_str(), i * 10, 10));
    names.emplace_back("missing.png");
    pictures::preload(names);
    // Asks in the reverse of the order of preloading. Each width belongs to one file, so a
    // mixed-up result would show. The missing file at the end of the list must not disturb the
    // others.
    for (int i = 40; i >= 1; --i) EXPECT_EQ(pictures::get(names[i - 1])->size().width, i * 10);
    // Drops the pictures while the local device still exists.
    pictures::clear();
}

TEST_F(PicturesTest, SheetsLendTheirFramesToWhoeverShowsThem) {
    write("walk.png", 60, 20);
    const std::string frame =
        "<key>x</key><integer>%d</integer><key>y</key><integer>0</integer>"
        "<key>width</key><integer>20</integer><key>height</key><integer>20</integer>";
    files::write(folder.path + "walk.plist",
                 "<plist><dict><key>picture</key><string>walk.png</string><key>frames</key><dict>"
                 "<key>walk_1</key><dict>" +
                     format(frame, 0) + "</dict><key>walk_2</key><dict>" + format(frame, 20) +
                     "</dict></dict></dict></plist>");
    const std::string sheet = folder.path + "walk.plist";
    EXPECT_TRUE(frames::add(sheet));
    // Adding a sheet twice takes two removals: the first leaves the frames available, the second
    // ends them.
    EXPECT_TRUE(frames::add(sheet));
    const ref<Sprite> sprite = Sprite::create(frames::get("walk_2"));
    frames::remove(sheet);
    EXPECT_TRUE(frames::get("walk_1")) << "the sheet is still in use";
    frames::remove(sheet);
    EXPECT_FALSE(frames::get("walk_1"));
    pictures::purge();
    // The sprite still shows its frame after the sheet is gone. The part is a fraction of the
    // picture's width, 20 / 60, so times 60 it is 20 again.
    EXPECT_FLOAT_EQ(drawn(*sprite)[0].part.x * 60, 20);
}

TEST_F(PicturesTest, NineSlicesStretchOnlyTheirMiddle) {
    constexpr Size picture{40, 30};
    const std::string file = write("panel.png", 40, 30);
    const auto shown = [](const Rect& r) {
        return format("%.0f,%.0f %.0fx%.0f", r.x, r.y, r.width, r.height);
    };
    using Pieces = std::vector<std::string>;
    const struct {
        const char* what;
        Rect cut, center;
        Size size;
        Pieces pieces;  // "BOX of PART": y points up in the box and down in the picture
    } cases[] = {
        {"all nine",
         {0, 0, 40, 30},
         {10, 5, 20, 20},
         {100, 60},
         {"0,55 10x5 of 0,0 10x5", "10,55 80x5 of 10,0 20x5", "90,55 10x5 of 30,0 10x5",
          "0,5 10x50 of 0,5 10x20", "10,5 80x50 of 10,5 20x20", "90,5 10x50 of 30,5 10x20",
          "0,0 10x5 of 0,25 10x5", "10,0 80x5 of 10,25 20x5", "90,0 10x5 of 30,25 10x5"}},
        {"a button that grows sideways",
         {5, 0, 30, 30},
         {10, 0, 2, 30},
         {60, 30},
         {"0,0 10x30 of 5,0 10x30", "10,0 32x30 of 15,0 2x30", "42,0 18x30 of 17,0 18x30"}},
        {"too narrow for its edges",
         {0, 0, 40, 30},
         {10, 0, 20, 30},
         {10, 30},
         {"0,0 5x30 of 0,0 10x30", "5,0 5x30 of 30,0 10x30"}},
    };
    for (const auto& c : cases) {
        const ref<NineSlice> slice = NineSlice::create(file, c.cut, c.center, c.size);
        // Puts the lower left corner at the origin, so that the boxes count from 0.
        slice->setAnchor({0, 0});
        Pieces pieces;
        for (const auto& [box, part, color] : drawn(*slice)) {
            pieces.push_back(shown(box) + " of " +
                             shown({part.x * picture.width, part.y * picture.height,
                                    part.width * picture.width, part.height * picture.height}));
        }
        EXPECT_EQ(pieces, c.pieces) << c.what;
    }
}

TEST_F(PicturesTest, AChangeOfSceneDropsTheOldestThatNothingShows) {
    constexpr size_t megabyte = 1 << 20;
    const std::string first = write("0.png", 2048, 2048);  // 16 MB
    const ref<Sprite> shown = Sprite::create(first);
    // Weak references let the test see which pictures are gone without keeping any of them.
    std::vector<weak<Picture>> loaded;
    for (int i = 1; i <= 10; ++i) {
        files::write(folder.path + format("%d.png", i), files::read(first));
        loaded.emplace_back(pictures::get(folder.path + format("%d.png", i)));
    }
    // Using the first one again makes it the latest, so the second is now the oldest.
    pictures::get(folder.path + "1.png");
    director().replaceScene(Scene::create());
    steps(1);
    // Eleven pictures of 16 MB make 176 MB. Three have to go to reach 128 MB: numbers 2, 3 and 4.
    // The one on show is older than all of them but is spared because the sprite holds it.
    EXPECT_EQ(Texture::totalBytes(), 128 * megabyte);
    std::string kept;
    for (const weak<Picture>& picture : loaded) kept += picture ? 'x' : '-';
    EXPECT_EQ(kept, "x---xxxxxx");
    EXPECT_EQ(pictures::get(first).get(), shown->picture().get());
}

TEST_F(PicturesTest, AFewIconsDoNotKeepTheirWholePages) {
    struct Painting : NullDevice {
        bool draws() const override { return true; }
    } device;
    GraphicsDevice::set(&device);
    constexpr size_t page = 4 << 20;
    const std::string large = files::read(write("large.png", 300, 300));  // nine fit on an atlas page
    std::vector<ref<Picture>> icons;
    std::vector<ref<Picture>> corners;
    for (int i = 0; i < 45; ++i) {
        files::write(folder.path + format("%d.png", i), large);
        pictures::get(folder.path + format("%d.png", i));
        // Every ninth turn adds a small icon, which gives five icons spread among the large
        // pictures. Only the icons and the corners cut from them are held.
        if (i % 9 != 0) continue;
        const std::string icon = write(format("icon%d.png", i).c_str(), 20, 20);
        corners.push_back(pictures::get(icon)->cut({5, 5, 10, 10}));
        icons.push_back(pictures::get(icon));
    }
    ASSERT_GE(Texture::totalBytes(), 5 * page);
    // If the icons kept five pages alive, 20 MB would remain. To get down to 8 MB, they must be
    // moved together and their old pages released.
    pictures::trim(2 * page);
    EXPECT_LE(Texture::totalBytes(), 2 * page);
    for (size_t i = 0; i < icons.size(); ++i) {
        // A cut has to follow its picture when that moves: same texture, and still 5 pixels in
        // from its corner.
        EXPECT_EQ(corners[i]->texture().get(), icons[i]->texture().get());
        EXPECT_EQ(corners[i]->part(), Rect(icons[i]->part().x + 5, icons[i]->part().y + 5, 10, 10));
    }
    // Lets go of the held pictures first, so that clear() can drop them before the device ends.
    icons.clear();
    corners.clear();
    pictures::clear();
}

}  // namespace
}  // namespace dov
