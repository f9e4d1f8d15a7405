#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/event/Event.h"

namespace dov {

/// Decoded pixels: premultiplied RGBA, rows from the top.
struct Pixels {
    int width = 0;
    int height = 0;
    std::vector<uint8_t> bytes;

    bool empty() const { return bytes.empty(); }
    /// Safe on any thread. Empty when the bytes are no picture.
    static Pixels decodePng(const std::string& file);
    static bool readPngSize(const std::string& file, int& width, int& height);
    /// Writes plain (not premultiplied) RGBA.
    std::string encodePng() const;
};

/// An image in the renderer's memory.
class Texture : public Made<Texture, Ref> {
  public:
    bool init(int width, int height, const uint8_t* pixels = nullptr);
    void write(int x, int y, int width, int height, const uint8_t* pixels);
    int width() const { return columns; }
    int height() const { return rows; }
    unsigned handle() const { return id; }

    /// The memory taken by all existing textures.
    static size_t totalBytes();
    /// Of two textures, the one that was drawn or asked for later has the higher number.
    uint64_t lastUse() const { return used; }
    void markUsed() const;

  protected:
    ~Texture() override;

  private:
    int columns = 0;
    int rows = 0;
    unsigned id = 0;
    mutable uint64_t used = 0;
};

/// A picture: a texture, or a part of one that it shares with other small pictures.
class Picture : public Made<Picture, Ref> {
  public:
    /// `part` in pixels of the texture, y from its top.
    bool init(ref<Texture> texture, Rect part, std::string file);
    /// A rectangle of this picture, in pixels from its upper left corner.
    ref<Picture> cut(const Rect& part) const;

    /// Don't store the texture or the part: a picture may move to another texture between frames.
    const ref<Texture>& texture() const { return whole ? whole->texture() : source; }
    Rect part() const;
    void moveTo(ref<Texture> texture, Rect part);
    Size size() const { return area.size(); }
    const std::string& file() const { return path; }

  private:
    ref<Texture> source;
    ref<const Picture> whole;  // in place of a texture, for a cut
    Rect area;
    std::string path;
};

/// All pictures that are loaded, by file. A missing file gives nothing and is reported once.
namespace pictures {
ref<Picture> get(const std::string& file);
/// Decodes on worker threads and loads one after the other in the frames that follow, so that a later `get`
/// finds them ready.
void preload(const std::vector<std::string>& files);
/// For files that are written again, like screenshots.
void forget(const std::string& file);
/// Drops what nothing uses.
void purge();
/// While the textures take more than the budget, drops those that nothing shows, oldest first. The few
/// pictures that keep an old shared page alive move to a new one. It runs after each change of scene.
void trim(size_t budget = size_t{128} << 20);
/// Sent before `trim` drops anything: caches that hold pictures for later let go of them now.
inline constinit Event<> overBudget{"PicturesOverBudget"};
void clear();
/// The white pixel that plain colours are drawn with.
const ref<Picture>& white();
}  // namespace pictures

/// Pictures by short name, from a sheet (.plist beside its .png). The player of character animations and
/// frame animations look here first.
namespace frames {
bool add(const std::string& plist);
void remove(const std::string& plist);
ref<Picture> get(const std::string& name);
void clear();
}  // namespace frames

}  // namespace dov
