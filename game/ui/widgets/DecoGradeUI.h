#pragma once

#include "engine/ui/Text.h"
#include "game/Engine.h"

/// How rare a decoration is: `deco-grade` of the kit.
class DecoGradeUI : public Component {
public:
    FIELDS(DecoGradeUI, _tfGrade)

    void SetDeco(int decoId);
    void SetGrade(int grade);

private:
    Ref<Text> _tfGrade;
};
