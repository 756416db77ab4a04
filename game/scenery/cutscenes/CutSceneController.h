#pragma once

#include "engine/motion/Motion.h"
#include "engine/motion/timeline/Director.h"
#include "engine/object/Hold.h"
#include "engine/render/Camera.h"
#include "game/framework/loop/GameController.h"

class CineCamFollowMainCam;

/// Plays timelines that take the view and the screens away from the player, and gives both back however they end.
class CutSceneController : public GameController<CutSceneController> {
public:
    FIELDS(CutSceneController)

    /// With `openPlace` the game's camera learns of the new place half way. That camera stays where the timeline ends,
    /// until `endAction` sends it on.
    void StartTimeLineCutScene(Director& cutSceneDirector, bool closeUI, bool openPlace, Callback<void()> endAction);
    void StartTimeLineCutSceneByTraveler(Director& cutSceneDirector, Callback<void()> endAction);
    void StopTimeLineCutSceneBySkipInfo(Director& director);

    bool IsPlaying() const { return !_currentPlayInfo.empty(); }
    static bool HasCamera(const Director& director);

private:
    struct Playing {
        Ref<Director> director;
        Callback<void()> endAction;
        Ref<Camera> camera; ///< none: the game's own goes on
        Ref<CineCamFollowMainCam> follow;
        bool closeUI = false;
        Motion endCutSceneSeq;
        Hold backKey;
    };

    void onDestroy() override;
    Playing* _Find(Ref<Director> director);
    Playing& _Start(Director& director, bool closeUI, Callback<void()> endAction);
    static void _SetCineCamData(Playing& scene);
    void _WaitAtCineCam(Ref<Director> director, bool openPlace);
    void _End(Ref<Director> director);
    void _ShowOrHideScreens();

    std::vector<Playing> _currentPlayInfo;
    Motion _fading; ///< of the screens
};
