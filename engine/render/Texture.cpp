/*
 * Keeps a picture for the driver that is made late and can be made again. A new texture stores
 * just its size, format, filter and perhaps a function that gets the pixels; id() notes the time
 * and calls upload() while there is no handle. upload() lists those that have such a function, and
 * forgetUnused() drops the handles of listed ones that went unused for too long, so that the next
 * id() uploads them anew. The list holds bare pointers, so the destructor must take the texture
 * out.
 */
#include "engine/render/Texture.h"

#include "engine/content/Content.h"
#include "engine/render/RenderTarget.h"
#include "engine/time/Clocks.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <bit>

namespace engine {

Texture::Texture(int width, int height, Format format, Filter filter)
    : width_(width)
    , height_(height)
    , format_(format)
    , filter_(filter) {}

Texture::Texture(Picture picture)
    : Texture(picture.width(), picture.height(), Format::RGBA8, Filter::Mipmap) {
    // The picture stays in memory with the function, so that it can be uploaded again.
    load_ = [picture = std::move(picture)] { return picture; };
}

Texture::Texture(int width, int height, std::function<Picture()> load)
    : Texture(width, height, Format::RGBA8, Filter::Mipmap) {
    load_ = std::move(load);
}

Texture::Texture(int width, int height, std::function<std::shared_ptr<const RenderTarget>()> draw)
    : Texture(width, height, Format::RGBA8, Filter::Mipmap) {
    draw_ = std::move(draw);
}

std::shared_ptr<const Texture> Texture::ofFile(const std::string& file, Picture (*read)(const std::string& file)) {
    // The size is needed at once, as width() and height() must answer before the pixels are read.
    auto [width, height] = Picture::sizeOf(file);
    return std::make_shared<Texture>(width, height, [file, read] { return read(file); });
}

std::shared_ptr<const Texture> Texture::load(const std::string& path) {
    auto file = content().file(path);
    return file ? ofFile(*file, Picture::load) : nullptr;
}

/// For changing it, at a place that no shader reads: a texture may be made while another is set for drawing.
static void bind(unsigned id) {
    glActiveTexture(GL_TEXTURE15);
    glBindTexture(GL_TEXTURE_2D, id);
}

/// Those that the driver may forget.
static std::vector<const Texture*>& loaded() {
    static auto& loaded = *new std::vector<const Texture*>; // outlives every other static
    return loaded;
}

Texture::~Texture() { std::erase(loaded(), this); }

unsigned Texture::id() const {
    lastUse_ = clocks().engine();
    if (!handle_) upload();
    return handle_;
}

void Texture::forgetUnused(double seconds) {
    std::erase_if(loaded(), [seconds](const Texture* texture) {
        // With 120 seconds and the clock at 200, a last use at 70 is forgotten and one at 80
        // stays.
        if (clocks().engine() - texture->lastUse_ <= seconds) return false;
        texture->handle_ = {};
        return true;
    });
}

/// How the driver calls a format.
struct PixelLayout {
    unsigned kind, channels, number;
    size_t bytes;
};
static PixelLayout layoutOf(Texture::Format format) {
    switch (format) {
    case Texture::Format::R8: return {GL_R8, GL_RED, GL_UNSIGNED_BYTE, 1};
    case Texture::Format::Shadow: return {GL_DEPTH_COMPONENT16, GL_DEPTH_COMPONENT, GL_UNSIGNED_SHORT, 2};
    // Stored with 24 bits but sent as 32-bit numbers, hence 4 bytes.
    case Texture::Format::Depth: return {GL_DEPTH_COMPONENT24, GL_DEPTH_COMPONENT, GL_UNSIGNED_INT, 4};
    default: return {GL_RGBA8, GL_RGBA, GL_UNSIGNED_BYTE, 4};
    }
}

void Texture::upload() const {
    // Both functions run before the handle is made: they may bind textures of their own, and if
    // one throws, the next id() tries again.
    const Picture picture = load_ ? load_() : Picture();
    const std::shared_ptr<const RenderTarget> drawn = draw_ ? draw_() : nullptr;
    handle_ = {glGenTextures, glDeleteTextures};
    bind(handle_);
    // Rows follow each other without gaps. At the usual alignment of 4, an R8 row of 5 pixels
    // would be read as 8 bytes.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    auto [kind, channels, number, bytes] = layoutOf(format_);
    // All levels at once, or the driver would make room anew for the smaller ones.
    int levels = filter_ == Filter::Mipmap ? std::bit_width(unsigned(std::max(width_, height_))) : 1;
    // The levels go down to a single pixel: 300 x 200 has bit_width(300) = 9 of them, 300, 150,
    // 75, 37, 18, 9, 4, 2 and 1 wide.
    glTexStorage2D(GL_TEXTURE_2D, levels, kind, width_, height_);
    // New storage has undefined content, so colours without a picture are filled with zeros, while
    // depths are left as they are.
    const bool isClearedBeforeUse = format_ == Format::Depth || format_ == Format::Shadow;
    if (drawn) {
        drawn->copyTo(*this);
    } else if (!picture.empty() || !isClearedBeforeUse) {
        std::vector<uint8_t> zeros(picture.empty() ? size_t(width_) * size_t(height_) * bytes : 0);
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, width_, height_, channels, number,
                        picture.empty() ? zeros.data() : picture.row(0));
    }
    // One made from a size alone is not listed, as its content could not be had again.
    if ((load_ || draw_) && std::ranges::find(loaded(), this) == loaded().end()) loaded().push_back(this);
    int filter = filter_ == Filter::Nearest ? GL_NEAREST : GL_LINEAR;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    // Levels matter just for shrinking; GL_TEXTURE_MAG_FILTER takes no mipmap filter.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter_ == Filter::Mipmap ? GL_LINEAR_MIPMAP_LINEAR : filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    if (format_ == Format::R8) // seen as white that fades to nothing
        for (int part : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
            glTexParameteri(GL_TEXTURE_2D, unsigned(part), GL_RED);
    if (format_ == Format::Shadow) glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
    // Must come after the first level is filled, as the others are computed from it.
    if (filter_ == Filter::Mipmap) glGenerateMipmap(GL_TEXTURE_2D);
}

void Texture::update(int x, int y, int width, int height, const void* pixels) {
    // id() uploads the whole texture first if the driver lacks it, so there is something to
    // change. What is written here is not part of what load_ or draw_ gives later.
    bind(id());
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    PixelLayout layout = layoutOf(format_);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, layout.channels, layout.number, pixels);
    if (filter_ == Filter::Mipmap) glGenerateMipmap(GL_TEXTURE_2D);
}

} // namespace engine
