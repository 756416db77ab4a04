#pragma once

#include "engine/fields/Found.h"
#include "game/data/tables/LandmarkData.h"
#include "game/economy/SkillElement.h"

#include <memory>

/// A landmark at the level that the player has it.
class LandmarkElement {
public:
    void Init(const CSVData::LandmarkData& row, int level);
    void SetLevel(int level);

    int Level() const { return _level; } ///< 0 while it is not owned
    const CSVData::LandmarkData& TableData() const { return *_tableData; }
    const ::SkillElement& SkillElement() const { return *_skillElement; }
    DefsValue::E_SkillEffectType SkillEffectType() const { return _skillElement->effectType; }

private:
    int _level = 0;
    engine::Found<const CSVData::LandmarkData> _tableData;
    std::shared_ptr<::SkillElement> _skillElement;
};
