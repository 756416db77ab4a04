/*
 * Runs the main quest chain with one QuestElement that is set up anew for each quest. Init
 * restores the saved quest, UpdateQuest passes reports on and saves what was accepted, and
 * GetQuestReward pays out, moves to the next id and saves again. ForceDiaClear takes the price
 * first and then goes the same way with the target check lifted. An empty quest table leaves the
 * row null, and reports and rewards then do nothing.
 */
#include "game/quests/QuestHandler.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/QuestData.h"
#include "game/framework/MessageSender.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Price.h"
#include "game/state/LocalUserInfo.h"

#include <cmath>

void QuestHandler::Init() {
    CSVDataManager& tables = CSVDataManager::Instance();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (tables.QuestData().empty()) return;
    // A saved id that has no row falls back to the first quest with a count of 0.
    if (!tables.GetQuestData(player.Quest.questId)) player.SaveQuestData(tables.QuestData().front()->id, 0, false);

    DataObject::LocalQuestData& saved = player.Quest;
    // If quest 40 was the last one and is rewarded, and the table now has a 41, the chain goes on
    // there.
    bool chainHasGrown = saved.isRewardComplete && tables.GetQuestData(saved.questId + 1);
    if (chainHasGrown) player.SaveQuestData(saved.questId + 1, saved.count, false);
    _Begin(*tables.GetQuestData(saved.questId), saved.count, saved.isRewardComplete);
}

void QuestHandler::_Begin(CSVData::QuestData& row, int count, bool isRewarded) {
    _row = &row;
    _currentQuestElement.Init(row.id, count, row.condition_count, row.quest_type, row.condition_id, isRewarded);
}

void QuestHandler::_Save() const {
    const QuestElement& quest = _currentQuestElement;
    LocalUserInfo::Instance()->SaveQuestData(quest.QuestId(), quest.Count(), quest.IsRewardComplete());
}

void QuestHandler::UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) {
    if (_row && _currentQuestElement.UpdateQuest(eQuestType, nCount, nId)) _Save();
}

// Scales the full price by the missing part and rounds up: a price of 10 with 1 of 4 done costs
// 7.5, so 8. A target that is reached costs 0, which also makes IsAbleDiaClear false.
int QuestHandler::NeedDia() const {
    return IsAllDone() ? 0 : int(std::ceil(_currentQuestElement.GetQuestRate() * float(_row->need_dia)));
}

void QuestHandler::ForceDiaClear() {
    // Nothing is given unless the payment succeeds.
    if (!IsAbleDiaClear() || !pay({DefsValue::E_MoneyType::Dia, NeedDia()})) return;
    LogManager::SimpleEvent(DefsValue::LogToken::CONSUME_DIR_5);
    GetQuestReward(true);
}

static void tellFunnel(int questId) {
    namespace LogToken = DefsValue::LogToken;
    // The array starts at quest 2, so id 2 reads index 0 and id 13 reads index 11.
    if (questId >= 2 && questId <= 13) LogManager::SimpleEvent(LogToken::QUEST_2_13[size_t(questId - 2)]);
    if (questId == 16) LogManager::SimpleEvent(LogToken::QUEST_16);
    if (questId == 23) LogManager::SimpleEvent(LogToken::QUEST_23);
}

void QuestHandler::GetQuestReward(bool bForceClear) {
    if (IsAllDone() || !(bForceClear || _currentQuestElement.IsClearQuest())) return;
    // Refers to the table row itself, so it still means the finished quest after _Begin has moved
    // _row on.
    const CSVData::QuestData& done = *_row;
    RewardOrigin origin{E_GetItemRoute::NormalQuest};
    // Read before GetRewardQuest, because NeedDia is 0 once the quest counts as rewarded.
    if (bForceClear) origin.paid.push_back({.priceType = E_GetItemPrice::Dia, .priceCount = NeedDia()});
    origin.paid.push_back({E_GetItemPrice::None, done.id});

    tellFunnel(done.id);
    _Grant(done, "QuestClear", origin);
    _currentQuestElement.GetRewardQuest();
    if (done.review_popup == 1) LocalUserInfo::Instance()->CheckMarketView();

    auto next = CSVDataManager::Instance().GetQuestData(done.id + 1);
    // Without a next row the element stays as it is, and _Save stores it as rewarded; Init looks
    // for that mark when the table has grown.
    if (next) _Begin(*next, 0, false);
    _Save();
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData(); // a server that is behind makes the next start ask
    MessageSender::Instance().MenuNoticeQuestRewardComplete();
    if (auto requests = DailyRequestQuestController::Instance()) requests->UpdateDailyRequestAlarm();
    // Comes after _Save because this term is counted from the saved quest id.
    if (next) QuestController::Instance()->UpdateQuest(E_QuestTermType::AchieveMainQuest, 0);
}
