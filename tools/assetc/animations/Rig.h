#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "tools/assetc/animations/Track.h"
#include "tools/assetc/pictures/Drawing.h"

namespace dov {

/// A puppet without a costume: pieces connected by joints, and their movements in each section.
/// assets/README.md describes the format of a rig's file.
struct Rig {
    /// One look of a piece: its layers, written as in a picture list, and values for them.
    struct Look {
        std::string name;
        ListLine layers;
        Values values;
    };
    struct Piece {
        std::string name;
        /// The index of an earlier piece, or -1 for the stage.
        int parent = -1;
        /// Its values at rest, by channel ("x", "turn"…), relative to the parent.
        std::map<std::string, double> rest;
        std::string firstLook;
        std::vector<Look> looks;
    };
    struct Section {
        std::string name;
        double seconds = 0;
        /// The movements by piece and channel.
        std::map<std::pair<int, std::string>, Track> tracks;
    };

    /// Returns the rig that a file extends with "like NAME".
    using Models = std::function<std::shared_ptr<const Rig>(const std::string& name, const Place& place)>;
    Rig(const std::string& file, const std::string& shownPath, const Models& models);

    const Section* section(const std::string& name) const;

    /// The text of this rig's file and of the files that it extends.
    std::string text;
    /// The default values of the costume.
    Values clothes;
    /// The pieces from back to front.
    std::vector<Piece> pieces;
    std::vector<Section> sections;

  private:
    int indexOf(const std::string& piece, const Place& place) const;
    void readPiece(const ListLine& line);
    void readLook(const ListLine& line);
    void readSection(const ListLine& line);
    void readTrack(const ListLine& line);

    size_t latest = 0;  // index of the piece read last, to which the following looks belong
};

}  // namespace dov
