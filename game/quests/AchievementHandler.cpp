/*
 * Runs one ladder of achievements per quest term, from loading the saved rung to paying its
 * reward. Reports go to the element of their term, and a change is saved at once. Claiming a
 * reward grants it, climbs one rung if there is one, and saves the new position. The alarm and the
 * remembered waiting element are recomputed from all elements after such steps.
 */
#include "game/quests/AchievementHandler.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/AchievementData.h"
#include "game/framework/MessageSender.h"
#include "game/rewards/Grant.h"
#include "game/state/LocalUserInfo.h"

void AchievementHandler::Init() {
    const auto& rows = CSVDataManager::Instance().AchievementData();
    // The first row of a term builds the whole ladder, and later rows of that term are skipped.
    // The skip finds elements by their term, so _Load must initialise each one before the next row
    // is looked at.
    for (const CSVData::AchievementData* first : rows) {
        E_QuestTermType term = first->quest_type;
        if (GetCompleteAchievement(term)) continue;
        CSVData::Rows<CSVData::AchievementData> ladder;
        std::ranges::copy_if(rows, std::back_inserter(ladder), [term](auto* row) { return row->quest_type == term; });
        _Load(_elements.emplace_back(std::move(ladder)), term);
    }
    CheckAlarm();
}

void AchievementHandler::_Load(AchievementElement& element, E_QuestTermType term) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto saved = player.GetAchievementData(term);
    if (!saved) saved = &player.SaveAchievementData(0, term, 0, false);
    // A finished ladder may have gained rungs since the save. Saved at step 2 with its reward
    // taken and now four rungs long, it resumes at step 3 with the reward open.
    bool ladderHasGrown = saved->isRewardComplete && element.HasRungAfter(saved->step);
    element.Init(saved->step + ladderHasGrown, saved->count, saved->isRewardComplete && !ladderHasGrown);
    // Also differs when the ladder has shrunk: a saved step 5 on four rungs is clamped to 3, and
    // that is written back.
    if (element.Step() != saved->step) _Save(element);
}

void AchievementHandler::_Save(const AchievementElement& element) {
    LocalUserInfo::Instance()->SaveAchievementData(element.Count(), element.QuestType(), element.Step(),
                                                   element.IsRewardComplete());
}

Ref<AchievementElement> AchievementHandler::GetCompleteAchievement(E_QuestTermType eQuestType) {
    auto found = std::ranges::find(_elements, eQuestType, &QuestElement::QuestType);
    return found == _elements.end() ? nullptr : &*found;
}

void AchievementHandler::UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) {
    auto element = GetCompleteAchievement(eQuestType);
    if (!element) return;
    bool wasClear = element->IsClearQuest();
    if (!element->UpdateQuest(nCount, nId, true)) return;
    _Save(*element);
    // Progress that is unclear before and after cannot change the alarm; testing both sides also
    // catches a quest that stops being clear.
    if (wasClear || element->IsClearQuest()) CheckAlarm();
}

bool AchievementHandler::GetRewardQuest(E_QuestTermType eQuestType, Ref<Object> from) {
    auto element = GetCompleteAchievement(eQuestType);
    if (!element || !element->IsRewardWaiting()) return false;
    const CSVData::AchievementData& row = element->AchievementData();
    _Grant(row, "AchievementClear",
           {.route = E_GetItemRoute::Achievement, .paid = {{E_GetItemPrice::Achievement, row.id}}, .from = from});
    element->GetRewardQuest();
    // On the last rung the element stays put with its reward taken, and that saved state lets
    // _Load continue if rungs are added.
    if (element->HasRungAfter(element->Step())) element->Init(element->Step() + 1, 0, false);
    _Save(*element);
    element->onUpdate();
    CheckAlarm();
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    return true;
}

void AchievementHandler::CheckAlarm() {
    _currentCompleteAchievementElement = nullptr;
    for (AchievementElement& element : _elements)
        if (element.IsRewardWaiting()) _currentCompleteAchievementElement = &element;
    _SetAlarm(E_AlarmType::Achievement, int(std::ranges::count_if(_elements, &QuestElement::IsRewardWaiting)));
    MessageSender::Instance().MenuNoticeAchievementComplete();
}
