/*
 * Poses a rig over time and draws its pieces, which gives an Animation. The constructor finds out
 * which looks the chosen sections can show and prepares their shapes and values, without
 * rendering. Later, animation() renders each of these looks once, trims it, and then computes the
 * place of every piece for each frame. A picture has the same index in the prepared looks, the
 * trimmed images and the result, so these lists must stay in step.
 */
#include "tools/assetc/animations/Puppet.h"

#include <algorithm>
#include <cmath>

namespace dov {

namespace {

/// The bounding box of the pixels that are not fully transparent.
struct Bounds {
    // The right and bottom edges are exclusive: a single pixel at (3, 5) gives 3, 5, 4, 6.
    int left, top, right, bottom;
};

Bounds inkOf(const Image& image) {
    const Size size = image.size();
    // Starts with the edges crossed over, so that any pixel replaces them. If there is none,
    // `right` stays 0, which tells cut() that the image is empty.
    Bounds ink{size.width, size.height, 0, 0};
    for (int y = 0; y < size.height; y++)
        for (int x = 0; x < size.width; x++)
            if (image.pixel(x, y) >> 24) {
                // Rows are visited from top to bottom, so the latest row with ink is also the
                // lowest, and `bottom` needs no maximum.
                ink = {std::min(ink.left, x), std::min(ink.top, y), std::max(ink.right, x + 1), y + 1};
            }
    return ink;
}

}  // namespace

// The pointers in `played` lead into the rig, which the shared pointer keeps alive, also for
// copies of the puppet.
Puppet::Puppet(std::shared_ptr<const Rig> playedRig, const Stage& stage, const Values& costume,
               const std::vector<std::string>& sections, Recipe& recipe, const Place& place)
    : rig(std::move(playedRig)), stage(stage) {
    for (const std::string& name : sections) {
        const Rig::Section* section = rig->section(name);
        if (!section) throw Fault(place, "the rig has no section " + name);
        played.push_back(section);
    }
    for (size_t i = 0; i < rig->pieces.size(); i++) {
        const Rig::Piece& piece = rig->pieces[i];
        const int number = static_cast<int>(i);
        // Collects every look that the piece takes in some section. A section without a look track
        // shows the first look all the time.
        std::set<std::string> shown;
        for (const Rig::Section* section : played) {
            const auto track = section->tracks.find({number, "look"});
            if (track == section->tracks.end())
                shown.insert(piece.firstLook);
            else
                for (const std::string& look : track->second.words()) shown.insert(look);
        }
        for (const Rig::Look& look : piece.looks) {
            // Looks that no section shows are neither drawn nor part of the summary. The word
            // "none" matches no look here and so gets no picture.
            if (!shown.contains(look.name)) continue;
            // The look "plain" adds nothing to the name: a piece "head" gives "head", and its look
            // "blink" gives "head_blink".
            Drawn drawn{piece.name + (look.name == "plain" ? "" : "_" + look.name),
                        recipe.shapes(look.layers, 0), look.values, look.layers.place};
            if (drawn.shapes.empty()) throw Fault(place, "there is no drawing for the " + drawn.name);
            // insert() keeps values that are already there, so the look's own values win over the
            // costume, and the costume wins over the clothes of the rig.
            drawn.values.insert(costume.begin(), costume.end());
            drawn.values.insert(rig->clothes.begin(), rig->clothes.end());
            for (const auto& [name, value] : drawn.values)
                summary.append(name).append("=").append(value).append(" ");
            summary += drawn.shapes + "\n";
            // The size before the push is the index that the new picture gets.
            pictureIndex[{number, look.name}] = static_cast<int>(pictures.size());
            pictures.push_back(std::move(drawn));
        }
    }
}

Animation Puppet::animation(Reader& reader) const {
    Animation result;
    result.stage = stage.size;
    std::vector<Cut> cuts;
    for (const Drawn& drawn : pictures) {
        cuts.push_back(cut(reader, drawn));
        result.pictures.push_back({drawn.name, cuts.back().image});
    }
    for (const Rig::Section* section : played) {
        Animation::Section frames{section->name, {}};
        // Counts the steps between frames: 0.5 seconds at 30 frames per second have 15 steps and
        // 16 frames. At least one step is needed, because the loop divides by it.
        const int last =
            std::max(1, static_cast<int>(std::lround(section->seconds * result.framesPerSecond)));
        // Includes both ends, so the last frame shows the section at exactly its full length.
        for (int i = 0; i <= last; i++)
            frames.frames.push_back(frame(*section, section->seconds * i / last, cuts));
        result.sections.push_back(std::move(frames));
    }
    return result;
}

Puppet::Cut Puppet::cut(Reader& reader, const Drawn& drawn) const {
    // The joint lies in the centre of the canvas, with room for the longer side of the stage in
    // every direction. A stage of 90x100 gives a reach of 120 and a canvas of 240x240.
    const int reach = std::max(stage.size.width, stage.size.height) + 20;
    Size canvas{2 * reach, 2 * reach};
    const std::string corner = std::to_string(-reach), side = std::to_string(2 * reach);
    const std::string svg = "<svg viewBox=\"" + corner + " " + corner + " " + side + " " + side +
                            "\"><g transform=\"scale(" + numberText(stage.scale) + ")\">" + drawn.shapes +
                            "</g></svg>";
    const std::string shown = drawn.place.file + ":" + std::to_string(drawn.place.line);
    const Image whole =
        renderSvg(expandDrawing(reader, svg, shown, canvas, drawn.values), canvas, drawn.place);
    const Bounds ink = inkOf(whole);
    // A drawing without ink still needs an entry, or the indices of the later pictures would
    // shift.
    if (ink.right == 0) return {Image({1, 1}), 0, 0};
    // Ink on the outermost pixels may continue beyond the canvas, so it counts as too large.
    if (ink.left == 0 || ink.top == 0 || ink.right == canvas.width || ink.bottom == canvas.height)
        throw Fault(drawn.place, drawn.name + " is larger than the stage");
    // Leaves a border of one pixel on each side of the ink.
    Image trimmed({ink.right - ink.left + 2, ink.bottom - ink.top + 2});
    trimmed.draw(whole, 1 - ink.left, 1 - ink.top);
    // Relative to the joint: ink that starts at 110 with a reach of 120 puts the left edge at 110
    // - 1 - 120 = -11.
    return {trimmed, ink.left - 1 - reach, ink.top - 1 - reach};
}

std::vector<Animation::Piece> Puppet::frame(const Rig::Section& section, double time,
                                            const std::vector<Cut>& cuts) const {
    const double across = stage.isMirrored ? -stage.scale : stage.scale;
    const Pose root{across, 0, 0, stage.scale, stage.x, stage.y};
    // Holds a pose for every piece, even a hidden one, because children look up their parent by
    // index. Parents come first in the rig.
    std::vector<Pose> poses;
    std::vector<Animation::Piece> shown;
    for (size_t i = 0; i < rig->pieces.size(); i++) {
        const Rig::Piece& piece = rig->pieces[i];
        const int number = static_cast<int>(i);
        const auto now = [&](const std::string& channel) {
            const double rest = piece.rest.at(channel);
            const auto track = section.tracks.find({number, channel});
            if (track == section.tracks.end()) return rest;
            const double change = track->second.number(time);
            const bool isFactor = channel != "x" && channel != "y" && channel != "turn";
            // Offsets and turns are added to the rest position, the others multiply it: a turn of
            // 10 with a change of 5 is 15, a size of 0.4 with a change of 1.5 is 0.6.
            return isFactor ? rest * change : rest + change;
        };
        const Pose joint =
            Pose::at(now("x"), now("y"), now("turn"), now("wide") * now("size"), now("high") * now("size"));
        poses.push_back((piece.parent < 0 ? root : poses[static_cast<size_t>(piece.parent)]) * joint);
        // The product above already contains the parent's fade, so a half-faded piece on a
        // half-faded parent ends at 0.25.
        poses.back().fade *= now("fade");

        const auto look = section.tracks.find({number, "look"});
        const std::string& name = look == section.tracks.end() ? piece.firstLook : look->second.word(time);
        const auto picture = pictureIndex.find({number, name});
        // A hidden piece is skipped only after its pose is stored. Children of a piece with the
        // look "none" therefore stay visible, while a fade of 0 also hides the children.
        if (picture == pictureIndex.end() || poses.back().fade <= 0) continue;
        const Cut& drawn = cuts[static_cast<size_t>(picture->second)];
        // The picture was rendered at the stage's scale, which the root pose contains as well.
        // Dividing by it here avoids scaling twice: at a scale of 0.5, the corner -11 becomes -22,
        // and the root brings it back to -11.
        const Pose onPaper{1 / stage.scale,      0, 0, 1 / stage.scale, drawn.x / stage.scale,
                           drawn.y / stage.scale};
        shown.push_back({number, picture->second, poses.back() * onPaper});
    }
    return shown;
}

}  // namespace dov
