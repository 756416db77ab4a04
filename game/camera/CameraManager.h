#pragma once

#include "engine/render/effects/BlackAndWhite.h"
#include "engine/render/effects/Blur.h"
#include "engine/render/effects/DepthOfField.h"
#include "engine/render/effects/Outline.h"
#include "game/camera/CameraColumns.h"
#include "game/camera/CameraMoveBase.h"
#include "game/camera/CameraViewType.h"
#include "game/camera/TargetViewController.h"
#include "game/shell/GameController.h"

class CameraMoveController;

/// The one authority over what the player sees of the world. It stands on the camera, beside all modes that may move
/// it, and lets one of them do so.
class CameraManager : public GameController<CameraManager> {
public:
    FIELDS(CameraManager)

    // What else stands on the camera
    Ref<TargetViewController> targetViewController;
    Ref<CameraMoveController> cameraMoveController;
    Ref<Outline> outlineFeature;
    Ref<Blur> blurFeature;
    Ref<DepthOfField> bokehFeature;
    Ref<BlackAndWhite> blackAndWhiteFeature;

    void SyncData() override;
    Ref<Camera> mainCamera() const { return get<Camera>(); }

    // Who moves it
    Ref<CameraMoveBase> CurrentCamera() const { return _currentCamera; }
    template <class Mode> Mode& mode() const { return *get<Mode>(); }
    void ChangeCamera(CameraStateType type);
    /// The mode that has it already goes there without starting anew.
    void ChangeCamera(CameraStateType type, const CameraMoveData& data);
    /// Ends all flights, where they are.
    void AllStopCameraMove();
    void BlockCameraUpdate(bool block) { _updateBlock = block; }

    // What it sees
    /// Whoever has moved the camera calls it, so that the world follows, once in this frame.
    void UpdateCameraView() { _isViewChanged = true; }
    CameraViewType CameraView() const { return _cameraView; }
    void SetCameraView(CameraViewType view);
    bool IsTargetView() const { return targetViewController && targetViewController->IsTargetView(); }

    // The places that it flies over
    const CameraColumns& columns() const { return _columns; }
    const PlaceCameraData& CurrentPlaceCameraData() const { return *_currentPlaceCameraData; }
    void UpdateCameraDataByOpenPlace();
    void UpdateCameraDataByOpenPlace(Ref<PlaceCameraData> data);
    void AddPlaceCameraData(Ref<PlaceCameraData> data) { _columns.Add(data); }
    void RemovePlaceCameraData(Ref<PlaceCameraData> data) { _columns.Remove(data); }
    /// Where the current place is seen best.
    CameraMoveData GetOriginDataByDefaultCamera() const;

    // Effects on the whole picture
    void ToggleOutline(bool enable) { _Toggle(outlineFeature, enable); }
    void ToggleBlur(bool enable) { _Toggle(blurFeature, enable); }
    void ToggleBlackAndWhite(bool enable) { _Toggle(blackAndWhiteFeature, enable); }
    /// Only what is at its distance is sharp. Nothing is blurred while that is not possible.
    void ToggleBokeh(bool enable) { _Toggle(bokehFeature, enable && _possibleBokeh); }
    void SetBokehDistance(float distance) {
        if (bokehFeature) bokehFeature->focusDistance = distance;
    }
    void SetPossibleBokeh(bool possible) { _possibleBokeh = possible; }

    /// Another camera shows the world.
    void DoOnOffCineMachine(bool cineCamOn);

protected:
    void onCreate() override;
    void onLateFrame() override;

private:
    template <class Effect> static void _Toggle(Ref<Effect> effect, bool enable) {
        if (effect) effect->setEnabled(enable);
    }
    void _ReportView();
    CameraMoveBase& _Mode(CameraStateType type) const;

    Ref<CameraMoveBase> _currentCamera;
    CameraColumns _columns;
    Ref<PlaceCameraData> _currentPlaceCameraData;
    CameraViewType _cameraView = CameraViewType::Normal;
    bool _possibleBokeh = true, _updateBlock = false, _isViewChanged = false;
};
