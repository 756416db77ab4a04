#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data/rules/Icons.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/effects/IPoolObject.h"

/// A reward that pops up where it was found, rises and fades: `treasure-fly-icon`.
class TreasureFlyIcon : public IPoolObject {
public:
    FIELDS(TreasureFlyIcon, recipeBg, materialImg, countTxt, nameTxt)

    /// `startPos` is a pixel of the screen.
    void StartAni(Vec3 startPos, bool isRecipe, const DefsFunc::IconAndName& found, int count);

protected:
    Ref<Text> countTxt;

private:
    Ref<Object> recipeBg;
    Ref<Image> materialImg;
    Ref<LocalFont> nameTxt;
};
