#pragma once

#include <memory>
#include <string>
#include <vector>

#include "tools/assetc/animations/Animation.h"
#include "tools/assetc/animations/Rig.h"
#include "tools/assetc/core/Sources.h"
#include "tools/assetc/pictures/Recipe.h"

namespace dov {

/// A rig (see Rig.h) with a costume and a stage of its own. It plays some of the rig's sections.
class Puppet {
  public:
    struct Stage {
        Size size;
        double x = 0, y = 0, scale = 1;
        bool isMirrored = false;
    };

    /// `recipe` draws the layers of the pieces, with positions in points.
    Puppet(std::shared_ptr<const Rig> rig, const Stage& stage, const Values& costume,
           const std::vector<std::string>& sections, Recipe& recipe, const Place& place);

    /// For the cache key: the looks that the sections show, without the files of their drawings.
    const std::string& looks() const { return summary; }
    Animation animation(Reader& reader) const;

  private:
    struct Drawn {
        std::string name, shapes;
        Values values;
        Place place;
    };
    /// The picture of a piece, and the position of its corner relative to the joint.
    struct Cut {
        Image image;
        int x, y;
    };
    Cut cut(Reader& reader, const Drawn& drawn) const;
    std::vector<Animation::Piece> frame(const Rig::Section& section, double time,
                                        const std::vector<Cut>& cuts) const;

    std::shared_ptr<const Rig> rig;
    Stage stage;
    std::vector<const Rig::Section*> played;
    /// Only the pictures that some section shows.
    std::vector<Drawn> pictures;
    std::map<std::pair<int, std::string>, int> pictureIndex;
    std::string summary;
};

}  // namespace dov
