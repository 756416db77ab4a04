#pragma once

#include "engine/fields/Found.h"
#include "game/data/RewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/quests/daily/DailyRequestQuestElement.h"

#include <deque>

ENUM(E_DailyRequestQuestSlotState, None, NotOpen, Empty, WaitConfirm, QuestProgress, QuestComplete)

/// Serves two travelers a day, one after the other: a normal one, and a special one if the player has it.
class DailyRequestQuestSlot : public Mortal {
public:
    using State = E_DailyRequestQuestSlotState;

    explicit DailyRequestQuestSlot(const CSVData::TravelerQuestSlotData& tableData);

    const CSVData::TravelerQuestSlotData& TableData() const { return _tableData; }
    int SlotId() const;
    State QuestSlotState() const { return _questSlotState; }
    int SelectedNormalId() const { return _selectedNormalId; }   ///< -1: none
    int SelectedSpecialId() const { return _selectedSpecialId; } ///< -1: none
    /// Who has made a request today.
    const std::vector<int>& ListProceedingQuestTraveler() const { return _listProceedingQuestTraveler; }

    // The request; ids are 0 while there is none
    int TravelerId() const { return _travelerId; }
    int ConditionId() const { return _conditionId; }
    Found<CSVData::TravelerQuestConditionData> ConditionTableData() const { return _conditionTableData; }
    std::deque<DailyRequestQuestElement>& ListQuestElement() { return _listQuestElement; }
    bool IsClearQuest() const;  ///< accepted, and the player has all that it asks for
    bool IsResetButton() const; ///< there is another request to be had

    // What the player does
    void ConfirmQuest();
    /// Hands over what was asked for. Of the type None when that can't be done. Money takes off at `from`.
    DefsValue::RewardInfo GetReward(Ref<Object> from = nullptr);

    // For the controller
    void Init();
    void ResetTravelerList();
    /// The next traveler makes a request, if there is one.
    void SetNewDailyData();
    void SetLocalDailyData(Found<DataObject::LocalDailyRequestQuestData> record);
    /// Lets the same traveler ask for something else. False when there is nothing else.
    bool ResetCondition();
    void AddInviteSpecialTravelerId(int id);
    void AddInviteNoramlTravelerId(int id);

private:
    State _OnceOpen(State state) const;
    int GetNextTravelerId();
    int _DrawCondition(int other) const;
    void SetEmpty();
    void SetQuestSlotState(State state);
    void _SetConditionList(int conditionId);
    void _ListenToNeeds();
    void _OnCheckClearQuest();
    void _Save() const;

    const CSVData::TravelerQuestSlotData& _tableData;
    State _questSlotState = State::None;
    int _selectedNormalId = -1, _selectedSpecialId = -1;
    std::vector<int> _listProceedingQuestTraveler;

    int _travelerId = 0, _conditionId = 0;
    Found<CSVData::TravelerQuestConditionData> _conditionTableData;
    std::deque<DailyRequestQuestElement> _listQuestElement;
    bool _bGetReward = false;
    bool _bClearQuest = false; ///< as it was last told
};
