#pragma once

#include "engine/math/Vector.h"
#include "engine/render/GpuHandle.h"
#include "engine/render/Picture.h"

#include <memory>

namespace engine {

/// A picture for drawing. `Asset<Texture>` loads one from a PNG or WebP file of the content.
class Texture {
public:
    enum class Format { RGBA8, R8, Depth, Shadow }; ///< shaders read a Shadow as a sampler2DShadow
    enum class Filter { Nearest, Linear, Mipmap };

    /// Zero everywhere.
    Texture(int width, int height, Format format = Format::RGBA8, Filter filter = Filter::Linear);
    explicit Texture(Picture picture, Filter filter = Filter::Mipmap);
    static std::shared_ptr<const Texture> load(const std::string& path);

    int width() const { return width_; }
    int height() const { return height_; }
    Vec2 size() const { return {float(width_), float(height_)}; }

    /// Replaces a part, its lower left corner at x, y; `pixels` has its rows one after another, from the bottom up.
    void update(int x, int y, int width, int height, const void* pixels);
    void setRepeating(bool repeating);

    /// The driver's name of it. Made at first use, so that content can be loaded without a window.
    unsigned id() const;

private:
    friend class RenderTarget;
    void upload() const;

    int width_, height_;
    Format format_;
    Filter filter_;
    mutable Picture waiting_; ///< until the driver has it
    mutable GpuHandle handle_;
};

} // namespace engine
