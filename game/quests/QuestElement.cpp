/*
 * Tracks one quest's count against its target and turns reports into notices and events. Init
 * fills the element from saved values and looks up the table row of the term type, which later
 * supplies texts, icon and guide. A report passes UpdateQuest, which may refuse it, then
 * _CheckCount, which may replace the count, and then _Tell, which sends notices before it raises
 * onClearQuest and onUpdate. Init has to run before reports arrive, and may run again on the same
 * element.
 */
#include "game/quests/QuestElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/CustomizeThemeData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/QuestDataInfo.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/BaseCampController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/Util.h"
#include "game/quests/BaseQuestHandler.h"
#include "game/quests/QuestTerms.h"
#include "game/quests/daily/DailyRequestQuestController.h"

#include <climits>

void QuestElement::Init(int questId, int count, int maxCount, E_QuestTermType questType, int conditionId,
                        bool bRewardComplete) {
    CSVDataManager& tables = CSVDataManager::Instance();
    _questId = questId;
    // A saved 12 of 10 starts as 10. _CheckCount below may still replace this value.
    _count = std::min(count, maxCount);
    _maxCount = maxCount;
    _questType = questType;
    _conditionId = conditionId;
    _isRewardComplete = bRewardComplete;
    _infoData = tables.GetQuestDataInfo(questType);
    _CheckCount();
    bool isAboutArea = questType == E_QuestTermType::TravelAreaOpen || questType == E_QuestTermType::TravelAreaUpgrade;
    // With no row for the area id, _Text takes the name from the area that BaseCampController
    // gives instead.
    IsMaxLevel = isAboutArea && !tables.GetTravelAreaData(conditionId);
    MessageSender::Instance().QuestStart(questType);
}

void QuestElement::_CheckCount() { _count = BaseQuestHandler::CheckQuestTypeCount(_questType, _conditionId, _count); }

bool QuestElement::UpdateQuest(int nAddCount, int id, bool notiOn) {
    // A quest that is clear but not yet rewarded goes on accepting reports; the reward is what
    // ends them.
    if (IsClearQuest() && _isRewardComplete) return false;
    if (QuestTerms::isPerId(_questType) && id != _conditionId) return false;
    int before = _count;
    // The sum is made in 64 bits and then clamped, so INT_MAX plus 1 stays INT_MAX instead of
    // overflowing.
    int64_t added = std::clamp<int64_t>(int64_t(_count) + nAddCount, INT_MIN, INT_MAX);
    // Applying a theme is done or not done, so the reported amount is ignored and the count
    // becomes 1.
    _count = _questType == E_QuestTermType::ApplyNewTheme ? 1 : int(added);
    _CheckCount();
    // A report that leaves the count as it was, such as an amount of 0, sends no notice but is
    // still accepted, so onUpdate fires.
    _Tell(notiOn && _count != before);
    return true;
}

void QuestElement::_Tell(bool isNews) {
    if (isNews) _NotiQuestClear(_count);
    if (isNews && IsClearQuest()) _NotiQuestComplete();
    // Depends on the state and not on news: each accepted report raises it again while the target
    // is met.
    if (IsClearQuest()) onClearQuest();
    onUpdate();
}

void QuestElement::_NotiQuestClear(int preCount) {
    // _Tell passes the new count, so 5 of 5 still shows progress and 6 of 5 does not.
    if (preCount <= _maxCount)
        MessageSender::Instance().MenuNoticeQuestClear(_questType, _conditionId, _count, _maxCount);
}

void QuestElement::_NotiQuestComplete() {
    MessageSender::Instance().MenuNoticeQuestComplete(_questType);
    if (auto requests = DailyRequestQuestController::Instance()) requests->UpdateDailyRequestAlarm();
}

// Counts down from 1 to 0: 1 of 4 gives 0.75. A target of 0 gives 0, which avoids the division,
// and a count past the target is clamped to 0.
float QuestElement::GetQuestRate() const {
    return _maxCount == 0 ? 0 : 1 - std::clamp(float(_count) / float(_maxCount), 0.f, 1.f);
}

Phrase QuestElement::QuestName() const { return _infoData ? _Text(_infoData->local_name, false) : ""; }
Phrase QuestElement::QuestDesc() const { return _infoData ? _Text(_infoData->local_quest_condition, true) : ""; }
Phrase QuestElement::ShortDesc() const {
    return QuestDesc().edited([](const std::string& text) { return Pebblestone::Util::SetAddreviationStr(text, 36); });
}

/// Empty when what it is about has no row.
Phrase QuestElement::_Text(const std::string& key, bool isCondition) const {
    CSVDataManager& tables = CSVDataManager::Instance();
    // Puts the name of the row into the text of the key. It is generic because each table has its
    // own row type.
    auto about = [&](auto row) { return row ? Phrase(key, Phrase(row->local_name)) : ""; };
    switch (_questType) {
    case E_QuestTermType::TravelAreaOpen:
    case E_QuestTermType::TravelAreaUpgrade:
        return about(tables.GetTravelAreaData(IsMaxLevel ? BaseCampController::Instance()->OpenConditionTraveId()
                                                         : _conditionId));
    case E_QuestTermType::ApplyNewTheme: return about(tables.GetCustomizeThemeData(_conditionId));
    // The material is named in the condition text alone; the title is the plain key.
    case E_QuestTermType::NeedMaterial: return isCondition ? about(tables.GetMaterialData(_conditionId)) : Phrase(key);
    case E_QuestTermType::InviteEpicTraveler:
        return isCondition ? about(tables.GetTravelerData(_conditionId)) : Phrase(key);
    default: return Phrase(key);
    }
}

Asset<Sprite> QuestElement::GetQuestIcon() const {
    if (!_infoData) return {};
    return ResourceManager::LoadSpriteFromAtlas(_infoData->icon_assets, _infoData->icon_name);
}

int QuestElement::QuestLinkedGuideId() const { return _infoData ? _infoData->linked_guide_info_id : 0; }
