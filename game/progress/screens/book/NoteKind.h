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
    /// File names of an entry's two pictures, with `%d` for its id. All sounds have the same pictures.
    const char* smallPicture;
    const char* largePicture;
    /// The picture of the caption above an entry's record.
    const char* recordCaption;

    static const NoteKind& of(NoteType type);
};

}  // namespace dov
