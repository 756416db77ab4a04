#pragma once

#include "game/camera/CameraMoveBase.h"
#include "game/data/Enumerations.h"

/// Stays close to the target of the TargetViewController, wherever that goes. Fingers turn it around the target and
/// zoom in.
class TargetViewCamera : public CameraMoveBase {
public:
    FIELDS(TargetViewCamera, startAngle, startDecoAngle, limitAngle, zoomDistance, bokehFocalLength,
           rotationSensitivity, rotationSpeed, menuOffsetY)
    static constexpr float MaxBokehFocalLength = 300;

    Vec3 startAngle{25, 0, 0}, startDecoAngle{45, 0, 0};
    Vec2 limitAngle{5, 60}; ///< the lowest and the highest pitch
    float bokehFocalLength = 220;
    Vec2 rotationSensitivity{1, 1}; ///< times the speed: degrees for a hundred units of the screen
    float rotationSpeed = 5;        ///< how fast it follows the finger
    // For each type of target
    std::vector<float> zoomDistance;
    std::vector<float> menuOffsetY; ///< how much lower it looks above a menu, while it sees the most

    CameraStateType cameraStateType() const override { return CameraStateType::TargetView; }
    void Execute(float elapsed) override;
    void SetCameraData(const CameraMoveData& data) override;

    TargetViewTargetType GetTargetType() const;
    Vec3 StartAngle(TargetViewTargetType type) const {
        return type == TargetViewTargetType::DecoObject ? startDecoAngle : startAngle;
    }
    float GetZoomDistnace(TargetViewTargetType targetType) const;
    float GetZoomDistnace() const { return GetZoomDistnace(GetTargetType()); }
    /// Blurs what is nearer or further than the target.
    void FocusOnTarget() const;

    /// From now on it wants to look at the target from there.
    void StartTargetView(Vec3 angles, float fov);
    /// Goes round to where the face of the guest is seen.
    void FaceTarget();
    /// Goes round there at its pace, wherever fingers have turned it.
    void ReturnToFace();
    void StopTargetView();
    /// Goes on to where the fingers or a face that has turned away want it, also while it still flies there.
    void Turn(float elapsed);
    CameraMoveData PoseAtTarget() const;
    /// Shows the pose; after the target was moved by hand, one on the way there.
    void Approach(CameraMoveData pose, float elapsed);
    void SetDecoMove(bool bDecoMove) { _isDecoControll = bDecoMove; }

    /// Whether a menu covers the lower part of the screen, from now on.
    void MenuTargetViewStart(bool isOn, TargetViewTargetType menuTargetType);
    /// Moves the target out of the menu's way within a second, once it has the camera. Fingers wait meanwhile.
    void MoveOffsetY(bool isOn);

protected:
    void _OnTouchBegin(TouchType type, Vec2 place, Vec2 way) override;
    void _OnTouchMove(TouchType type, Vec2 place, Vec2 way) override;
    void _OnZoom(TouchType type, float scale, Vec2 place) override;

private:
    void _FollowFace(float elapsed);
    Routine _CoMoveOffsetY(bool isOn);
    void _KeepPitchAbove(float lowest);
    float _LowestPitch() const;

    Vec3 _wantedAngles, _angles; ///< where the fingers want it, and where it is
    float _fov = 30;
    std::optional<Vec2> _way; ///< of the finger until the last frame
    bool _isZooming = false, _isDecoControll = false;
    bool _isTurnedByHand = false; ///< then it stays at the angle that the player chose
    float _faceHiddenFor = 0;     ///< seconds

    bool _isMenuOffset = false;
    TargetViewTargetType _menuTargetType = TargetViewTargetType::Traveler;
    float _menuShare = 0; ///< of the way that the menu asks for
    Routine _menuMove;
};
