#pragma once

#include "engine/render/MeshRenderer.h"
#include "game/Engine.h"

/// While the camera is close to somebody or something, whatever stands between the two fades: the things of the places,
/// landmarks and decorations, and other guests before one who is looked at.
class ClearView : public Component {
public:
    FIELDS(ClearView)

    // A subject is 1.2 high, and begins at its feet.

    /// All that could come before a subject whom the camera sees from that far, but for what it stands in or on.
    static std::vector<Ref<MeshRenderer>> PiecesAround(Vec3 subject, float reach);
    /// A seat, a swing or a table belongs to who is at it, but even these must leave the face free unless they surround
    /// it.
    static bool Hides(const MeshRenderer& piece, Vec3 eye, Vec3 subject);
    /// What hides it, now or while the eye turns around it by that many degrees, with all that hangs on that or lies
    /// there.
    static std::vector<Ref<MeshRenderer>> Between(Vec3 eye, Vec3 subject, float turn = 0);
    /// Whether land hides the subject, which doesn't fade.
    static bool IsBehindLand(Vec3 eye, Vec3 subject);

    std::vector<Ref<Object>> stage; ///< of a game in the world: these subjects are seen wherever the camera is

    /// Nothing is half faded on a photo, and nothing comes back on it that the viewfinder didn't show.
    void Finish();

private:
    struct Faded {
        Ref<MeshRenderer> mesh;
        float usual; ///< some are never opaque
        float alpha = 1;
    };

    void onEnable() override { _CoLook(); }
    void onFrame() override;
    Routine _CoLook();
    /// Also at what comes in the way if the camera turns on as it did since the last look, for that many looks.
    void _Look(float looksAhead);
    void _Fade(float seconds);

    std::vector<Ref<MeshRenderer>> _inTheWay;
    float _yaw = 0; ///< of the camera at the last look
    std::vector<Faded> _faded;
    float _faintest = 1; ///< nothing fades further
};
