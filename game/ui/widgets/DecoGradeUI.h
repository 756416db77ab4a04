#pragma once

#include "engine/ui/Text.h"
#include "game/Engine.h"

/// How rare a decoration is: `deco-grade` of the kit.
class DecoGradeUI : public Component {
public:
    FIELDS(DecoGradeUI, _gradeBg, _tfGrade, _objNormalBg, _objSpecialBg)

    void SetDeco(int decoId);
    void SetGrade(int grade);

private:
    Ref<Graphic> _gradeBg;
    Ref<Text> _tfGrade;
    Ref<Object> _objNormalBg, _objSpecialBg; ///< the latter of the rarest
};
