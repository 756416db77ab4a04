#include "game/ui/widgets/DecoGradeUI.h"

#include "engine/ui/Panel.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoObjectData.h"

COMPONENT(DecoGradeUI)

void DecoGradeUI::SetDeco(int decoId) {
    auto deco = CSVDataManager::Instance().GetDecoObjectData(decoId);
    object().setShown(bool(deco));
    if (deco) SetGrade(deco->grade);
}

void DecoGradeUI::SetGrade(int grade) {
    get<Panel>()->setColor(DefsFunc::GetDecoGradeBgColor(grade));
    _tfGrade->setColor(DefsFunc::GetDecoGradeTextColor(grade));
    _tfGrade->setText(DefsFunc::GetDecoGradeConvertString(grade));
}
