#include "game/travelers/TravelerTexts.h"

#include "engine/math/Random.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/LandmarkData.h"
#include "game/data/tables/SkillData.h"
#include "game/data/tables/SkillLevelData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/data/tables/TravelerTagData.h"
#include "game/economy/SkillTexts.h"

namespace TravelerTexts {

static std::vector<std::string> textsOfTags(const CSVData::TravelerData& row,
                                            std::string CSVData::TravelerTagData::*column) {
    std::vector<std::string> keys;
    for (auto tag : CSVDataManager::Instance().TravelerTagData())
        for (int liked : row.like_tag)
            if (liked == tag->id) keys.push_back((*tag).*column);
    return keys;
}

std::vector<Phrase> tags(const CSVData::TravelerData& row) {
    const std::vector<std::string> names = textsOfTags(row, &CSVData::TravelerTagData::local_name);
    return {names.begin(), names.end()};
}

Phrase smallTalk(const CSVData::TravelerData& row) {
    std::vector<std::string> lines = textsOfTags(row, &CSVData::TravelerTagData::local_line);
    return lines.empty() ? Phrase::plain("…") : Phrase(lines[size_t(dice().below(int(lines.size())))]);
}

Phrase skill(const CSVData::TravelerData& row) {
    auto skill = CSVDataManager::Instance().GetSkillData(row.skill_effect_type_id);
    auto level = CSVDataManager::Instance().GetSkillLevelData(row.skill_group_id, 1);
    if (!skill || !level) return "";
    return DefsFunc::GetSkillEffectDesc(skill->skill_effect_type, skill->skill_effect_local, level->effect_value,
                                        skill->skill_cooltime, skill->acquire_id)
        .inOneLine();
}

Phrase inviteCondition(const CSVData::TravelerData& row, bool isMet) {
    CSVDataManager& tables = CSVDataManager::Instance();
    const int value = row.invite_condition_value;
    const char* opening = isMet ? "local_is_open" : "local_open_first";
    switch (row.invite_condition_type) {
        using enum DefsValue::E_TravelerInviteConditionType;
    case AreaOpen: return {opening, Phrase(tables.GetTravelAreaData(value)->local_name)};
    case BaseCampLevel: return Phrase("local_achieve_travelarea_level", value);
    case LandMarkOpen: // comes with the camp: the player can't open it
        return {isMet ? "local_is_open" : "local_deco_invite_vip_desc",
                Phrase(tables.GetLandmarkData(value)->local_name)};
    case ClearBeginnerQuest: return "local_poppy_invite_condition_type";
    case Attendance: return "local_attendance_6day_reward";
    default: return "";
    }
}

} // namespace TravelerTexts
