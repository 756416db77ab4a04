/*
 * Plays the opening and the events of a land object through CutSceneController, and shows the
 * camera box only while a scene needs it. The opening has a director of its own, while events are
 * found by name among the object's children. Both ways to start an event share _BeginEvent(),
 * which prepares the world and wraps the caller's callback so that the box is hidden before it
 * runs.
 */
#include "game/scenery/FHLandObject.h"

#include "game/actors/InteractiveObjectManager.h"
#include "game/scenery/cutscenes/CutSceneController.h"
#include "game/scenery/cutscenes/SimpleAni.h"

COMPONENT(FHLandObject)

void FHLandObject::Init(int id) {
    currentAniDirector = nullptr;
    _id = id;
    _DoOnOffCutSceneCamBox(false);
}

void FHLandObject::_DoOnOffCutSceneCamBox(bool onOff) {
    if (cutSceneCamBox) cutSceneCamBox->setShown(onOff);
}

void FHLandObject::_TakeStartPose() {
    transform().setLocalPosition(startPosition);
    transform().setLocalAngles(startAngle);
    transform().setLocalScale(startScale);
}

void FHLandObject::DoStartAni(bool openPlace, Callback<void()> onComplete) {
    Callback<void()> end(this, [this, onComplete] {
        _DoOnOffCutSceneCamBox(false);
        OnStartComplete(true);
        onComplete();
    });
    // Without a director the opening ends at once, and onComplete runs before this method returns.
    if (!startAniDirector) return end();
    _DoOnOffCutSceneCamBox(true);
    CutSceneController::Instance()->StartTimeLineCutScene(*startAniDirector, true, openPlace, end);
}

Ref<Director> FHLandObject::EventDirector(int id) const {
    // Event 3 is the child named "event3". Without such a child, or without a director on it, the
    // result is null.
    Ref<Object> found = object().find("event" + std::to_string(id));
    return found ? found->get<Director>() : nullptr;
}

bool FHLandObject::DoEventAni(int id, bool closeUI, Callback<void()> endCall) {
    Ref<Director> director = EventDirector(id);
    // One event at a time: while another plays, the call is refused, and endCall is never called.
    if (!director || currentAniDirector) return false;
    currentAniDirector = director;
    Callback<void()> end = _BeginEvent(*director, std::move(endCall));
    CutSceneController::Instance()->StartTimeLineCutScene(*director, closeUI, false, {this, [this, end] {
                                                                                          // Cleared before the callback, so that endCall can
                                                                                          // start the next event.
                                                                                          currentAniDirector = nullptr;
                                                                                          end();
                                                                                      }});
    return true;
}

bool FHLandObject::DoTravelerEventAni(int id, Callback<void()> endCall) {
    // Neither asks for currentAniDirector nor sets it, so these events and those of DoEventAni()
    // don't hold each other up.
    Ref<Director> director = EventDirector(id);
    if (!director) return false;
    CutSceneController::Instance()->StartTimeLineCutSceneByTraveler(*director,
                                                                    _BeginEvent(*director, std::move(endCall)));
    return true;
}

Callback<void()> FHLandObject::_BeginEvent(const Director& director, Callback<void()> endCall) {
    constexpr int arrivalGroup = 1;
    // Remembered for the end, so that an event without a camera leaves the box as it was.
    const bool hasCamera = CutSceneController::HasCamera(director);
    if (hasCamera) _DoOnOffCutSceneCamBox(true);
    InteractiveObjectManager::Instance().StopCheckActorLOD();
    InteractiveObjectManager::Instance().ForceLODLevel(arrivalGroup);
    return {this, [this, hasCamera, endCall] {
                if (hasCamera) _DoOnOffCutSceneCamBox(false);
                endCall();
            }};
}

void FHLandObject::SetTimeLineObjsInit() {
    // Tracks without a target have nothing to reset.
    for (const auto& track : object().findAll<TimeLine_SimpleAni::SimpleAni_Track>())
        if (track->target) track->target->transform().reset();
}
