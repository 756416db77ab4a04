#pragma once

#include "engine/fields/Found.h"
#include "game/data/tables/EventConstantData.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/Rows.h"
#include "game/events/games/EventGame.h"
#include "game/quests/EventQuestElement.h"
#include "game/state/records/EventRecords.h"

#include <map>
#include <memory>
#include <optional>

/// An event that runs. Times are those of GameTimer, so that none needs to be put right after a pause.
struct CurrentEventInfo {
    struct EventPackageInfo {
        int event_id, package_id;
        double end_date;
    };

    Found<DataObject::LocalEventData> localEventData;
    Found<CSVData::EventData> eventData;
    Found<CSVData::EventConstantData> constantData;
    CSVData::Rows<CSVData::EventMagicPotCraftData> eventCraftData;
    std::vector<EventPackageInfo> eventPackageInfoList;
    double eventEndTime = 0;

    // What the record keeps as texts
    std::vector<std::unique_ptr<EventQuestElement>> eventQuestList;
    std::vector<std::vector<int>> bingoLineChecker;
    std::map<int, int> bingoRewardCheckDic, duplicateCheckDic;
    std::vector<std::string> rewardGetInfoList;

    // The way to the server
    double eventInfoUpdateTimeChecker = 0; ///< when the record was last written
    bool isQuestSaveDue = false;
    std::optional<double> sendTime; ///< by which the server gets what has changed

    int id() const { return eventData->id; }
    Event_Game_Type type() const { return eventData->type; }
    const EventGame& game() const { return EventGame::of(type()); }
    bool isBoard() const { return type() == Event_Game_Type::GameBoard || type() == Event_Game_Type::Monopoly; }
    /// Only as the record that its type has.
    template <class Record> Record& record() const { return static_cast<Record&>(*localEventData); }

    EventQuestElement& addQuest(const CSVData::EventQuestData& row, int conditionId, int count, bool isRewarded);
    std::vector<std::string> questEntries() const; ///< as the record has them
};
