#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// Comes down before a model view while its stage is changed.
class ModelViewChangeCurtain : public Component {
public:
    FIELDS(ModelViewChangeCurtain, curtainImgRectTr, curtainAniMoveTime, curtainWaitTime)

    void ShowCurtain(Callback<void()> changeAction);

private:
    Ref<Object> curtainImgRectTr; ///< as large as this
    float curtainAniMoveTime = 0.25f, curtainWaitTime = 0.1f;
    Motion _drawing;
};
