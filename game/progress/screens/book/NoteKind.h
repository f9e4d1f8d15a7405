#pragma once

#include <string>

#include "game/progress/NoteManager.h"

namespace dov {

/// The words and pictures by which the collection book's pages tell one kind from another.
struct NoteKind {
    struct Words {
        const char* key = nullptr;
        const char* text = nullptr;
        /// Empty where a kind has no such words.
        std::string localized() const;
    };
    Words title;
    Words listPrefix;
    const char* icon;
    /// Of an entry, by its id: in its cell and in its popup.
    const char* smallPicture;
    const char* largePicture;
    /// Says what an entry's record means.
    const char* recordCaption;

    static const NoteKind& of(NoteType type);
};

}  // namespace dov
