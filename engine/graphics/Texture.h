#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

namespace dov {

/// Decoded pixels: premultiplied RGBA, rows from the top.
struct Pixels {
    int width = 0;
    int height = 0;
    std::vector<uint8_t> bytes;

    bool empty() const { return bytes.empty(); }
    /// Thread-safe. Empty if the bytes are not a PNG file, or the picture is too large.
    static Pixels decodePng(const std::string& file);
    static bool readPngSize(const std::string& file, int& width, int& height);
    /// The PNG file contains plain (not premultiplied) RGBA.
    std::string encodePng() const;
};

class Texture : public Made<Texture, Ref> {
  public:
    bool init(int width, int height, const uint8_t* pixels = nullptr);
    void write(int x, int y, int width, int height, const uint8_t* pixels);
    int width() const { return columns; }
    int height() const { return rows; }
    unsigned handle() const { return id; }

    static size_t totalBytes();
    /// Increases with each use: the most recently drawn or requested texture has the highest number.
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
    /// `part` is in pixels of the texture, from its upper left corner.
    bool init(ref<Texture> texture, Rect part, std::string file);
    /// Returns a part of this picture. `part` is in pixels from the upper left corner.
    ref<Picture> cut(const Rect& part) const;

    /// Don't store the texture or the part: a picture may move to another texture.
    const ref<Texture>& texture() const { return whole ? whole->texture() : source; }
    Rect part() const;
    void moveTo(ref<Texture> texture, Rect part);
    Size size() const { return area.size(); }
    const std::string& file() const { return path; }

  private:
    ref<Texture> source;
    ref<const Picture> whole;  // the picture that this one was cut from, if any; then `source` is empty
    Rect area;
    std::string path;
};

}  // namespace dov
