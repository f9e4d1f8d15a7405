#pragma once

#include <cstdint>
#include <functional>
#include <type_traits>

namespace dov {

namespace save {

bool runTransaction(const std::function<bool()>& operation);

/// Increases whenever cached copies of stored values may be outdated, for example after a rollback.
uint64_t generation();
void invalidateCaches();

/// Called by the statement layer: one failed call makes the whole transaction fail, even when its caller
/// swallows the error, and nothing more is written in it.
void markFailed();
bool hasFailed();
bool isInTransaction();

}  // namespace save

/// Stores all writes of an operation (take the price, give the goods, set a flag) or none: it is rolled back
/// when the operation returns false, throws, or one of its reads or writes fails. Returns whether it was
/// committed. A nested transaction is a savepoint of the outer one and can be rolled back alone.
template <class Operation>
bool transaction(Operation operation) {
    return save::runTransaction([&operation]() -> bool {
        if constexpr (std::is_void_v<std::invoke_result_t<Operation>>) {
            operation();
            return true;
        } else {
            return operation();
        }
    });
}

/// For effects outside the save (events, settings, calls to the phone): the task runs after the outermost
/// commit and is dropped by a rollback; outside a transaction it runs at once.
void afterCommit(std::function<void()> task);

/// A cached copy of stored data, read again after the save was rolled back or replaced:
///
///     const std::vector<int>& owned = recipes.get([] { return SQLiteBase::rows<int>("select …"); });
template <class T>
class CopyOfSave {
  public:
    template <class Read>
    T& get(Read read) {
        const uint64_t now = save::generation();
        if (seen != now) {
            value = read();
            seen = now;
        }
        return value;
    }
    /// The next `get` reads again.
    void forget() { seen = 0; }

  private:
    T value{};
    uint64_t seen = 0;  // generations begin with 1
};

}  // namespace dov
