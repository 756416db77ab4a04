#pragma once

#include "game/camera/CameraMoveBase.h"

/// A camera that the player moves over the land: the ground stays under the finger, glides on after a flick, and is
/// seen nearer or from further off with two fingers or the wheel. Limits are soft, and it returns to them.
class DragCamera : public CameraMoveBase {
public:
    FIELDS(DragCamera)

    void EndCamera() override;
    void Execute(float elapsed) override;
    void SetCameraData(const CameraMoveData& data) override;

protected:
    struct FovLimits {
        float nearest, widest;
    };
    virtual FovLimits limitZoomFov() const = 0;
    /// Where the camera gets to with that field of view, as x and z.
    virtual Area camPosLimits(float fov) const = 0;

    void _OnTouchBegin(TouchType type, Vec2 place, Vec2 way) override;
    void _OnTouchMove(TouchType type, Vec2 place, Vec2 way) override;
    void _OnTouchEnd(TouchType type, Vec2 place, Vec2 way) override;
    void _OnZoom(TouchType type, float scale, Vec2 place) override;

private:
    void follow(Vec2 touch);
    void glide(float elapsed);
    void moveCamera();
    Vec3 groundAt(Vec2 touch) const;
    CameraMoveData poseAt(Vec2 place) const;
    float shownFov() const;
    Vec2 shownPlace() const;

    // As the fingers want it, whatever the limits
    Vec2 place_; ///< x and z of the camera
    float fov_ = 30;

    std::optional<Vec3> held_; ///< the ground under the fingers
    Vec2 before_;              ///< where it was in the last frame
    Vec2 speed_;               ///< a second
};
