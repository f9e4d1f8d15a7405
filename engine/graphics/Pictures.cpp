#include <algorithm>
#include <condition_variable>
#include <deque>
#include <map>
#include <mutex>
#include <thread>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/Texture.h"
#include "engine/io/Files.h"
#include "engine/scene/Director.h"

namespace dov {
namespace {

/// Decodes pictures ahead on two threads. Only finished pixels come out, so the main thread never waits for
/// more than the one picture it needs now.
class Decoder {
  public:
    ~Decoder() {
        {
            std::lock_guard lock(guard);
            ending = true;
        }
        wake.notify_all();
        for (std::thread& worker : workers) worker.join();
    }

    void add(const std::string& path) {
        std::lock_guard lock(guard);
        if (!results.emplace(path, Result{}).second) return;
        queue.push_back(path);
        while (workers.size() < 2) workers.emplace_back([this] { work(); });
        wake.notify_one();
    }

    /// False when the picture was not asked for ahead.
    bool take(const std::string& path, Pixels& pixels) {
        std::unique_lock lock(guard);
        const auto found = results.find(path);
        if (found == results.end()) return false;
        if (!found->second.started) {  // still in the queue: the caller is faster by itself
            std::erase(queue, path);
            results.erase(found);
            return false;
        }
        done.wait(lock, [&] { return found->second.finished; });
        pixels = std::move(found->second.pixels);
        results.erase(found);
        return true;
    }

  private:
    struct Result {
        bool started = false;
        bool finished = false;
        Pixels pixels;
    };

    void work() {
        std::unique_lock lock(guard);
        while (true) {
            wake.wait(lock, [&] { return ending || !queue.empty(); });
            if (ending) return;
            const std::string path = std::move(queue.front());
            queue.pop_front();
            Result& result = results[path];
            result.started = true;
            lock.unlock();
            Pixels pixels = Pixels::decodePng(files::read(path));
            lock.lock();
            result.pixels = std::move(pixels);
            result.finished = true;
            done.notify_all();
            // Giving it to the renderer takes time, too: that is done now, not when a scene needs them all.
            director().post([path] { pictures::get(path); });
        }
    }

    std::mutex guard;
    std::condition_variable wake;
    std::condition_variable done;
    std::deque<std::string> queue;
    std::unordered_map<std::string, Result> results;
    std::vector<std::thread> workers;
    bool ending = false;
};

/// Puts small pictures side by side into large textures, row by row, so that many of them are drawn at once.
class Shelves {
  public:
    static constexpr int side = 1024;
    static constexpr int largest = 300;  // what is larger gets a texture of its own

    ref<Picture> place(const Pixels& pixels, const std::string& file) {
        const int width = pixels.width + 2 * border;
        const int height = pixels.height + 2 * border;
        if (x + width > side) {
            x = 0;
            y += shelf;
            shelf = 0;
        }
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

    /// The edge is repeated around the picture, so that scaling never mixes in its neighbours.
    static std::vector<uint8_t> withBorder(const Pixels& pixels) {
        const int width = pixels.width + 2 * border;
        const int height = pixels.height + 2 * border;
        std::vector<uint8_t> framed(static_cast<size_t>(width) * height * 4);
        const auto* from = reinterpret_cast<const uint32_t*>(pixels.bytes.data());
        auto* to = reinterpret_cast<uint32_t*>(framed.data());
        for (int row = 0; row < height; ++row) {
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

struct Cache {
    std::unordered_map<std::string, ref<Picture>> byPath;
    std::unordered_map<std::string, std::string> pathOf;  // names as the game writes them
    Shelves shelves;
    ref<Picture> white;
    std::unique_ptr<Decoder> decoder;
};

Cache& cache() {
    static Cache* const instance = new Cache();
    return *instance;
}

const std::string& locate(const std::string& file) {
    std::string& path = cache().pathOf[file];
    if (path.empty()) path = files::find(file);
    return path;
}

ref<Picture> load(const std::string& path) {
    Pixels pixels;
    if (!GraphicsDevice::get().draws()) {
        if (!Pixels::readPngSize(files::read(path), pixels.width, pixels.height)) return nullptr;
        const Rect all{0, 0, static_cast<float>(pixels.width), static_cast<float>(pixels.height)};
        return Picture::create(Texture::create(pixels.width, pixels.height), all, path);
    }
    if (!cache().decoder || !cache().decoder->take(path, pixels))
        pixels = Pixels::decodePng(files::read(path));
    if (pixels.empty()) return nullptr;
    if (std::max(pixels.width, pixels.height) <= Shelves::largest) return cache().shelves.place(pixels, path);
    const Rect all{0, 0, static_cast<float>(pixels.width), static_cast<float>(pixels.height)};
    return Picture::create(Texture::create(pixels.width, pixels.height, pixels.bytes.data()), all, path);
}

/// The files whose pictures lie on one texture.
struct Tenants {
    ref<Texture> texture;
    std::vector<std::string> paths;
};

std::vector<Tenants> texturesOldestFirst() {
    std::map<uint64_t, Tenants> byLastUse;  // no two textures share that number
    for (const auto& [path, picture] : cache().byPath) {
        if (!picture || cache().shelves.isFilling(picture->texture())) continue;
        Tenants& tenants = byLastUse[picture->texture()->lastUse()];
        tenants.texture = picture->texture();
        tenants.paths.push_back(path);
    }
    std::vector<Tenants> sorted;
    for (auto& [lastUse, tenants] : byLastUse) sorted.push_back(std::move(tenants));
    return sorted;
}

/// Frees a texture, unless a good part of it is still shown.
void vacate(const Tenants& tenants) {
    std::vector<Picture*> shown;
    float shownArea = 0;
    for (const std::string& path : tenants.paths) {
        Picture* const picture = cache().byPath[path];
        if (picture->holderCount() == 1) continue;
        shown.push_back(picture);
        shownArea += picture->size().width * picture->size().height;
    }
    if (shownArea * 4 > static_cast<float>(tenants.texture->width() * tenants.texture->height())) return;

    for (const std::string& path : tenants.paths) {
        if (cache().byPath[path]->holderCount() == 1) cache().byPath.erase(path);
    }
    if (cache().white && cache().white->texture().get() == tenants.texture.get()) cache().white = nullptr;
    for (Picture* const picture : shown) {
        const ref<Picture> again = load(picture->file());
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
    if (!cache().decoder) cache().decoder = std::make_unique<Decoder>();
    for (const std::string& file : files) {
        const std::string& path = locate(file);
        if (!path.empty() && !cache().byPath.count(path)) cache().decoder->add(path);
    }
}

void forget(const std::string& file) {
    cache().byPath.erase(locate(file));
    cache().pathOf.erase(file);
}

void purge() {
    std::erase_if(cache().byPath,
                  [](const auto& entry) { return !entry.second || entry.second->holderCount() == 1; });
}

void trim(size_t budget) {
    if (Texture::totalBytes() <= budget) return;
    overBudget.send();
    for (Tenants& tenants : texturesOldestFirst()) {
        if (Texture::totalBytes() <= budget) return;
        vacate(std::exchange(tenants, {}));
    }
}

void clear() {
    cache().decoder = nullptr;
    cache().byPath.clear();
    cache().pathOf.clear();
    cache().shelves.clear();
    cache().white = nullptr;
}

const ref<Picture>& white() {
    ref<Picture>& picture = cache().white;
    if (!picture) {
        const std::vector<uint8_t> bytes(64, 255);
        if (GraphicsDevice::get().draws()) {
            picture = cache().shelves.place({4, 4, bytes}, "");
        } else {
            picture = Picture::create(Texture::create(4, 4), Rect{0, 0, 4, 4}, "");
        }
        picture = picture->cut({1, 1, 2, 2});
    }
    return picture;
}

}  // namespace pictures
}  // namespace dov
