#pragma once

#include <optional>
#include <string>
#include <vector>

namespace dov {

/// The kinds of entry in the collection book. Other classes call setNewFlag when a kind gets a new entry.
enum NoteType : int {
    NoteTypeFoods = 1,
    NoteTypeDishes = 2,
    NoteTypeHuntItems = 3,
    NoteTypeTraps = 4,
    NoteTypeTargets = 5,
    NoteTypeJunkItems = 6,
    NoteTypeSound = 7,
};

/// A snapshot of one entry of the collection book.
struct Note {
    NoteType noteType = NoteTypeFoods;
    int id = 0;                   // of the food, tool, animal …
    int noteIndex = 0;            // sorts the entries of a kind
    int noteIndexForDisplay = 0;  // counted from 1
    std::string name;
    std::string desc;
    /// The number that the entry shows: the price of a food, the heaviest catch of an animal (in hundredths
    /// of a kilogram), otherwise a count. Sounds show none.
    int record = 0;
    bool isNew = false;
    bool isUnlocked = false;
    bool isBig = false;

    /// Marks the entry as seen.
    void dismissNewFlag() const;
};

/// The collection book: its entries by kind, and which of them the player has.
class NoteManager {
  public:
    /// All entries of a kind, in the order of the book. Empty for an invalid type.
    static std::vector<Note> getResouces(NoteType type);
    /// If several entries have that index, returns the last.
    static std::optional<Note> getNote(NoteType type, int noteIndex);
    static int getUnlockCount(NoteType type);
    /// The share of a kind that is collected, in per cent, rounded down.
    static int getUnlockPer(NoteType type);

    // Whether a kind has got new entries since the player last opened its list.
    static bool hasNewItem(NoteType type);
    static void setNewFlag(NoteType type, bool isNew);
};

}  // namespace dov
