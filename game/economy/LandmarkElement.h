#pragma once

#include "engine/fields/Found.h"
#include "game/data/tables/LandmarkData.h"
#include "game/economy/SkillElement.h"

/// A landmark at the level that the player has it.
class LandmarkElement {
public:
    void Init(const CSVData::LandmarkData& row, int level, double lastUseSkillTime = 0);
    void SetLevel(int level);
    /// Raises it by one, for nothing.
    void LevelUp();

    int Id() const { return _tableData->id; }
    int Level() const { return _level; } ///< 0 while it is not owned
    bool IsAcquire() const { return _level != 0; }
    bool IsAcquireAble() const; ///< its area is open
    bool IsMaxLevel() const { return _bMaxLevel; }
    bool HasLevelData() const { return _hasLevelData; }
    DefsValue::E_MoneyType PriceType() const { return _priceType; } ///< of the next level
    int PriceValue() const { return _priceValue; }

    const CSVData::LandmarkData& TableData() const { return *_tableData; }
    const ::SkillElement& SkillElement() const { return *_skillElement; }
    const std::shared_ptr<::SkillElement>& Skill() const { return _skillElement; }
    DefsValue::E_SkillEffectType SkillEffectType() const { return _skillElement->effectType; }
    /// By how much the next level is better, in the skill's own measure.
    float NextIncrease() const;

private:
    int _level = 0, _priceValue = 0;
    bool _bMaxLevel = false, _hasLevelData = false;
    DefsValue::E_MoneyType _priceType{};
    Found<const CSVData::LandmarkData> _tableData;
    std::shared_ptr<::SkillElement> _skillElement;
};
