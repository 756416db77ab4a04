/*
 * Colours and labels a grade badge and picks one of its two backgrounds. SetDeco finds the grade
 * by decoration id and hands it to SetGrade, with 0 for an id that has no row.
 */
#include "game/ui/widgets/DecoGradeUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoObjectData.h"

COMPONENT(DecoGradeUI)

void DecoGradeUI::SetDeco(int decoId) {
    auto deco = CSVDataManager::Instance().GetDecoObjectData(decoId);
    SetGrade(deco ? deco->grade : 0);
}

void DecoGradeUI::SetGrade(int grade) {
    constexpr int rarest = 5;
    _gradeBg->setColor(DefsFunc::GetDecoGradeBgColor(grade));
    _tfGrade->setColor(DefsFunc::GetDecoGradeTextColor(grade));
    _tfGrade->setText(DefsFunc::GetDecoGradeConvertString(grade));
    _objNormalBg->setShown(grade != rarest);
    _objSpecialBg->setShown(grade == rarest);
}
