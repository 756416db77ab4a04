/*
 * Stores the base camp's tier, environment level and talents, with one record per talent type, and
 * asks for the bucket to be saved.
 */
#include "game/state/SavedBaseCamp.h"

#include "game/state/LocalUserInfo.h"

using TalentData = DataObject::LocalBaseCampTalentData;

void SavedBaseCamp::SaveBaseCampData() { LocalUserInfo::Instance()->AddSaveList(BASECAMP, false); }
void SavedBaseCamp::SaveBaseCampData(int tier, int envLevel) {
    BaseCamp.tier = tier;
    BaseCamp.envLevel = envLevel;
    SaveBaseCampData();
}

Found<TalentData> SavedBaseCamp::GetLocalTalentData(Talent talentType) {
    return BaseCamp.talentDatas.find(&TalentData::talentType, talentType);
}
TalentData& SavedBaseCamp::CreateLocalTalentData(Talent talentType) {
    SaveBaseCampData();
    return BaseCamp.talentDatas.findOrAdd(&TalentData::talentType, talentType);
}

void SavedBaseCamp::SaveLocalTalentData(Talent talentType, int nLevel, int nBonusLevel) {
    TalentData& talent = CreateLocalTalentData(talentType);
    // Must come before the new level is stored, as it adds the difference: going from 3 to 5 adds
    // 2, going back takes 2 away.
    BaseCamp.TalentAccumulationLevel += nLevel - talent.level;
    talent.level = nLevel;
    talent.bonusLevel = nBonusLevel;
}
