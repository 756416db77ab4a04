/*
 * Lets textures be drawn into and switches between them and the window. The framebuffer is made at
 * the first bind, so creating a target only prepares its textures. Reading and copying bind the
 * target themselves, while dropping the depth acts on whatever is bound. Emptying the window just
 * leaves a mark, which the next bindWindow turns into a clear.
 */
#include "engine/render/RenderTarget.h"

#include "engine/device/Window.h"
#include "engine/fields/Error.h"

#include <GLES3/gl3.h>

namespace engine {

RenderTarget::RenderTarget(int width, int height, Holds holds, Texture::Format format)
    : width_(width)
    , height_(height) {
    // A shadow target has no colour and a colour target no depth; asking for the one that is
    // absent throws, as the optional is empty.
    if (holds != Holds::Shadow) color_.emplace(width, height, format);
    if (holds == Holds::ColorAndDepth) depth_.emplace(width, height, Texture::Format::Depth, Texture::Filter::Nearest);
    if (holds == Holds::Shadow) depth_.emplace(width, height, Texture::Format::Shadow);
}

void RenderTarget::make() const {
    frame_ = {glGenFramebuffers, glDeleteFramebuffers};
    glBindFramebuffer(GL_FRAMEBUFFER, frame_);
    auto attach = [](unsigned place, const std::optional<Texture>& texture) {
        if (texture) glFramebufferTexture2D(GL_FRAMEBUFFER, place, GL_TEXTURE_2D, texture->id(), 0);
    };
    attach(GL_COLOR_ATTACHMENT0, color_);
    attach(GL_DEPTH_ATTACHMENT, depth_);
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE)
        throw Error("the graphics chip can't draw into a texture");
}

void RenderTarget::bind() const {
    if (!frame_) make();
    glBindFramebuffer(GL_FRAMEBUFFER, frame_);
    glViewport(0, 0, width(), height());
}

// Call it after the last drawing into this target and before another is bound.
void RenderTarget::dropDepth() const {
    constexpr unsigned depth = GL_DEPTH_ATTACHMENT;
    glInvalidateFramebuffer(GL_FRAMEBUFFER, 1, &depth);
}

void RenderTarget::copyTo(const Texture& texture) const {
    const GpuHandle frame(glGenFramebuffers, glDeleteFramebuffers);
    // Binds the target for both reading and drawing; the next line then replaces the drawing side
    // alone. The other way round, this would undo it. Once the temporary framebuffer is deleted,
    // the drawing side falls back to framebuffer 0, so bind again before drawing.
    bind();
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, frame);
    glFramebufferTexture2D(GL_DRAW_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.id(), 0);
    glBlitFramebuffer(0, 0, width(), height(), 0, 0, texture.width(), texture.height(), GL_COLOR_BUFFER_BIT, GL_LINEAR);
}

static bool hasOldWindow = false;
void RenderTarget::emptyWindow() { hasOldWindow = true; }

void RenderTarget::bindWindow() {
    Vec2 size = window().size();
    glBindFramebuffer(GL_FRAMEBUFFER, window().framebuffer());
    glViewport(0, 0, int(size.x), int(size.y));
    // Taking the mark back makes the first bind after emptyWindow the one that clears; later
    // cameras keep what is already drawn.
    if (!std::exchange(hasOldWindow, false)) return;
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

static Picture readPixels(int width, int height) {
    Picture picture(width, height);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    // OpenGL delivers the bottom row first, just as a Picture keeps them, so nothing is flipped.
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, picture.row(0));
    return picture;
}

Picture RenderTarget::read() const {
    bind();
    return readPixels(width(), height());
}

Picture readWindow() {
    Vec2 size = window().size();
    // Not by bindWindow, which might clear the very picture that is to be read.
    glBindFramebuffer(GL_FRAMEBUFFER, window().framebuffer());
    return readPixels(int(size.x), int(size.y));
}

} // namespace engine
