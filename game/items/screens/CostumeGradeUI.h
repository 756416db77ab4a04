#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// How rare a costume is: `costume-grade`.
class CostumeGradeUI : public Component {
public:
    FIELDS(CostumeGradeUI)

    void SetGrade(CostumeGradeType grade);
};
