#pragma once

#include <map>
#include <string>

#include "tools/assetc/core/Sources.h"
#include "tools/assetc/core/Text.h"
#include "tools/assetc/pictures/Drawing.h"

namespace dov {

/// Drawings by id, one on each line of "art/NAME.txt". Several pictures can show the same one at different
/// sizes.
class Art {
  public:
    explicit Art(Sources& sources) : sources(sources) {}

    /// The line that draws the id, or null if there is none.
    const ListLine* find(const std::string& table, const std::string& id, const Place& place);

  private:
    Sources& sources;
    std::map<std::string, std::map<std::string, ListLine>> tables;
};

/// Turns the words of a list line ("🍖 at=50,40 size=60 :plate") into a drawing of one size.
class Recipe {
  public:
    Recipe(Sources& sources, Art& art, Size size, std::string id)
        : sources(sources), art(art), size(size), id(std::move(id)) {}

    /// The drawing, or an empty string if an id has no art yet.
    std::string drawing(const ListLine& line, size_t firstWord);
    /// Like `drawing`, but without a root element, to be included in another drawing.
    std::string shapes(const ListLine& line, size_t firstWord);

  private:
    std::string layers(const ListLine& line, size_t word);
    std::string layer(const ListLine& line, size_t& word);
    bool hasFrame(const std::string& part) const;

    Sources& sources;
    Art& art;
    const Size size;
    const std::string id;
    bool isComplete = true;
};

}  // namespace dov
