#pragma once

#include "engine/render/effects/BlackAndWhite.h"
#include "engine/render/effects/Blur.h"
#include "engine/render/effects/DepthOfField.h"
#include "engine/render/effects/Outline.h"
#include "game/camera/CameraColumns.h"
#include "game/camera/CameraMoveBase.h"
#include "game/camera/CameraViewType.h"
#include "game/camera/PlaceCameraData.h"
#include "game/camera/TargetViewController.h"
#include "game/framework/loop/GameController.h"

class CameraMoveController;
class PostEffectController;

/// The one authority over what the player sees of the world. It stands on the camera, beside all modes that may move
/// it, and lets one of them do so.
class CameraManager : public GameController<CameraManager> {
public:
    FIELDS(CameraManager, cloudMoveTime)

    float cloudMoveTime = 0.5f; ///< seconds in which the clouds make room

    // What else stands on the camera
    Ref<TargetViewController> targetViewController;
    Ref<CameraMoveController> cameraMoveController;
    Ref<Outline> outlineFeature;
    Ref<Blur> blurFeature;
    Ref<DepthOfField> bokehFeature;
    Ref<BlackAndWhite> blackAndWhiteFeature;

    void SyncData() override;
    void LoadEnd();
    Ref<Camera> mainCamera() const { return get<Camera>(); }

    // Who moves it
    Ref<CameraMoveBase> CurrentCamera() const { return _currentCamera; }
    CameraMoveBase& GetCameraMoveBase(CameraStateType type) const;
    CameraMoveBase& GetDefaultCameraMoveBase() const { return GetCameraMoveBase(CameraStateType::Normal); }
    void ChangeCamera(CameraStateType type);
    /// The mode that has it already goes there without starting anew.
    void ChangeCamera(CameraStateType type, const CameraMoveData& setCameraData);
    /// Ends all flights, where they are.
    void AllStopCameraMove();
    void BlockCameraUpdate(bool block) { _updateBlock = block; }

    // Home, where all who have taken the view bring it back to
    /// The view to come back to: where the player, or a scene since then, has left the camera. Known in every mode.
    CameraMoveData Home() const;
    void SetHome(const CameraMoveData& view);
    /// Sets the view to come back to, with that point in the middle.
    void SetHomeAbove(Vec3 point);

    // Scenes that play by themselves. The player can't move the camera meanwhile.
    /// There, a while to look, and back.
    void DoAutoCamMove(Vec3 endPos, Vec3 endAngle, float endFov, float aniTime);
    /// Flies to that view, and stays there until a mode starts anew.
    void DoAutoCamMoveNotReturn(Vec3 endPos, Vec3 endAngle, float endFov, float aniTime);
    /// Another camera shows the world, with the same effects.
    void DoOnOffCineMachine(bool cineCamOn, Ref<Camera> cineCam = {});

    // What it sees
    /// Whoever has moved the camera calls it, so that the world follows, once in this frame.
    void UpdateCameraView() { _isViewChanged = true; }
    CameraViewType CameraView() const { return _cameraView; }
    void SetCameraView(CameraViewType view);
    void SetCameraViewType(CameraViewType view) { _cameraView = view; } ///< without moving
    bool IsTargetView() const { return targetViewController && targetViewController->IsTargetView(); }

    // The places that it flies over
    const PlaceCameraData& CurrentPlaceCameraData() const { return *_currentPlaceCameraData; }
    void UpdateCameraDataByOpenPlace();
    void UpdateCameraDataByOpenPlace(Ref<PlaceCameraData> data);
    void AddPlaceCameraData(Ref<PlaceCameraData> data) { _columns.Add(data->paramInfoList); }
    void AddPlaceCameraData(const std::vector<CameraColumnParam>& paramInfoList) { _columns.Add(paramInfoList); }
    void RemovePlaceCameraData(Ref<PlaceCameraData> data) { _columns.Remove(data->paramInfoList); }
    std::optional<Vec2> alsoReached; ///< where it gets beyond them, to see the island of the player
    /// The pose with the height and the rotation that the columns give at its place.
    CameraMoveData UpdateCameraParam(const CameraMoveData& pose, Ease easeType) const {
        return _columns.UpdateCameraParam(pose, easeType);
    }
    /// Where the current place is seen best.
    CameraMoveData GetOriginDataByDefaultCamera() const;

    // The clouds around them
    void SetBasicCloudPos();
    /// Lets the clouds drift to where they lie around so many places.
    void ChangeBasicCloudPos(int placeCnt);

    // Effects on the whole picture
    void ToggleOutline(bool enable) { _Toggle(outlineFeature, enable); }
    void ToggleBlur(bool enable) { _Toggle(blurFeature, enable); }
    void ToggleBlackAndWhite(bool enable) { _Toggle(blackAndWhiteFeature, enable); }
    /// Only what is at that distance is sharp; -1 keeps the last one. None of these acts while bokeh is not possible.
    void ToggleBokeh(bool enable, float distance = -1);
    void SetBokehDistance(float distance);
    void SetBokehFocalLength(float focalLength);
    float GetBokehDistance() const { return bokehFeature->focusDistance; }
    bool PossibleBokeh() const { return _possibleBokeh && bokehFeature; }
    void SetPossibleBokeh(bool possible) { _possibleBokeh = possible; }

    // Effects that follow the player's settings
    /// Holds them for all cameras.
    Object& volumeProfile();
    const std::vector<Ref<PostEffectController>>& postEffectControllers() const { return _postEffectControllers; }
    void AddPostEffectController(Ref<PostEffectController> controller);
    void RemovePostEffectController(Ref<PostEffectController> controller);
    void UpdateGraphicOption();
    void UpdateSpecialEffects();
    /// Behind a screen that covers all of the world, nothing of it is drawn.
    void SetWorldCovered(bool isCovered);

protected:
    void onCreate() override;
    void onLateFrame() override;

private:
    template <class Effect> static void _Toggle(Ref<Effect> effect, bool enable) {
        if (effect) effect->setEnabled(enable);
    }
    void _ReportView();

    Ref<CameraMoveBase> _currentCamera;
    CameraColumns _columns;
    Ref<PlaceCameraData> _currentPlaceCameraData;
    CameraViewType _cameraView = CameraViewType::Normal;
    Ref<Object> _volumeProfile;
    std::vector<Ref<PostEffectController>> _postEffectControllers;
    bool _possibleBokeh = true, _updateBlock = false, _isViewChanged = false;
};
