/*
 * Shows its own object and puts the icon of a grade on it.
 */
#include "game/items/screens/CostumeGradeUI.h"

#include "engine/ui/Image.h"
#include "game/data/rules/Icons.h"

COMPONENT(CostumeGradeUI)

void CostumeGradeUI::SetGrade(CostumeGradeType grade) {
    object().show();
    get<Image>()->setSprite(DefsFunc::GetCostumeGradeIcon(grade));
}
