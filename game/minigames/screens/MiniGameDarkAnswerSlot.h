#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"

/// Somebody who is looked for in the dark, dim until found.
class MiniGameDarkAnswerSlot : public Component {
public:
    FIELDS(MiniGameDarkAnswerSlot, answerImg, specialObj, foundObj)

    void Init(bool isSpecial, Asset<Sprite> picture);
    void EndFindAnswer();

private:
    Ref<Image> answerImg;
    Ref<Object> specialObj, foundObj;
};
