#pragma once

#include "engine/object/Component.h"

namespace engine {

struct PictureLook;

/// Changes the finished picture of every camera with `effects`, while it runs. It may stand on any object; switched
/// off, it costs nothing.
class PostEffect : public Component {
public:
    FIELDS(PostEffect)
    virtual void addTo(PictureLook& look) const = 0;

protected:
    void onEnable() override;
    void onDisable() override;
};

} // namespace engine
