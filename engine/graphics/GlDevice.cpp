/*
 * Draws batches of textured quads with OpenGL ES 2. The constructor sets up two programs, one for
 * pictures and one for painting masks, and one vertex and one index buffer, which stay bound for
 * later draws. `beginFrame` and `beginTarget` choose the viewport and the visible area through
 * `apply`, which also resets clip and mask state, and `use` derives the projection from that area.
 * `setClip` works with the scissor test and `setMask` with the stencil. One target can be open at
 * a time, and a current GL context is needed throughout.
 */
#include "engine/graphics/GlDevice.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <string>

#include "engine/base/Log.h"

namespace dov {
namespace {

// Four vertices each make 65536, so the highest index, 65535, just fits into 16 bits.
constexpr size_t quadsInIndexBuffer = 16384;

const char* const vertexSource = R"(
    attribute vec2 position;
    attribute vec2 texturePoint;
    attribute vec4 color;
    uniform vec4 projection;  // scale and offset
    varying vec2 point;
    varying vec4 tint;
    void main() {
        gl_Position = vec4(position * projection.xy + projection.zw, 0.0, 1.0);
        point = texturePoint;
        tint = color;
    })";

/// Shared start of both fragment shaders. Precision is high where available: software rasterisers are slower
/// with medium precision, because they convert each pixel.
const char* const fragmentHead = R"(
    #ifdef GL_FRAGMENT_PRECISION_HIGH
    precision highp float;
    precision highp sampler2D;
    #else
    precision mediump float;
    #endif
    varying vec2 point;
    varying vec4 tint;
    uniform sampler2D picture;)";

// Texture and tint both have premultiplied alpha, so their product has it too, as the blend
// function in `drawQuads` expects.
const char* const pictureSource = R"(
    void main() { gl_FragColor = texture2D(picture, point) * tint; })";

/// Masks have their own shader, because `discard` slows down everything that a shader draws.
const char* const maskSource = R"(
    uniform float threshold;
    void main() {
        gl_FragColor = texture2D(picture, point) * tint;
        if (gl_FragColor.a <= threshold) discard;
    })";

GLuint compile(GLenum kind, const std::string& source) {
    const GLuint shader = glCreateShader(kind);
    const char* const characters = source.c_str();
    glShaderSource(shader, 1, &characters, nullptr);
    glCompileShader(shader);
    GLint good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (!good) {
        char text[512] = "";
        glGetShaderInfoLog(shader, sizeof text, nullptr, text);
        // The driver's message goes into the exception, cut to fit the buffer.
        throw std::runtime_error(std::string("A shader does not compile: ") + text);
    }
    return shader;
}

/// Also clears the depth buffer, which is unused: drivers store it together with the stencil, and clearing
/// only one of them is slower.
void clearAll(float opacity) {
    glClearColor(0, 0, 0, opacity);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

}  // namespace

GlDevice::Program::Program(const char* fragmentSource) : id(glCreateProgram()) {
    for (const GLuint shader : {compile(GL_VERTEX_SHADER, vertexSource),
                                compile(GL_FRAGMENT_SHADER, std::string(fragmentHead) + fragmentSource)}) {
        glAttachShader(id, shader);
        // Only marks the shader for deletion: GL keeps it while it is attached and frees it with
        // the program.
        glDeleteShader(shader);
    }
    // Locations take effect at linking, so they are bound before it. Both programs use the same
    // numbers, which lets one attribute setup in the constructor serve both.
    glBindAttribLocation(id, 0, "position");
    glBindAttribLocation(id, 1, "texturePoint");
    glBindAttribLocation(id, 2, "color");
    glLinkProgram(id);
    projection = glGetUniformLocation(id, "projection");
}

GlDevice::GlDevice()
    : pictures(pictureSource), masks(maskSource), threshold(glGetUniformLocation(masks.id, "threshold")) {
    glGenBuffers(1, &vertexBuffer);
    // Must be bound before `describe`, because each attribute remembers the buffer bound at that
    // moment. It stays bound, and `drawQuads` fills it without binding it again.
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    const auto describe = [](GLuint attribute, int count, GLenum type, size_t offset) {
        glEnableVertexAttribArray(attribute);
        // GL_TRUE scales integer values, so colour bytes from 0 to 255 reach the shader as 0 to 1.
        // Floats are not affected.
        glVertexAttribPointer(attribute, count, type, GL_TRUE, sizeof(Vertex),
                              reinterpret_cast<void*>(offset));
    };
    describe(0, 2, GL_FLOAT, offsetof(Vertex, x));
    describe(1, 2, GL_FLOAT, offsetof(Vertex, u));
    describe(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, color));

    std::vector<uint16_t> indices;
    indices.reserve(quadsInIndexBuffer * 6);
    for (size_t quad = 0; quad < quadsInIndexBuffer; ++quad) {
        // Two triangles that share the diagonal from corner 0 to corner 2. The second quad gets 4,
        // 5, 6 and 4, 6, 7. The pattern never changes, so the indices are uploaded only once.
        for (const int corner : {0, 1, 2, 0, 2, 3})
            indices.push_back(static_cast<uint16_t>(quad * 4 + corner));
    }
    glGenBuffers(1, &indexBuffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(uint16_t)),
                 indices.data(), GL_STATIC_DRAW);

    GLint stencilBits = 0;
    glGetIntegerv(GL_STENCIL_BITS, &stencilBits);
    if (stencilBits < 8) log::error("The window has no stencil bits: masks will not work");
}

// Textures are not tracked here; whoever made one has to pass it to `dropTexture`.
GlDevice::~GlDevice() {
    glDeleteBuffers(1, &vertexBuffer);
    glDeleteBuffers(1, &indexBuffer);
    glDeleteProgram(pictures.id);
    glDeleteProgram(masks.id);
}

// Only stored here. It takes effect with the next `apply` for the window, usually in `beginFrame`.
void GlDevice::setViewport(int x, int y, int width, int height) { window = {x, y, width, height}; }

unsigned GlDevice::makeTexture(int width, int height, const uint8_t* pixels) {
    GLuint id = 0;
    glGenTextures(1, &id);
    glBindTexture(GL_TEXTURE_2D, id);
    // Linear filtering without mipmaps and clamped edges are what OpenGL ES 2 requires for
    // textures whose sides are not powers of two. With the default settings such a texture would
    // be sampled as black.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    return id;
}

// The rectangle must lie inside the texture, or GL rejects the call. The pixels are tightly
// packed, four bytes each.
void GlDevice::writeTexture(unsigned id, int x, int y, int width, int height, const uint8_t* pixels) {
    glBindTexture(GL_TEXTURE_2D, id);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
}

void GlDevice::dropTexture(unsigned id) { glDeleteTextures(1, &id); }

// Maps the visible area to GL's range of -1 to 1. With `visible.x` 100 and a width of 400, the
// scale is 0.005 and the offset -1.5, so 100 becomes -1 and 500 becomes 1. Uniforms belong to
// their program, so the projection is set again at each switch.
void GlDevice::use(const Program& program) const {
    glUseProgram(program.id);
    const float x = 2 / visible.width;
    const float y = 2 / visible.height;
    glUniform4f(program.projection, x, y, -1 - visible.x * x, -1 - visible.y * y);
}

// Resets what clips and masks may have left behind. It has to run before `clearAll`, because the
// scissor and the colour and stencil write masks limit glClear too.
void GlDevice::apply(const Viewport& port, const Rect& shown) {
    active = port;
    visible = shown;
    glViewport(port.x, port.y, port.width, port.height);
    use(pictures);
    glEnable(GL_BLEND);
    glDisable(GL_SCISSOR_TEST);
    glDisable(GL_STENCIL_TEST);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glStencilMask(0xFF);
}

void GlDevice::beginFrame(Size, Rect shown) {
    // Remembered so that `endTarget` can return to the window with the same projection.
    windowVisible = shown;
    apply(window, shown);
    clearAll(1);
}

// Draws one fully transparent quad, so that the driver does its first-use work for the picture
// program before real drawing.
void GlDevice::warmUp() {
    // 3x3 pixels: not a power of two, like most textures, so that the driver prepares for such sizes.
    constexpr uint8_t clear[3 * 3 * 4]{};
    constexpr Vertex quad[] = {{0, 0, 0, 0, 0}, {1, 0, 1, 0, 0}, {1, 1, 1, 1, 0}, {0, 1, 0, 1, 0}};
    const unsigned texture = makeTexture(3, 3, clear);
    // The area only has to be non-empty, as `use` divides by its size.
    beginFrame({}, {0, 0, 100, 100});
    drawQuads(texture, Blend::normal, quad, std::size(quad));
    submit();
    dropTexture(texture);
}

void GlDevice::submit() { glFlush(); }

void GlDevice::drawQuads(unsigned texture, Blend blend, const Vertex* vertices, size_t count) {
    glBindTexture(GL_TEXTURE_2D, texture);
    // Colours are premultiplied, so the source factor is 1 in both modes. Adding keeps the
    // background in full, while normal blending weakens it by the source's opacity.
    glBlendFunc(GL_ONE, blend == Blend::add ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
    // Replaces the whole buffer, so the driver can hand out new memory instead of waiting for
    // earlier draws that still read the old contents.
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(count * sizeof(Vertex)), vertices, GL_STREAM_DRAW);
    // Each 4 vertices use 6 indices: 8 vertices give 12. The count must be a multiple of 4 and at
    // most 65536. The null pointer means the start of the bound index buffer.
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(count / 4 * 6), GL_UNSIGNED_SHORT, nullptr);
}

void GlDevice::setClip(const Rect* world) {
    if (!world) {
        glDisable(GL_SCISSOR_TEST);
        return;
    }
    // Pixels per design point: a viewport 800 wide that shows 400 points gives 2, so an edge 10
    // points from the left lies at pixel 20.
    const float x = static_cast<float>(active.width) / visible.width;
    const float y = static_cast<float>(active.height) / visible.height;
    const auto pixel = [](float v) { return static_cast<int>(std::lround(v)); };
    // Edges are rounded, not sizes, so two clips that share an edge meet without a gap or an
    // overlap.
    const int left = pixel((world->x - visible.x) * x);
    const int right = pixel((world->right() - visible.x) * x);
    // While drawing into a texture the visible height is negative, which swaps the two edges;
    // minmax puts them in order again.
    const auto [bottom, top] =
        std::minmax({pixel((world->y - visible.y) * y), pixel((world->top() - visible.y) * y)});
    glEnable(GL_SCISSOR_TEST);
    // The scissor box counts from the corner of the window, not of the viewport, hence the offset.
    // A negative size would be a GL error.
    glScissor(active.x + left, active.y + bottom, std::max(0, right - left), std::max(0, top - bottom));
}

// `add` and `cut` paint only into the stencil, with the mask shader and colour writes off. `use`
// and `none` go back to drawing pictures.
void GlDevice::setMask(Mask mode, int level, float least) {
    const bool writes = mode == Mask::add || mode == Mask::cut;
    const auto paint = static_cast<GLboolean>(!writes);
    glColorMask(paint, paint, paint, paint);
    use(writes ? masks : pictures);
    // glUniform acts on the program in use, so this has to follow `use`.
    if (writes) glUniform1f(threshold, least);
    if (mode == Mask::none) {
        glDisable(GL_STENCIL_TEST);
        return;
    }
    glEnable(GL_STENCIL_TEST);
    // `add` passes only where the stencil is one below the level and then raises it. Overlapping
    // quads of one shape therefore count once: at level 1 the first turns 0 into 1, and the second
    // finds 1 and fails. `cut` and `use` need the level itself.
    glStencilFunc(GL_EQUAL, mode == Mask::add ? level - 1 : level, 0xFF);
    // Only the last operation, for pixels that pass, changes anything. Pixels that the mask shader
    // discards leave the stencil as it is, which is how the threshold shapes the mask.
    glStencilOp(GL_KEEP, GL_KEEP, mode == Mask::add ? GL_INCR : mode == Mask::cut ? GL_DECR : GL_KEEP);
}

void GlDevice::beginTarget(unsigned texture, Size area) {
    const auto width = static_cast<int>(area.width);
    const auto height = static_cast<int>(area.height);
    glGenFramebuffers(1, &target);
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    // A texture has no stencil of its own, so masks need this buffer while drawing into it.
    glGenRenderbuffers(1, &targetStencil);
    glBindRenderbuffer(GL_RENDERBUFFER, targetStencil);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, width, height);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, targetStencil);
    // Textures count their rows from the top, so the picture is drawn upside down.
    apply({0, 0, width, height}, {0, area.height, area.width, -area.height});
    // Starts transparent, unlike the window, so that places without drawing stay clear in the
    // texture.
    clearAll(0);
}

void GlDevice::endTarget() {
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glDeleteFramebuffers(1, &target);
    glDeleteRenderbuffers(1, &targetStencil);
    // Zero tells `readPixels` that the window is being drawn to again.
    target = targetStencil = 0;
    // There is nothing to return to if no viewport has been set yet.
    if (window.width > 0) apply(window, windowVisible);
}

std::vector<uint8_t> GlDevice::readPixels(int& width, int& height) {
    width = active.width;
    height = active.height;
    const size_t row = static_cast<size_t>(width) * 4;
    std::vector<uint8_t> pixels(row * static_cast<size_t>(height));
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(active.x, active.y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    if (target == 0) {  // the window's rows begin at the bottom, those of a target at the top
        // Swaps each row with its mirror image: with 5 rows, 0 with 4 and 1 with 3, while the
        // middle row stays.
        for (int y = 0; y < height / 2; ++y) {
            std::swap_ranges(pixels.begin() + static_cast<long>(row) * y,
                             pixels.begin() + static_cast<long>(row) * (y + 1),
                             pixels.end() - static_cast<long>(row) * (y + 1));
        }
    }
    return pixels;
}

}  // namespace dov
