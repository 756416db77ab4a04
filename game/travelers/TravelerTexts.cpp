/*
 * Builds the phrases that screens show for a traveler from its table row. Tags and small talk both
 * start from tagsOf, while the skill and the invite condition look up further rows by the ids in
 * it. Each call works its answer out anew, except that smallTalk remembers, as long as the program
 * runs, what has been said.
 */
#include "game/travelers/TravelerTexts.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/LandmarkData.h"
#include "game/data/tables/SkillData.h"
#include "game/data/tables/SkillLevelData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/data/tables/TravelerTagData.h"
#include "game/economy/SkillTexts.h"
#include "game/framework/Lists.h"
#include "game/framework/Util.h"

namespace TravelerTexts {

// Goes through the table rather than like_tag, so an id listed twice there still gives one tag.
static std::vector<const CSVData::TravelerTagData*> tagsOf(const CSVData::TravelerData& row) {
    std::vector<const CSVData::TravelerTagData*> liked;
    for (const CSVData::TravelerTagData* tag : CSVDataManager::Instance().TravelerTagData())
        if (contains(row.like_tag, tag->id)) liked.push_back(tag);
    return liked;
}

std::vector<Phrase> tags(const CSVData::TravelerData& row) {
    std::vector<Phrase> names;
    for (const CSVData::TravelerTagData* tag : tagsOf(row)) names.emplace_back(tag->local_name);
    return names;
}

Phrase smallTalk(const CSVData::TravelerData& row) {
    // Keyed by the line itself and shared by the travelers, so a line said by one counts as said
    // for another with the same tag.
    static std::map<std::string, int> lastSaid;
    static int said = 0;
    std::vector<std::string> lines;
    for (const CSVData::TravelerTagData* tag : tagsOf(row))
        lines.insert(lines.end(), tag->local_line.begin(), tag->local_line.end());
    if (lines.empty()) return Phrase::plain("…");
    Pebblestone::Util::Shuffle(lines); // nobody has said most of them yet
    // lastSaid[each] enters a 0 for a line not said yet, which puts it before the rest.
    // min_element takes the first of equals, so the shuffle decides among them. With A said 1st, B
    // 3rd and C not yet, C is chosen and gets 4; next time it is A.
    const std::string& line = *std::ranges::min_element(lines, {}, [](auto& each) { return lastSaid[each]; });
    lastSaid[line] = ++said;
    return Phrase(line);
}

Phrase skill(const CSVData::TravelerData& row) {
    auto skill = CSVDataManager::Instance().GetSkillData(row.skill_effect_type_id);
    auto level = CSVDataManager::Instance().GetSkillLevelData(row.skill_group_id, 1);
    // Both rows are needed: one gives the kind of effect, the other its value at level 1.
    if (!skill || !level) return "";
    return DefsFunc::GetSkillEffectDesc(skill->skill_effect_type, skill->skill_effect_local, level->effect_value,
                                        skill->skill_cooltime, skill->acquire_id)
        .inOneLine();
}

Phrase inviteCondition(const CSVData::TravelerData& row, bool isMet) {
    CSVDataManager& tables = CSVDataManager::Instance();
    // What it means depends on the type: the id of an area, a level, or the id of a landmark.
    const int value = row.invite_condition_value;
    const char* opening = isMet ? "local_is_open" : "local_landmark_discovery_value";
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
