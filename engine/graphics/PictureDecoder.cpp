/*
 * Passes file paths to three worker threads and collects the pixels they decode. A path waits in
 * `queue`, moves to `begun` without a value while a worker decodes it, and leaves when `take`
 * extracts the pixels. `guard` protects both, and is released while a file is read and decoded.
 */
#include "engine/graphics/PictureDecoder.h"

#include "engine/io/Files.h"

namespace dov {

PictureDecoder::~PictureDecoder() {
    {
        // Workers drop what is still queued, but finish the file they are decoding before `join`
        // returns.
        const std::lock_guard lock(guard);
        isEnding = true;
    }
    added.notify_all();
    for (std::thread& worker : workers) worker.join();
}

void PictureDecoder::add(const std::string& path) {
    constexpr size_t workerCount = 3;
    const std::lock_guard lock(guard);
    queue.push_back(path);
    while (workers.size() < workerCount) workers.emplace_back([this] { work(); });
    added.notify_one();
}

std::optional<std::string> PictureDecoder::anyFinished() {
    const std::lock_guard lock(guard);
    for (const auto& [path, pixels] : begun) {
        if (pixels) return path;
    }
    return std::nullopt;
}

Pixels PictureDecoder::take(const std::string& path) {
    std::unique_lock lock(guard);
    if (!begun.contains(path)) {
        // Off the queue, so that no worker decodes the file a second time.
        std::erase(queue, path);
        lock.unlock();
        return Pixels::decodePng(files::read(path));
    }
    decoded.wait(lock, [&] { return begun[path].has_value(); });
    return std::move(*begun.extract(path).mapped());
}

void PictureDecoder::work() {
    std::unique_lock lock(guard);
    while (true) {
        added.wait(lock, [&] { return isEnding || !queue.empty(); });
        if (isEnding) return;
        const std::string path = std::move(queue.front());
        queue.pop_front();
        begun[path].reset();
        lock.unlock();
        Pixels pixels = Pixels::decodePng(files::read(path));
        lock.lock();
        begun[path] = std::move(pixels);
        decoded.notify_all();
    }
}

}  // namespace dov
