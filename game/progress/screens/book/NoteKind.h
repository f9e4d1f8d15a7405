#pragma once

#include <string>

#include "game/progress/NoteManager.h"

namespace dov {

/// The texts and pictures that differ between the kinds of the collection book.
struct NoteKind {
    struct Words {
        const char* key = nullptr;
        const char* text = nullptr;
        /// Empty if the kind has no such text.
        std::string localized() const;
    };
    Words title;
    Words listPrefix;
    const char* icon;
    /// Format strings that take an entry's id: for its cell and for its popup.
    const char* smallPicture;
    const char* largePicture;
    /// The caption of an entry's record.
    const char* recordCaption;

    static const NoteKind& of(NoteType type);
};

}  // namespace dov
