#include "engine/graphics/HeapReserve.h"

#include <malloc.h>

#include <cstdint>

namespace dov {
namespace {

constexpr size_t pageBytes = 4096;
constexpr size_t blockBytes = (8 << 20) + 16 * pageBytes;  // two shared textures or two backgrounds, aligned
constexpr size_t blockCount = 3;

/// Otherwise a block is mapped on its own, and its pages go back to the system as soon as it is freed.
bool keepLargeBlocksOnHeap() {
    return mallopt(M_MMAP_THRESHOLD, blockBytes + pageBytes) == 1 &&
           mallopt(M_TRIM_THRESHOLD, 2 * blockBytes) == 1;
}

std::unique_ptr<char[]> newBlock() { return std::make_unique_for_overwrite<char[]>(blockBytes); }

template <class Item>
Item takeFirst(std::deque<Item>& queue) {
    Item first = std::move(queue.front());
    queue.pop_front();
    return first;
}

}  // namespace

HeapReserve::HeapReserve() : HeapReserve(keepLargeBlocksOnHeap() ? blockCount : 0) {}

HeapReserve::HeapReserve(size_t blocks) {
    if (blocks == 0) return;
    for (size_t i = 0; i < blocks; ++i) untouched.push_back(newBlock());
    worker = std::jthread([this](const std::stop_token& stop) { work(stop); });
}

void HeapReserve::spend(const std::function<void()>& allocate) {
    Block block = takeReady();
    if (!block) return allocate();
    const auto address = reinterpret_cast<uintptr_t>(block.get());
    block = nullptr;
    allocate();
    block = newBlock();
    // The same block comes back when the driver has found room elsewhere.
    const bool isSame = reinterpret_cast<uintptr_t>(block.get()) == address;
    const std::lock_guard lock(guard);
    (isSame ? ready : untouched).push_back(std::move(block));
    ordered.notify_one();
}

size_t HeapReserve::readyCount() const {
    const std::lock_guard lock(guard);
    return ready.size();
}

HeapReserve::Block HeapReserve::takeReady() {
    const std::lock_guard lock(guard);
    return ready.empty() ? nullptr : takeFirst(ready);
}

void HeapReserve::work(const std::stop_token& stop) {
    std::unique_lock lock(guard);
    while (ordered.wait(lock, stop, [this] { return !untouched.empty(); })) {
        Block block = takeFirst(untouched);
        lock.unlock();
        for (size_t at = 0; at < blockBytes; at += pageBytes) block[at] = 1;
        lock.lock();
        ready.push_back(std::move(block));
    }
}

}  // namespace dov
