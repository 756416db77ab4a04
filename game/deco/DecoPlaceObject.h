#pragma once

#include "game/camera/CameraColumnParam.h"
#include "game/scenery/FHLandObject.h"
#include "game/scenery/TravelArea.h"

/// One piece of the player's island, with the ground of a theme on it.
class DecoPlaceObject : public FHLandObject {
public:
    FIELDS(DecoPlaceObject, _groundParent, _paramInfoList, camPreviewInfo, cameraStop, price)

    DefsCustomDics::CamPreviewInfo camPreviewInfo; ///< from where it is seen before it is bought
    Vec2 cameraStop;                               ///< the player's camera gets as far as this
    Vec3 price; ///< where that floats, from its middle: in sight, and beside the lobby's buttons, where decorating ends

    int Id() const { return _id; }
    E_LandObjectType LandObjectType() const override { return E_LandObjectType::Custom; }
    void Init(int id) override;
    void OnStartComplete(bool updateGraph) override;
    void SetActivePlace(bool bActive);
    /// A copy of that takes the place of the ground that it had.
    void ApplyThemeObject(const Object& ground);
    void UpdateGraphData();

    /// Its ground as if it were made of cloud; hidden at first, and beside it.
    Object& Preview();
    Vec3 UIPivotPosition() const { return startPosition + price; }

private:
    Ref<Object> _groundParent, _preview;
    std::vector<CameraColumnParam> _paramInfoList;
};
