/*
 * Fills one entry for what a box of costumes gave. The reward overload chooses between a costume
 * turned into something else, a plain costume, an item or coin, and hiding the entry. Each case
 * that is shown passes through the first Init, which resets color, alpha, grade and refund, so
 * that a reused entry keeps nothing old. _ShowCostume then overrides what differs for a costume.
 */
#include "game/items/screens/CostumeRewardInfo.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/screens/CostumeGradeUI.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(CostumeRewardInfo)

using DefsValue::E_RewardType;

void CostumeRewardInfo::Init(Asset<Sprite> icon, const Phrase& text, int count) {
    object().show();
    itemImg->setSprite(icon);
    itemNameTxt->showPhrase(text);
    itemNameTxt->font()->setColor(DefsFunc::GetCostumeNameColor(CostumeGradeType::Common));
    noteTxt->showPlain("{0}", count);
    noteTxt->font()->setAlpha(1);
    gradeUI->object().hide();
    refundObj->hide();
}

void CostumeRewardInfo::Init(const DefsValue::RewardInfo& reward) {
    // Here BeforeRewardId is the costume that was drawn, while RewardId and RewardCount tell what
    // the player gets for it.
    if (reward.BeforeRewardType == E_RewardType::RandomCostume) {
        _ShowCostume(reward.BeforeRewardId);
        // This has to follow _ShowCostume, whose call to Init hides refundObj.
        refundObj->show();
        refundItemImg->setSprite(DefsFunc::GetRewardIcon(E_RewardType::Item, reward.RewardId));
        refundItemCountTxt->showPlain("×{0}", reward.RewardCount);
    } else if (CSVDataManager::Instance().GetCostumeData(reward.RewardId)) {
        _ShowCostume(reward.RewardId);
    } else if (reward.RewardType == E_RewardType::Item || reward.RewardType == E_RewardType::RainbowCoin) {
        DefsFunc::IconAndName look = DefsFunc::GetRewardInfo(reward.RewardType, reward.RewardId);
        Init(look.icon, look.name, reward.RewardCount);
    } else {
        object().hide();
    }
}

void CostumeRewardInfo::_ShowCostume(int costumeId) {
    const CSVData::CostumeData& costume = *CSVDataManager::Instance().GetCostumeData(costumeId);
    // The default count of 1 lands in noteTxt for a moment; the traveler's name replaces it below.
    Init(costume.GetIcon(), costume.GetLocalName());
    itemNameTxt->font()->setColor(DefsFunc::GetCostumeNameColor(costume.grade));
    noteTxt->showPhrase(CSVDataManager::Instance().GetTravelerData(costume.traveler_id)->GetLocalName());
    noteTxt->font()->setAlpha(LocalUserInfo::Instance()->IsHaveTraveler(costume.traveler_id) ? 1 : 0.5f);
    gradeUI->SetGrade(costume.grade);
}
