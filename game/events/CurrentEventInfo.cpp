/*
 * Makes the quests of an event from table rows, and turns them back into the short texts that its
 * record keeps.
 */
#include "game/events/CurrentEventInfo.h"

#include "game/data/tables/EventQuestData.h"

#include <fmt/format.h>

EventQuestElement& CurrentEventInfo::addQuest(const CSVData::EventQuestData& row, int conditionId, int count,
                                              bool isRewarded) {
    // Each quest has its own allocation, so the returned reference stays good when the list grows.
    EventQuestElement& quest = *eventQuestList.emplace_back(std::make_unique<EventQuestElement>());
    quest.Init(row.id, count, row.quest_clear_count, row.quest_type, conditionId, isRewarded);
    quest.eventId = id();
    quest.isOn = true;
    return quest;
}

// Quest 12 with a count of 3 and no reward taken becomes "12_3_0". Restoring reads the same three
// numbers in this order.
std::vector<std::string> CurrentEventInfo::questEntries() const {
    std::vector<std::string> entries;
    for (auto& quest : eventQuestList)
        entries.push_back(fmt::format("{}_{}_{}", quest->QuestId(), quest->Count(), int(quest->IsRewardComplete())));
    return entries;
}
