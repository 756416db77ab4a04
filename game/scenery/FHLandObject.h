#pragma once

#include "engine/motion/timeline/Director.h"
#include "game/scenery/BaseFhLandObject.h"

/// A place, a landmark or a piece of the player's island, with the timelines that play on it.
class FHLandObject : public BaseFhLandObject {
public:
    FIELDS(FHLandObject, startPosition, startAngle, startScale, cutSceneCamBox, startAniDirector)

    Vec3 startPosition, startAngle, startScale{1, 1, 1};
    OptionalRef<Object> cutSceneCamBox; ///< holds the cameras of its timelines
    OptionalRef<Director> startAniDirector;
    Ref<Director> currentAniDirector; ///< the event that plays now

    void Init(int id) override;
    /// It has appeared. With `updateGraph` it did so just now, and guests don't know yet where they can walk.
    virtual void OnStartComplete(bool) {}

    void DoStartAni(bool openPlace, Callback<void()> onComplete = {});
    /// False when it has no such event, or another one plays.
    bool DoEventAni(int id, bool closeUI, Callback<void()> endCall = {});
    /// Plays the scene of an arrival, which nothing holds up.
    bool DoTravelerEventAni(int id, Callback<void()> endCall);
    Ref<Director> EventDirector(int id) const; ///< that of event 3 is on the object "event3"
    /// Puts back all that its timelines move.
    void SetTimeLineObjsInit();

protected:
    void _DoOnOffCutSceneCamBox(bool onOff);
    void _TakeStartPose();

    int _id = 0;

private:
    /// Gives what is to be done at its end.
    Callback<void()> _BeginEvent(const Director& director, Callback<void()> endCall);
};
