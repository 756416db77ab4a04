#pragma once

#include "engine/render/Texture.h"

#include <optional>

namespace engine {

/// A picture that is drawn into, then read as a texture.
class RenderTarget {
public:
    enum class Holds { Color, ColorAndDepth, Shadow };
    RenderTarget(int width, int height, Holds holds = Holds::ColorAndDepth,
                 Texture::Format format = Texture::Format::RGBA8);

    int width() const { return width_; }
    int height() const { return height_; }
    Vec2 size() const { return {float(width_), float(height_)}; }
    const Texture& texture() const { return color_.value(); }
    /// How far away things are, 0 to 1.
    const Texture& depth() const { return depth_.value(); }

    /// What is drawn next goes here, over its whole area.
    void bind() const;
    /// Nobody will ask how far away things are. To be told at the end of drawing; phones need not keep it then.
    void dropDepth() const;
    /// What is drawn next goes to the window.
    static void bindWindow();
    /// What the window shows is of no more use: it will be black when it is next drawn into. Phones fetch what is kept
    /// of a picture each time that they go on with it.
    static void emptyWindow();
    /// Fills the texture, whatever the size of each is: at half the size, each pixel is the mean of four.
    void copyTo(const Texture& texture) const;
    /// The chip has to end all its work first: for pictures that are kept, never for drawing.
    Picture read() const;

private:
    void make() const;

    int width_, height_;
    std::optional<Texture> color_, depth_;
    mutable GpuHandle frame_;
};

/// What the window shows, or will show once it is presented.
Picture readWindow();

} // namespace engine
