#include "engine/render/RenderTarget.h"

#include "engine/device/Window.h"
#include "engine/fields/Error.h"

#include <GLES3/gl3.h>

namespace engine {

RenderTarget::RenderTarget(int width, int height, Depth depth, Texture::Format format)
    : color_(width, height, format)
    , frame_(glGenFramebuffers, glDeleteFramebuffers) {
    unsigned color = color_.id();
    bind();
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, color, 0);
    if (depth == Depth::Buffer) {
        depth_ = {glGenRenderbuffers, glDeleteRenderbuffers};
        glBindRenderbuffer(GL_RENDERBUFFER, depth_);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, depth_);
    }
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE)
        throw Error("the graphics chip can't draw into a texture");
}

void RenderTarget::bind() const {
    glBindFramebuffer(GL_FRAMEBUFFER, frame_);
    glViewport(0, 0, width(), height());
}

void RenderTarget::bindWindow() {
    Vec2 size = window().size();
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glViewport(0, 0, int(size.x), int(size.y));
}

static Picture readPixels(int width, int height) {
    Picture picture(width, height);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, picture.row(0));
    return picture;
}

Picture RenderTarget::read() const {
    glBindFramebuffer(GL_FRAMEBUFFER, frame_);
    return readPixels(width(), height());
}

Picture readWindow() {
    Vec2 size = window().size();
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    return readPixels(int(size.x), int(size.y));
}

} // namespace engine
