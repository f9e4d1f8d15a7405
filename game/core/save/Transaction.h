#pragma once

#include <cstdint>
#include <functional>
#include <type_traits>

namespace dov {

namespace save {

bool runTransaction(const std::function<bool()>& deed);

/// Counts up whenever stored values may have changed behind the back of those who keep a copy: after a
/// rollback, a reset and a restore.
uint64_t generation();
void raiseGeneration();

/// The statement layer's side: one failed call spoils the whole transaction, even when its caller swallows
/// the error, and nothing more is written in it.
void spoil();
bool isSpoiled();
bool isInTransaction();

}  // namespace save

/// Does everything that belongs to one deed (something is taken, something is given, a mark is set) or
/// nothing of it: `false`, an exception or a failed write undo it. Answers whether it was done and stored. A
/// deed inside another joins it and can be undone alone.
template <class Deed>
bool transaction(Deed deed) {
    return save::runTransaction([&deed]() -> bool {
        if constexpr (std::is_void_v<std::invoke_result_t<Deed>>) {
            deed();
            return true;
        } else {
            return deed();
        }
    });
}

/// For whatever leaves the save (events, settings, calls to the phone): runs when the deed is stored and is
/// dropped when it is undone; outside a transaction it runs at once.
void afterCommit(std::function<void()> task);

/// A copy of something stored, read again when the save was rolled back or replaced:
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
