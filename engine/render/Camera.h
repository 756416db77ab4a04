#pragma once

#include "engine/math/Color.h"
#include "engine/math/Ray.h"
#include "engine/object/Object.h"

#include <memory>
#include <optional>

namespace engine {

class RenderTarget;

/// Draws the world as seen from its object, along +z, while that object is active. There may be several: each draws
/// the layers it is told to, lit by the lights on those layers, one after another.
class Camera : public Component {
public:
    FIELDS(Camera, fieldOfView, near, far, orthographic, height, layers, order, background, ambient, effects, smoothing)

    float fieldOfView = 30; ///< upwards, in degrees
    float near = 0.3f, far = 400;
    bool orthographic = false;
    float height = 10; ///< seen upwards by an orthographic one
    LayerMask layers = allLayers & ~layerBit(uiLayer);
    int order = 0; ///< higher ones draw later, above the others
    /// None: the sky, with its fog. A transparent one shows what earlier cameras drew into the window.
    std::optional<Color> background;
    std::optional<Color> ambient; ///< light from everywhere in place of that of the sky and the ground
    bool effects = false;         ///< those of effects/ that run change its picture
    bool smoothing = true;        ///< of edges
    bool covered = false;         ///< nobody would see its picture, so it draws none

    /// Draws into this instead of the window. Where nothing is drawn it has the colour of the background.
    const std::shared_ptr<RenderTarget>& target() const { return target_; }
    void setTarget(std::shared_ptr<RenderTarget> target) { target_ = std::move(target); }
    Vec2 pixels() const; ///< of its picture

    Mat4 view() const; ///< from the world to the space before the camera
    Mat4 projection() const;

    /// x and y are the pixel where a point of the world is seen, z its distance ahead: below 0 it is behind.
    Vec3 toScreen(Vec3 point) const;
    /// How much of the picture's height a thing fills that is so high.
    float shareOfPicture(Vec3 place, float height) const;
    /// All that is seen at a pixel lies on this, from the near end on.
    Ray rayAt(Vec2 pixel) const;

protected:
    void onEnable() override;
    void onDisable() override;

private:
    std::shared_ptr<RenderTarget> target_;
};

} // namespace engine
