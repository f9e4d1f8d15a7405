/*
 * Loads pictures by file name, shares one `Picture` per path, and packs small ones onto atlas
 * pages. `get` creates a picture either with its pixels or, while a `PictureDecoder` works, with
 * only its size. `uploadDecoded` then runs from frame to frame, and `finishLoading` moves each
 * waiting picture to its texture, so whoever holds the object sees the pixels appear. `trim` and
 * `purge` go by reference counts: at 1, only the cache holds the picture. The cache has no lock,
 * so it must stay on one thread.
 */
#include "engine/graphics/Pictures.h"

#include <algorithm>
#include <chrono>
#include <fstream>
#include <map>
#include <memory>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/PictureDecoder.h"
#include "engine/graphics/PictureLoading.h"
#include "engine/io/Files.h"
#include "engine/scene/Director.h"

namespace dov {
namespace {

/// A texture atlas for small pictures, filled row by row, so that many of them are drawn in one batch.
class Atlas {
  public:
    static constexpr int side = 1024;
    static constexpr int largest = 300;  // larger pictures get their own texture

    // Places pictures from left to right; `shelf` is the height of the tallest one in the row.
    // Pictures of 100 x 50 take 102 x 52 with their border: ten fill a row up to x = 1020, and the
    // eleventh starts a new row at y = 52. `part` leaves the border out, so the first one gets (1,
    // 1, 100, 50).
    ref<Picture> place(const Pixels& pixels, const std::string& file) {
        const int width = pixels.width + 2 * border;
        const int height = pixels.height + 2 * border;
        if (x + width > side) {
            x = 0;
            y += shelf;
            shelf = 0;
        }
        // The full page is only let go here. It lives on as long as pictures on it hold a
        // reference.
        if (!page || y + height > side) {
            page = Texture::create(side, side);
            x = y = shelf = 0;
        }
        const std::vector<uint8_t> framed = withBorder(pixels);
        page->write(x, y, width, height, framed.data());
        const Rect part{static_cast<float>(x + border), static_cast<float>(y + border),
                        static_cast<float>(pixels.width), static_cast<float>(pixels.height)};
        x += width;
        shelf = std::max(shelf, height);
        return Picture::create(page, part, file);
    }
    bool isFilling(const Texture* texture) const { return texture == page.get(); }
    void clear() { page = nullptr; }

  private:
    static constexpr int border = 1;

    /// Repeats the picture's edge around it, so that scaling never blends in its neighbours.
    static std::vector<uint8_t> withBorder(const Pixels& pixels) {
        const int width = pixels.width + 2 * border;
        const int height = pixels.height + 2 * border;
        std::vector<uint8_t> framed(static_cast<size_t>(width) * height * 4);
        const auto* from = reinterpret_cast<const uint32_t*>(pixels.bytes.data());
        auto* to = reinterpret_cast<uint32_t*>(framed.data());
        for (int row = 0; row < height; ++row) {
            // Clamping maps the rows -1 and `height` of the picture to its first and last row.
            // This needs at least one pixel, which `upload` checks before it calls `place`.
            const int source = std::clamp(row - border, 0, pixels.height - 1);
            for (int column = 0; column < width; ++column) {
                *to++ = from[source * pixels.width + std::clamp(column - border, 0, pixels.width - 1)];
            }
        }
        return framed;
    }

    ref<Texture> page;
    int x = 0;
    int y = 0;
    int shelf = 0;
};

// A loading picture is in both `byPath` and `loading`, so its count is at least 2 and `purge`
// keeps it.
struct Cache {
    std::unordered_map<std::string, ref<Picture>> byPath;
    std::unordered_map<std::string, std::string> pathOf;  // full paths, by the names that the game uses
    Atlas atlas;
    ref<Picture> white;
    std::unordered_map<std::string, ref<Picture>>
        loading;  // by path; they have `noTexture` until they are loaded
    ref<Texture> noTexture;
    std::unique_ptr<PictureDecoder> decoder;
};

Cache& cache() {
    // Never deleted, so the pictures are not released during static destruction, when what they
    // depend on may be gone.
    static Cache* const instance = new Cache();
    return *instance;
}

const std::string& locate(const std::string& file) {
    std::string& path = cache().pathOf[file];
    // An empty path is looked up again on each call, so a file that appears later is still found.
    // The returned reference stays valid when the map grows, but not after `forget` or `clear`.
    if (path.empty()) path = files::find(file);
    return path;
}

Rect wholeOf(int width, int height) { return {0, 0, static_cast<float>(width), static_cast<float>(height)}; }

ref<Picture> upload(const Pixels& pixels, const std::string& path) {
    if (pixels.empty()) return nullptr;
    if (std::max(pixels.width, pixels.height) <= Atlas::largest) return cache().atlas.place(pixels, path);
    return Picture::create(Texture::create(pixels.width, pixels.height, pixels.bytes.data()),
                           wholeOf(pixels.width, pixels.height), path);
}

/// Reads only the start of the file.
bool readSize(const std::string& path, int& width, int& height) {
    std::string header(32, '\0');
    // A file with fewer than 32 bytes fails the read and counts as no picture.
    return std::ifstream(path).read(header.data(), std::ssize(header)) &&
           Pixels::readPngSize(header, width, height);
}

ref<Picture> loadNow(const std::string& path) {
    if (GraphicsDevice::get().draws()) return upload(Pixels::decodePng(files::read(path)), path);
    int width = 0;
    int height = 0;
    if (!readSize(path, width, height)) return nullptr;
    return Picture::create(Texture::create(width, height), wholeOf(width, height), path);
}

/// Uploads decoded pictures for a few milliseconds, and continues in the next frame.
void uploadDecoded() {
    using Clock = std::chrono::steady_clock;
    const auto end = Clock::now() + std::chrono::milliseconds(5);
    // The time is checked before each picture, not during one: if each takes 2 ms, three are
    // started, at 0, 2 and 4 ms, and the last ends after the limit.
    while (cache().decoder && Clock::now() < end) {
        const std::optional<std::string> path = cache().decoder->anyFinished();
        if (!path) break;
        pictures::finishLoading(*path);
    }
    if (!cache().loading.empty()) director().post(uploadDecoded);
}

/// Returns a picture that has only its size. The pixels follow later, at the latest when it is drawn.
ref<Picture> loadSoon(const std::string& path) {
    Cache& all = cache();
    if (const auto found = all.loading.find(path); found != all.loading.end()) return found->second;
    int width = 0;
    int height = 0;
    if (!readSize(path, width, height)) return nullptr;
    if (!all.decoder) all.decoder = std::make_unique<PictureDecoder>();
    // Loading pictures share this texture; its width of 0 is what `isLoading` tests.
    if (!all.noTexture) all.noTexture = Texture::create(0, 0);
    // Uploading starts later, because this frame is busy building a scene.
    if (all.loading.empty()) director().post([] { director().post(uploadDecoded); });
    all.decoder->add(path);
    return all.loading[path] = Picture::create(all.noTexture, wholeOf(width, height), path);
}

/// Files that the game has written or downloaded are read at once, because they may be damaged or rewritten
/// at any time.
ref<Picture> load(const std::string& path) {
    const std::string writable = files::writableFolder();
    const bool isOwnFile = !writable.empty() && path.starts_with(writable);
    return GraphicsDevice::get().draws() && !isOwnFile ? loadSoon(path) : loadNow(path);
}

/// A texture and the files whose pictures are on it.
struct TextureUse {
    ref<Texture> texture;
    std::vector<std::string> paths;
};

std::vector<TextureUse> texturesOldestFirst() {
    std::map<uint64_t, TextureUse> byLastUse;  // `lastUse` is unique
    for (const auto& [path, picture] : cache().byPath) {
        // Skips files that failed to load, pictures without pixels yet, and the atlas page that
        // still takes new pictures, because `evict` may move pictures there.
        if (!picture || pictures::isLoading(*picture) || cache().atlas.isFilling(picture->texture()))
            continue;
        TextureUse& use = byLastUse[picture->texture()->lastUse()];
        use.texture = picture->texture();
        use.paths.push_back(path);
    }
    std::vector<TextureUse> sorted;
    sorted.reserve(byLastUse.size());
    for (auto& [lastUse, use] : byLastUse) sorted.push_back(std::move(use));
    return sorted;
}

/// Releases a texture if at most a quarter of it is in use. The pictures in use move to another one.
void evict(const TextureUse& use) {
    std::vector<Picture*> shown;
    float shownArea = 0;
    for (const std::string& path : use.paths) {
        Picture* const picture = cache().byPath[path];
        // Only the cache holds this picture, so it needs no new place.
        if (picture->referenceCount() == 1) continue;
        shown.push_back(picture);
        shownArea += picture->size().width * picture->size().height;
    }
    // For an atlas page of 1024 x 1024, two shown pictures of 300 x 300 give 720,000, below
    // 1,048,576, so they move. Three give 1,080,000, and the page stays. A picture that fills its
    // own texture stays while it is in use.
    if (shownArea * 4 > static_cast<float>(use.texture->width() * use.texture->height())) return;

    for (const std::string& path : use.paths) {
        if (cache().byPath[path]->referenceCount() == 1) cache().byPath.erase(path);
    }
    // The white picture would keep the page alive. The next call of `white` makes another.
    if (cache().white && cache().white->texture().get() == use.texture.get()) cache().white = nullptr;
    for (Picture* const picture : shown) {
        // Loads with pixels at once, since these pictures are in use and would otherwise be
        // without them for some frames.
        const ref<Picture> again = loadNow(picture->file());
        // If the file is gone or has another size by now, the picture stays on its old texture and
        // keeps that alive.
        if (again && again->size() == picture->size()) picture->moveTo(again->texture(), again->part());
    }
}

}  // namespace

namespace pictures {

ref<Picture> get(const std::string& file) {
    const std::string& path = locate(file);
    if (path.empty()) {
        log::errorOnce("Missing picture: " + file);
        return nullptr;
    }
    // This reference must stay valid during `load`, so nothing called from there may erase from
    // `byPath`. After a failure the entry stays null, and the next call tries again.
    ref<Picture>& picture = cache().byPath[path];
    if (!picture) picture = load(path);
    if (picture) {
        picture->texture()->markUsed();
    } else {
        log::errorOnce("Not a picture: " + path);
    }
    return picture;
}

void preload(const std::vector<std::string>& files) {
    if (!GraphicsDevice::get().draws()) return;
    for (const std::string& file : files) {
        // Checked first, so that a missing file is skipped without an error in the log.
        if (!locate(file).empty()) get(file);
    }
}

void finishLoading(const std::string& path) {
    // Taking the entry out first makes a second call for the same path do nothing. The entry keeps
    // the picture alive until the end. While `loading` has entries the decoder exists, because
    // `clear` drops both.
    const auto entry = cache().loading.extract(path);
    if (!entry) return;
    Picture& picture = *entry.mapped();
    const ref<Picture> loaded = upload(cache().decoder->take(path), path);
    if (loaded && loaded->size() == picture.size()) return picture.moveTo(loaded->texture(), loaded->part());
    log::errorOnce("Not a picture: " + path);
}

void forget(const std::string& file) {
    cache().byPath.erase(locate(file));
    cache().pathOf.erase(file);
}

void purge() {
    std::erase_if(cache().byPath,
                  [](const auto& entry) { return !entry.second || entry.second->referenceCount() == 1; });
}

void trim(size_t budget) {
    if (Texture::totalBytes() <= budget) return;
    overBudget.send();
    for (TextureUse& use : texturesOldestFirst()) {
        if (Texture::totalBytes() <= budget) return;
        // Moves the entry into a temporary, so that its reference to the texture is gone before
        // the total is compared again.
        evict(std::exchange(use, {}));
    }
}

void clear() {
    // Ends the workers first. An `uploadDecoded` that is still posted then finds no decoder and
    // nothing loading, and does not post itself again.
    cache().decoder = nullptr;
    cache().loading.clear();
    cache().noTexture = nullptr;
    cache().byPath.clear();
    cache().pathOf.clear();
    cache().atlas.clear();
    cache().white = nullptr;
}

const ref<Picture>& white() {
    ref<Picture>& picture = cache().white;
    if (!picture) {
        const std::vector<uint8_t> bytes(64, 255);
        if (GraphicsDevice::get().draws()) {
            picture = cache().atlas.place({4, 4, bytes}, "");
        } else {
            picture = Picture::create(Texture::create(4, 4), Rect{0, 0, 4, 4}, "");
        }
        // Keeps the inner 2 x 2 pixels of the 4 x 4, so that blending at the edge of the part
        // still meets white.
        picture = picture->cut({1, 1, 2, 2});
    }
    return picture;
}

}  // namespace pictures
}  // namespace dov
