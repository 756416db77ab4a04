#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/data/tables/BaseCampTalentData.h"
#include "game/data/tables/BaseCampTalentInfo.h"

/// One talent of the base camp. Its levels are bought one by one; bonus levels come on top, from the shop and the mail.
class TalentElement : public Mortal {
public:
    void Init(const CSVData::BaseCampTalentInfo& talentInfo);

    /// Buys the next level, if the player can. `onComplete` is called when it has arrived, which is later after an ad.
    void LevelUp(Callback<void()> onComplete = {});
    void BonusLevelUp(int levelUp);

    bool IsUpgradeAbleWithLevel() const; ///< the next level's condition is met
    bool IsUpgradeAble() const;          ///< and it can be paid for
    bool IsMaxLevel() const;

    int Level() const { return _level; }
    int BonusLevel() const { return _bonusLevel; }
    int TotalLevel() const { return _level + _bonusLevel; }
    double Value() const { return _currentValue; } ///< 0 without any level, also where it is a factor
    double NextValue() const { return CalcValue(TotalLevel() + 1); }
    double CalcValue(int level) const;

    // Of the next level
    DefsValue::E_MoneyType NeedMoneyType() const {
        return _talentData ? _talentData->fee_type : DefsValue::E_MoneyType::Ticket;
    }
    int NeedMoneyValue() const { return _talentData ? _talentData->fee_amount : 0; }
    ::UnlockCondition UnlockCondition() const { return _talentData ? _talentData->condition : ::UnlockCondition::None; }
    int LevelCondition() const { return _talentData ? _talentData->condition_value : 0; }

    const CSVData::BaseCampTalentInfo& TalentInfo() const { return *_talentInfo; }
    int Id() const { return _talentInfo->id; }
    DefsValue::E_BaseCampTalentType TalentType() const { return _talentInfo->talent_type; }

private:
    bool _IsPaidWithMoney() const;
    void _LevelUpByAd(Callback<void()> onComplete);
    void _LevelUpComplete(const Callback<void()>& onComplete);
    void _LevelChanged();
    void _UpdateInfo();

    int _level = 0, _bonusLevel = 0, _maxLevel = 0;
    double _currentValue = 0;
    Found<const CSVData::BaseCampTalentInfo> _talentInfo;
    Found<CSVData::BaseCampTalentData> _talentData; ///< of the next level, or of the last
};
