#pragma once

#include "game/camera/CameraMoveBase.h"

/// A camera that the player moves over the land: the ground stays under the finger, glides on after a flick, and is
/// seen nearer or from further off with two fingers or the wheel. Limits are soft, and it returns to them. Where
/// the game puts it, it stays, also beyond them, until the player moves it.
class DragCamera : public CameraMoveBase {
public:
    FIELDS(DragCamera, bounceSensitivity, moveSpeed)

    float bounceSensitivity = 10; ///< how far a finger can pull it beyond its limits
    float moveSpeed = 5;          ///< how fast it comes to rest

    void EndCamera() override;
    void Execute(float elapsed) override;
    void SetCameraData(const CameraMoveData& data) override;
    /// Forgets the fingers, and goes on from that pose when it has the camera.
    void RestAt(const CameraMoveData& pose);
    CameraMoveData Aim() const override { return poseAt(shownPlace()); }

protected:
    /// Where the camera gets to with that field of view, as x and z.
    virtual Area _CamPosLimits(float fov) const = 0;
    /// Where it comes to rest when a drag ends there, that far aside from where it began; 0 if it led up or down.
    virtual Vec2 _Rest(Vec2 place, float /*aside*/) const { return place; }
    CameraMoveData poseAt(Vec2 place) const;
    /// What becomes of the field of view in a frame of a drag.
    virtual float _DraggedFov(float fov) const { return fov; }

    void _OnTouchBegin(TouchType type, Vec2 place, Vec2 way) override;
    void _OnTouchMove(TouchType type, Vec2 place, Vec2 way) override;
    void _OnTouchEnd(TouchType type, Vec2 place, Vec2 way) override;
    void _OnZoom(TouchType type, float scale, Vec2 place) override;

private:
    void takeOver();
    void follow(Vec2 touch);
    void letGo(Vec2 way = {});
    void glide(float elapsed);
    Vec3 groundAt(Vec2 touch) const;
    Vec2 shownPlace() const;

    // As the fingers want it, whatever the limits
    Vec2 place_; ///< x and z of the camera
    float fov_ = 30;

    bool isPlayers_ = false; ///< fingers have moved it since the game last did
    // How far beyond the limits they found it. That fades once they let go.
    Vec2 beyond_;
    float beyondFov_ = 0;

    std::optional<Vec3> held_; ///< the ground under the fingers
    bool hasZoomed_ = false;   ///< since the first of them came down
    Vec2 before_;              ///< where it was in the last frame
    Vec2 speed_;               ///< a second
    Vec2 from_;                ///< where the last drag began
    Vec2 goal_;                ///< where it comes to rest
};
