#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// The big whale. It grows out of its cloud, as white as that at first, and swims for a while.
class WhaleObject : public Component {
public:
    FIELDS(WhaleObject, _blendDelayTime, _blendTime, _scaleTime, _liveTime, _initSize, _minSize, _looks)

    void AppearObject();

private:
    void onDisable() override { _appearing.kill(); }
    float _TargetSize() const;
    void SetBlendObject(float power);

    float _blendDelayTime = 0, _blendTime = 0.5f, _scaleTime = 0.5f, _liveTime = 15; ///< seconds
    float _initSize = 0.1f, _minSize = 0.6f;
    std::vector<Ref<Object>> _looks; ///< by the number that the shop has saved
    Motion _appearing;
};
