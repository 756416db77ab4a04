#pragma once

#include "game/camera/CameraMoveBase.h"
#include "game/data/Enumerations.h"

/// Stays close to the target of the TargetViewController, wherever that goes. Fingers turn it around the target and
/// zoom in.
class TargetViewCamera : public CameraMoveBase {
public:
    FIELDS(TargetViewCamera, startAngle, startDecoAngle, limitAngle, limitZoomFov, zoomDistance, menuOffsetY,
           rotationSensitivity, rotationSpeed)

    Vec3 startAngle{25, 0, 0}, startDecoAngle{45, 0, 0};
    Vec2 limitAngle{5, 60}; ///< the lowest and the highest pitch
    Vec2 limitZoomFov{15, 40};
    // For each type of target
    Vec4 zoomDistance{10, 28, 28, 20};
    Vec4 menuOffsetY{-2, -6, -6, -4}; ///< how much lower it looks above a menu, while it sees the most

    Vec2 rotationSensitivity{0.25f, 0.12f}; ///< degrees for each unit of the screen
    float rotationSpeed = 10;               ///< how fast it follows the finger

    CameraStateType cameraStateType() const override { return CameraStateType::TargetView; }
    void Execute(float elapsed) override;

    Vec3 StartAngle(TargetViewTargetType type) const {
        return type == TargetViewTargetType::DecoObject ? startDecoAngle : startAngle;
    }
    float GetZoomDistnace(TargetViewTargetType type) const { return _Of(type, zoomDistance); }

    /// From now on it wants to look at the target from there.
    void StartTargetView(Vec3 angles, float fov);
    CameraMoveData PoseAtTarget();
    /// Whether a menu covers the lower part of the screen.
    void MoveOffsetY(bool isOn) { _isMenuOffset = isOn; }

protected:
    void _OnTouchMove(TouchType type, Vec2 place, Vec2 way) override;
    void _OnTouchEnd(TouchType type, Vec2 place, Vec2 way) override;
    void _OnZoom(TouchType type, float scale, Vec2 place) override;

private:
    CameraMoveData _Pose() const;
    static float _Of(TargetViewTargetType type, Vec4 values);

    Vec3 _wantedAngles, _angles; ///< where the fingers want it, and where it is
    float _fov = 30;
    Vec3 _lookedAt;
    float _menuShare = 0; ///< of the way that a menu asks for
    bool _isMenuOffset = false, _isZooming = false;
    Vec2 _way; ///< of the finger until the last frame
};
