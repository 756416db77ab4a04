#pragma once

#include "engine/ui/Graphic.h"

#include <memory>

namespace engine {

class Texture;

/// Shows a texture made while running: a photo, a model's portrait, a code to scan. Draws nothing without one.
class RawImage : public Graphic {
public:
    FIELDS(RawImage)

    const std::shared_ptr<const Texture>& texture() const { return texture_; }
    void setTexture(std::shared_ptr<const Texture> texture);

    void paint(Painter& painter) const override;

private:
    std::shared_ptr<const Texture> texture_;
};

} // namespace engine
