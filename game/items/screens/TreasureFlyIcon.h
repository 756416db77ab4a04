#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/ui/effects/IPoolObject.h"

/// A reward that pops up where it was found, rises and fades: `treasure-fly-icon`.
class TreasureFlyIcon : public IPoolObject {
public:
    FIELDS(TreasureFlyIcon, recipeBg, materialImg, countTxt)

    /// `startPos` is a pixel of the screen. Answers after how many seconds the icon is back in its pool.
    float StartAni(Vec3 startPos, bool isRecipe, Asset<Sprite> icon, int count, Callback<void()> endCall = {});

protected:
    Ref<Text> countTxt;

private:
    Ref<Object> recipeBg;
    Ref<Image> materialImg;
};
