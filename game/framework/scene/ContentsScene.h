#pragma once

#include "game/Engine.h"
#include "game/framework/scene/ContentsThemaType.h"

/// Stands in each content scene and tells when that has started.
class ContentsScene : public Component {
public:
    FIELDS(ContentsScene, mType)

    Scene::ContentsThemaType Type() const { return mType; }
    std::string SceneName() const { return enumName(mType); }
    virtual void OnSceneStart() {}
    virtual void BackKey() {}

protected:
    void onStart() override { _RegistCurrentScene(); }

private:
    void _RegistCurrentScene();

    Scene::ContentsThemaType mType = Scene::ContentsThemaType::Loading;
};
