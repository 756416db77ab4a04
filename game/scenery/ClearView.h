#pragma once

#include "engine/render/MeshRenderer.h"
#include "game/Engine.h"

/// While the camera is close to somebody or something, whatever stands between the two fades: the things of the places,
/// landmarks and decorations, and other guests before one who is looked at.
class ClearView : public Component {
public:
    FIELDS(ClearView)

    /// Of those that are shown, but for what the subject stands in or on. It is 1.2 high, and begins at its feet.
    static std::vector<Ref<MeshRenderer>> Between(Vec3 eye, Vec3 subject);
    /// Which doesn't fade.
    static bool IsBehindLand(Vec3 eye, Vec3 subject);

private:
    struct Faded {
        Ref<MeshRenderer> mesh;
        float usual; ///< some are never opaque
        float alpha = 1;
    };

    void onEnable() override { _CoLook(); }
    void onFrame() override;
    Routine _CoLook();

    std::vector<Ref<MeshRenderer>> _inTheWay;
    std::vector<Faded> _faded;
};
