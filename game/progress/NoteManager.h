#pragma once

#include <optional>
#include <string>
#include <vector>

namespace dov {

/// What the collection book has pages for. Others raise the mark of a kind when something new comes in.
enum NoteType : int {
    NoteTypeFoods = 1,
    NoteTypeDishes = 2,
    NoteTypeHuntItems = 3,
    NoteTypeTraps = 4,
    NoteTypeTargets = 5,
    NoteTypeJunkItems = 6,
    NoteTypeSound = 7,
};

/// An entry of the collection book, as it was when it was asked for.
struct Note {
    NoteType noteType = NoteTypeFoods;
    int id = 0;
    int noteIndex = 0;
    int noteIndexForDisplay = 0;
    std::string name;
    std::string desc;
    /// The price of a food, the heaviest catch of an animal (in hundredths of a kilogram), and how many of
    /// anything else.
    int record = 0;
    bool isNew = false;
    bool isUnlocked = false;
    bool isBig = false;

    /// The player has looked at it.
    void dismissNewFlag() const;
};

/// The collection book: everything there is to collect, kind by kind, and what of it the player has.
class NoteManager {
  public:
    /// In the order of the book. Empty for what is no kind.
    static std::vector<Note> getResouces(NoteType type);
    /// Of several entries with that index, the last.
    static std::optional<Note> getNote(NoteType type, int noteIndex);
    static int getUnlockCount(NoteType type);
    /// Per cent, without a fraction.
    static int getUnlockPer(NoteType type);

    // Whether a kind has something that the player has not looked at yet.
    static bool hasNewItem(NoteType type);
    static void setNewFlag(NoteType type, bool isNew);
};

}  // namespace dov
