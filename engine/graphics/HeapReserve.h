#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <memory>
#include <mutex>
#include <thread>

namespace dov {

/// Heap memory that has been written to before, kept for a driver that allocates its textures there.
///
/// The system provides a page of memory only when it is first written. In a virtual machine that takes 2 to
/// 5 ms for each megabyte, so each new background would cost a frame. The reserve holds a few blocks that
/// another thread has written to, and frees one just before the driver allocates: the allocator hands it
/// the same pages. Where the allocator can't be set up for that, as under a sanitizer, the reserve is empty.
class HeapReserve {
  public:
    /// Sets up the allocator of the whole process, and holds enough for the new textures of a large scene.
    HeapReserve();
    /// Leaves the allocator as it is.
    explicit HeapReserve(size_t blocks);

    /// Frees a block, runs `allocate`, and fills the reserve up again. Only for the thread that made the
    /// reserve: others allocate from heaps of their own.
    void spend(const std::function<void()>& allocate);
    size_t readyCount() const;

  private:
    using Block = std::unique_ptr<char[]>;

    Block takeReady();
    void work(const std::stop_token& stop);

    mutable std::mutex guard;
    std::condition_variable_any ordered;
    std::deque<Block> untouched;
    std::deque<Block> ready;
    std::jthread worker;  // last, so that it ends first
};

}  // namespace dov
