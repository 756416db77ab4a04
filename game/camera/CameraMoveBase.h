#pragma once

#include "engine/render/Camera.h"
#include "game/Engine.h"
#include "game/camera/CameraMoveData.h"
#include "game/camera/CameraStateType.h"
#include "game/camera/TouchType.h"

class CameraManager;

/// One way to move the camera beside it. Of all of them the CameraManager lets one have the touches and the frames.
class CameraMoveBase : public Component {
public:
    FIELDS(CameraMoveBase, limitZoomFov, zoomSpeed, zoomSensitivity, zoomInBounceSensitivity, zoomOutBounceSensitivity)

    Vec2 limitZoomFov{15, 40}; ///< the narrowest and the widest field of view
    float zoomSpeed = 4;       ///< how fast it returns between them
    float zoomSensitivity = 1; ///< at 1 the world grows just as the fingers part
    // Degrees that fingers can pull it beyond the widest, and beyond the narrowest
    float zoomInBounceSensitivity = 15, zoomOutBounceSensitivity = 2;

    virtual CameraStateType cameraStateType() const = 0;
    Camera& mainCamera() const { return *get<Camera>(); }

    virtual void StartCamera();
    virtual void EndCamera();
    /// Each frame, with the game time that has passed.
    virtual void Execute(float) {}

    /// Goes there, and on from there.
    virtual void SetCameraData(const CameraMoveData& data) { Show(data); }
    void SetRot(Vec3 rot);
    /// Goes to where the current place is seen best.
    virtual void SetDefaultCamera();
    /// The camera looks from there, whatever the mode has in mind.
    void Show(const CameraMoveData& pose);

    CameraMoveData GetCurrentOriginalCameraData() const;
    /// Where it is, or where it is on its way to.
    virtual CameraMoveData Aim() const { return GetCurrentOriginalCameraData(); }
    /// How this mode would look from there.
    virtual CameraMoveData GetCameraDataConversionByThis(const CameraMoveData& data) const { return data; }

    /// Whether it follows fingers. Every start switches it on.
    void UpdateTouchMoveOnOff(bool isOn) { _isTouchMoveOn = isOn; }
    bool IsTouchMoveOn() const { return _isTouchMoveOn; }

protected:
    /// Places and ways are those of the TouchManager.
    virtual void _OnTouchBegin(TouchType, Vec2, Vec2) {}
    virtual void _OnTouchMove(TouchType, Vec2, Vec2) {}
    virtual void _OnTouchEnd(TouchType, Vec2, Vec2) {}
    virtual void _OnTouchDouble(TouchType, Vec2, Vec2) {}
    virtual void _OnZoom(TouchType, float, Vec2) {}

    // A field of view that fingers want may lie beyond the limits. It is shown less far beyond, and returns.
    float _ZoomedFov(float wanted, float scale) const;
    float _ShownFov(float wanted) const;
    float _SettledFov(float wanted, float elapsed) const;

    CameraManager& _cameraManager() const;

private:
    bool _isTouchMoveOn = false;
};
