#pragma once

#include "engine/math/Vector.h"
#include "engine/render/GpuHandle.h"
#include "engine/render/Picture.h"

#include <functional>
#include <memory>

namespace engine {

class RenderTarget;

/// A picture for drawing. `Asset<Texture>` loads one from a PNG or WebP file of the content.
class Texture {
public:
    enum class Format { RGBA8, R8, Depth, Shadow }; ///< shaders read a Shadow as a sampler2DShadow
    enum class Filter { Nearest, Linear, Mipmap };

    /// Zero everywhere, also once more when the driver has forgotten it.
    Texture(int width, int height, Format format = Format::RGBA8, Filter filter = Filter::Linear);
    explicit Texture(Picture picture);
    /// Loads its picture when it is first drawn with, and once more when the driver has forgotten it.
    Texture(int width, int height, std::function<Picture()> load);
    /// The same with one that never leaves the graphics chip: what `draw` has drawn, scaled to this size, or nothing.
    Texture(int width, int height, std::function<std::shared_ptr<const RenderTarget>()> draw);
    static std::shared_ptr<const Texture> ofFile(const std::string& file, Picture (*read)(const std::string& file));
    static std::shared_ptr<const Texture> load(const std::string& path);
    ~Texture();

    int width() const { return width_; }
    int height() const { return height_; }
    Vec2 size() const { return {float(width_), float(height_)}; }

    /// Replaces a part, its lower left corner at x, y; `pixels` has its rows one after another, from the bottom up.
    void update(int x, int y, int width, int height, const void* pixels);
    /// The driver has nothing of it yet, or no more.
    bool forgotten() const { return !handle_; }

    /// The driver's name of it. Made at first use, so that content can be loaded without a window.
    unsigned id() const;

    /// After each drawn one. The driver forgets what was not drawn with for a while and can be loaded once more, as the
    /// pictures of screens that are closed.
    static void endFrame() { forgetUnused(120); }
    static void forgetUnused(double seconds); ///< 0 for all that the last frame did without

private:
    friend class RenderTarget;
    void upload() const;

    int width_, height_;
    Format format_;
    Filter filter_;
    std::function<Picture()> load_;
    std::function<std::shared_ptr<const RenderTarget>()> draw_;
    mutable GpuHandle handle_;
    mutable double lastUse_ = 0; ///< in engine time
};

} // namespace engine
