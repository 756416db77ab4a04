/*
 * Fills a traveler's card from its table row and from the player's own record of it, where there
 * is one; the cards built on it call Show first and add their own parts afterwards.
 */
#include "game/travelers/screens/TravelerCard.h"

#include "game/data/rules/Icons.h"
#include "game/data/tables/TravelerData.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

COMPONENT(TravelerCard)

void TravelerCard::Show(const CSVData::TravelerData& row, Callback<void()> onTap) {
    auto record = LocalUserInfo::Instance()->GetLocalTravelerData(row.id);
    const bool isHere = record && TravelerController::Instance()->IsHaveTraveler(row.id);
    object().setName("card" + std::to_string(row.id));
    actorImg->setSprite(row.UiIcon());
    actorNameTxt->show(row.local_name);
    actorNameTxt->font()->setColor(typeColor.at(row.grade == DefsValue::E_TravelerGrade::Vip));
    nameMarkImg->object().setShown(isHere);
    // record is read only behind isHere, which is false when there is none. A traveler whose
    // Happy_Level_Max is 0 has no level to show and gets the mark of its grade.
    nameMarkImg->setSprite(isHere && row.Happy_Level_Max() != 0 ? DefsFunc::GetHappyLevelIcon(record->hlv)
                                                                : TravelerController::GetGradeMarkImage(row.grade));
    hideMark->setShown(isHere && record->isHide);
    SetFaint(isHere && record->isHide);
    get<Button>()->click.set(std::move(onTap));
}
