#pragma once

#include "engine/content/Asset.h"
#include "engine/math/Color.h"
#include "engine/object/Object.h"
#include "engine/render/Sprite.h"

namespace engine {

class BillboardBatches;

/// A picture in the world that always faces the camera: an icon over a head, a glow around a lamp.
class Billboard : public Component {
public:
    FIELDS(Billboard, sprite, height, color, glow, above)

    Asset<Sprite> sprite; ///< none: a soft dot
    float height = 1;
    Color color;
    float glow = 0;     ///< up to 1: how far it adds its light to what is behind, instead of covering it
    bool above = false; ///< also seen where something stands before it

protected:
    void onEnable() override;
    void onDisable() override;

private:
    friend class Renderer;
    virtual void addTo(BillboardBatches& batches) const;
};

} // namespace engine
