#pragma once

#include "engine/render/Texture.h"

namespace engine {

/// A picture that is drawn into, then read as a texture.
class RenderTarget {
public:
    enum class Depth { None, Buffer };
    RenderTarget(int width, int height, Depth depth = Depth::None, Texture::Format format = Texture::Format::RGBA8);

    int width() const { return color_.width(); }
    int height() const { return color_.height(); }
    const Texture& texture() const { return color_; }

    /// What is drawn next goes here, over its whole area.
    void bind() const;
    /// What is drawn next goes to the window.
    static void bindWindow();
    Picture read() const;

private:
    Texture color_;
    GpuHandle frame_, depth_;
};

/// What the window shows, or will show once it is presented.
Picture readWindow();

} // namespace engine
