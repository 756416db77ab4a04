#pragma once

#include "engine/motion/Motion.h"
#include "engine/motion/timeline/Director.h"
#include "engine/render/Camera.h"
#include "game/Engine.h"

/// How the first guest comes to the island. The title follows it.
class IntroCutScene : public Component {
public:
    FIELDS(IntroCutScene, introDirector, cineCam, allSkipBtn, skipBtn)
    OPERATIONS(IntroCutScene, OnClickSkip, OnClickAllSkip)

    void DoStartCutScene();
    void OnClickSkip();
    /// Leads developers past all tutorials.
    void OnClickAllSkip();
    void Close();

private:
    void _End();

    Ref<Director> introDirector;
    Ref<Camera> cineCam;
    Ref<Object> allSkipBtn, skipBtn;
    Motion _endCutSceneSeq;
};
