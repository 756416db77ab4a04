/*
 * Shows one traveler: the fixed facts of its table row and the letters its happiness has opened.
 * OnOpenStart takes the actor from the parameter, and InfoInit, _LetterInit and _OnClickLetter
 * read it from _baseActor afterwards. The letters are filled again when a letter's reward is
 * announced, the rest only on opening.
 */
#include "game/travelers/screens/TravelerDetailUI.h"

#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/TravelerData.h"
#include "game/state/records/TravelerRecords.h"
#include "game/travelers/TravelerTexts.h"
#include "game/travelers/screens/LetterButton.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/widgets/HashTagController.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(TravelerDetailUI)

void TravelerDetailUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideTopBar());
    auto opened = param.as<UI::UIParamBaseActor>();
    // Without an actor the window stays unfilled and doesn't listen for rewards, because InfoInit
    // and _LetterInit use _baseActor unchecked.
    if (!opened || !opened->baseActor) return;
    _baseActor = opened->baseActor;
    InfoInit();
    _LetterInit();
    Listen(eMESSAGE_CODE::TravelerLetterReward, &TravelerDetailUI::_LetterInit);
}

void TravelerDetailUI::InfoInit() {
    const CSVData::TravelerData& row = _baseActor->TableData();
    nameText->show(row.local_name);
    descriptionText->show(row.local_desc);
    travelerIcon->setSprite(row.UiIcon());
    happinessLevelIcon->setSprite(DefsFunc::GetHappyLevelIcon(_baseActor->HappinessLevel().GetHappinessLevel()));
    vipObj->setShown(row.grade == DefsValue::E_TravelerGrade::Vip);
    vipSkillText->showPhrase(TravelerTexts::skill(row));
    tagUIController->Init(TravelerTexts::tags(row));
    showSlots(*materialItemIcon, int(row.wanted_material_id.size()), [&](Object& slot, int index) {
        const int id = row.wanted_material_id[size_t(index)];
        slot.find<Image>()->setSprite(CSVDataManager::Instance().GetMaterialData(id)->GetIcon());
    });
}

void TravelerDetailUI::_LetterInit() {
    const CSVData::TravelerData& row = _baseActor->TableData();
    lettersObj->setShown(row.Happy_Level_Max() > 0);
    // Wipes the hint that a tap on a letter still out of reach left behind.
    lockDescText->showPlain("");
    openLetterNumTxt->showPlain("{0}/{1}", _baseActor->HappinessLevel().GetHappinessLevel(), row.Happy_Level_Max());
    // Letters are counted from 1, slots from 0: slot 0 carries letter 1, which needs happiness
    // level 1.
    showSlots(*letterButton, row.Happy_Level_Max(), [&](Object& slot, int index) {
        slot.get<LetterButton>()->Init(*_baseActor, index + 1, {this, &TravelerDetailUI::_OnClickLetter});
    });
}

void TravelerDetailUI::_OnClickLetter(int level) {
    // At level 2 a tap on letter 3 only shows what it takes, while letters 1 and 2 open.
    if (level > _baseActor->HappinessLevel().GetHappinessLevel())
        return lockDescText->show("local_travelerdetail_unlock_desc", level);
    UIManager::Instance().Show(E_UIType::LetterUI, UI::UIParamLetterData{_baseActor, level});
}

void TravelerDetailUI::OnClickBtnTravelerList() {
    UIManager::Instance().Show(E_UIType::TravelerBookUI,
                               UI::UIParamTravelerBook{TravelerBookPathInType::TravelerDetail});
}
