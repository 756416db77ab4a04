#pragma once

#include "game/Engine.h"
#include "game/framework/scene/ContentsThemaType.h"

/// Stands in each content scene and tells when that has started.
class ContentsScene : public Component {
public:
    FIELDS(ContentsScene, mType)

    Scene::ContentsThemaType Type() const { return mType; }
    virtual void OnSceneStart() {}

protected:
    void onStart() override;

private:
    Scene::ContentsThemaType mType = Scene::ContentsThemaType::Loading;
};
