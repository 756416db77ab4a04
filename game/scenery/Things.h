#pragma once

#include "game/Engine.h"

namespace engine {
class MeshRenderer;
}

/// Each object inside it is a thing of its own, which doesn't melt into the land: it pops up by itself, guests walk
/// around it or over it, and it fades when it stands before what the camera looks at.
class Things : public Component {
public:
    FIELDS(Things)

    /// Whether a mesh below it is a solid piece of a thing: no water, no particle and no guest.
    static bool Owns(const MeshRenderer& mesh);

private:
    void onRead() override;
};
