/*
 * Lets an area appear and keeps it running afterwards. Init has to come first, since the appearing
 * reads the place that it stores. DoStartAni finds how long the appearing lasts, waits that long,
 * then starts spots and repeating timelines before it reports the end.
 */
#include "game/scenery/TravelArea.h"

#include "engine/motion/Sequence.h"
#include "engine/particles/Emitter.h"
#include "game/camera/CameraManager.h"
#include "game/scenery/Spots.h"
#include "game/scenery/TravelPlace.h"

COMPONENT(TravelArea)

void TravelArea::Init(TravelPlace& parentPlace) {
    _travelPlace = &parentPlace;
    transform().setLocalPosition(startPosition);
    transform().setLocalScale(startScale);
}

void TravelArea::onEnable() {
    if (levelUpEffect) levelUpEffect->hide();
}

/// Gives the seconds until it is there.
float TravelArea::_BeginToAppear() {
    // An area that comes with its place plays nothing itself: it takes over the length of the
    // place's timeline, or 0 without one.
    if (withPlace) return _travelPlace->startAniDirector ? _travelPlace->startAniDirector->length() : 0;
    if (!startAniDirector) return waitTimeForLoopStart;
    startAniDirector->play();
    return startAniDirector->length();
}

void TravelArea::DoStartAni(bool placeOpened, Callback<void()> endCall) {
    const float seconds = _BeginToAppear();
    sequence().wait(seconds).call(this, [this, endCall] {
        DoStartTravelSpotUpdate();
        DoLoopAni();
        endCall();
        // Only an area that appears alone renews the walkable graph here.
        if (!withPlace) _travelPlace->UpdateGraphData();
    });
    const auto& [pos, rot, fov] = camInfo.baseInfo;
    if (placeOpened && !withPlace && notUseCutSceneCam)
        CameraManager::Instance()->DoAutoCamMove(pos, rot, fov, seconds);
}

void TravelArea::DoStartTravelSpotUpdate() { startSpotsOf(*this); }

void TravelArea::DoLoopAni() {
    for (const Ref<Director>& director : object().findAll<Director>())
        if (director->atEnd == AtEnd::Repeat) director->play();
}

void TravelArea::PlayLevelUpEffect() {
    // A call while the effect still shows does nothing, so two runs can't overlap and hide each
    // other's effect early.
    if (levelUpEffect && !levelUpEffect->active()) _CoLevelUpEffect();
}

Routine TravelArea::_CoLevelUpEffect() {
    levelUpEffect->show();
    co_await gameSeconds(1);
    levelUpEffect->hide();
}

Vec3 TravelArea::GetUIPosition() const { return (_uiPosition ? _uiPosition->transform() : transform()).position(); }

Vec3 TravelArea::GetUIOpenPosition() const {
    return _uiOpenPosition ? _uiOpenPosition->transform().position() : GetUIPosition();
}
