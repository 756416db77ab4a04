#pragma once

#include "engine/content/Asset.h"
#include "engine/math/Color.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/framework/localization/Phrase.h"

/// How things look and what they are called, the same on every screen. What is missing is none, or an empty text.
namespace DefsFunc {

using engine::Color;
using Icon = engine::Asset<engine::Sprite>;
struct IconAndName {
    Icon icon;
    Phrase name;
};

/// `param` is the id of an event material.
Icon GetMoneyIcon(DefsValue::E_MoneyType moneyType, int param = 0);
Icon GetRewardIcon(DefsValue::E_RewardType rewardType, int id = 0);
Phrase GetRewardName(DefsValue::E_RewardType rewardType, int id);
IconAndName GetRewardInfo(DefsValue::E_RewardType rewardType, int id);
IconAndName GetEventRewardInfo(Event_Reward_Type rewardType, int rewardId, int eventId);
// As the events that run have them
Icon GetTokenIcon();
IconAndName GetPuzzlePieceInfo(int id);
Icon GetGoalRewardIcon(int eventId);

Icon GetSocialRewardIcon(SocialRewardType rewardType, int id);
Icon GetUnlockNoticeIcon(DefsValue::E_UnlockNoticeType noticeType, int id);

Icon GetDecoTypeSprite(DecoObjectType type);
Phrase GetDecoTypeTitle(DecoObjectType type);
std::string GetDecoGradeConvertString(int grade); ///< "C" to "SS"
Color GetDecoGradeBgColor(int grade);
Color GetDecoGradeTextColor(int grade);

Icon GetCostumeGradeIcon(CostumeGradeType grade);
Color GetCostumeNameColor(CostumeGradeType grade);
Phrase GetAccCategoryTitle(AttachPivotType parts);
Icon GetAccessoryMenuIconInfo(AttachPivotType parts);

Icon GetHappyLevelIcon(int level);
Phrase GetUnlockCondtionAreaText(int areaId);

} // namespace DefsFunc
