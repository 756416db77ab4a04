#pragma once

#include "engine/motion/timeline/Director.h"
#include "game/Engine.h"

class TravelPlace;

namespace DefsCustomDics {
struct CamBaseInfo {
    Vec3 pos, rot;
    float fov = 30;
    FIELDS(CamBaseInfo, pos, rot, fov)
};
using CamPreviewInfo = CamBaseInfo;
struct CamInfo {
    CamBaseInfo baseInfo;
    FIELDS(CamInfo, baseInfo)
};
} // namespace DefsCustomDics

/// What stands in the world for a row of TravelAreaData. It is shown from when that opens.
class TravelArea : public Component {
public:
    FIELDS(TravelArea, areaId, startPosition, startScale, targetViewPivot, _uiPosition, _uiOpenPosition, withPlace,
           startAniDirector, waitTimeForLoopStart, notUseCutSceneCam, camInfo, camPreviewInfo, levelUpEffect)

    int areaId = 0;
    Vec3 startPosition, startScale{1, 1, 1};
    Ref<Object> targetViewPivot; ///< what the camera looks at above its result
    bool withPlace = true;       ///< it appears in the timeline of its place
    // Otherwise
    OptionalRef<Director> startAniDirector;
    float waitTimeForLoopStart = 0; ///< without a timeline
    bool notUseCutSceneCam = false; ///< the game's own camera has a look from `camInfo` meanwhile
    DefsCustomDics::CamInfo camInfo;

    DefsCustomDics::CamPreviewInfo camPreviewInfo; ///< from where it is seen before it is bought
    OptionalRef<Object> levelUpEffect;

    void Init(TravelPlace& parentPlace);
    Ref<TravelPlace> travelPlace() const { return _travelPlace; }
    /// Lets the area appear. `placeOpened` tells that its place was there before.
    void DoStartAni(bool placeOpened, Callback<void()> endCall);
    void DoStartTravelSpotUpdate();
    void DoLoopAni(); ///< plays all timelines in it that repeat
    void PlayLevelUpEffect();

    Vec3 GetUIPosition() const;
    Vec3 GetUIOpenPosition() const;

private:
    void onEnable() override;
    float _BeginToAppear();
    Routine _CoLevelUpEffect();

    OptionalRef<Object> _uiPosition, _uiOpenPosition;
    Ref<TravelPlace> _travelPlace;
};
