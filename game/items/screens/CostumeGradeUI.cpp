#include "game/items/screens/CostumeGradeUI.h"

#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/CostumeData.h"

COMPONENT(CostumeGradeUI)

void CostumeGradeUI::SetGrade(CostumeGradeType grade) {
    object().show();
    get<Image>()->setSprite(DefsFunc::GetCostumeGradeIcon(grade));
}

void CostumeGradeUI::SetCostume(int costumeId) {
    SetGrade(CSVDataManager::Instance().GetCostumeData(costumeId)->grade);
}
