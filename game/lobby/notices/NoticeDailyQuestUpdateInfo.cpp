/*
 * Queues the slots of requests and shows them one at a time in a coroutine. _OnArrival fills the
 * queue and starts _PlayNotices if it isn't running; that waits for a free lobby, fills the panel,
 * holds it until _closesAt and closes it. The slot shown stays at the front until its turn is
 * over, which is how _OnArrival recognises it.
 */
#include "game/lobby/notices/NoticeDailyQuestUpdateInfo.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/quests/daily/screens/DailyRequestUI_ProgressSlot_Condition.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(NoticeDailyQuestUpdateInfo)

void NoticeDailyQuestUpdateInfo::onCreate() {
    DailyRequestQuestController::Instance()->onArrival.add(this, &NoticeDailyQuestUpdateInfo::_OnArrival);
}

/// A request that is shown already stays for longer: its needs follow by themselves.
void NoticeDailyQuestUpdateInfo::_OnArrival(int slotId) {
    // With a play time of 2, a notice opened at 10 would close at 12; an arrival at 11.5 moves
    // that to 13.5.
    if (!_slotIds.empty() && _slotIds.front() == slotId) _closesAt = clocks().game() + _fPlayTime;
    if (std::ranges::count(_slotIds, slotId) == 0) _slotIds.push_back(slotId);
    if (!_playing.running()) _playing = _PlayNotices();
}

Routine NoticeDailyQuestUpdateInfo::_PlayNotices() {
    // The pop belongs to the loop header, so a request skipped by continue leaves the queue too.
    for (; !_slotIds.empty(); _slotIds.pop_front()) {
        co_await until([] { return UIManager::Instance().IsLobbyFree(); });
        // Read only after the wait, as the request may have changed or gone in the meantime.
        if (!_SetData(_slotIds.front())) continue;
        requestNews->show();
        TweenGroup(*requestNews, "Close").pause();
        play(*requestNews, "Open");
        _closesAt = clocks().game() + _fPlayTime;
        // _closesAt is read anew at each check, so an arrival can prolong the wait. A lobby no
        // longer free ends it early.
        co_await until([this] { return clocks().game() >= _closesAt || !UIManager::Instance().IsLobbyFree(); });
        co_await play(*requestNews, "Close");
        requestNews->hide();
    }
}

/// False when the request has gone meanwhile.
bool NoticeDailyQuestUpdateInfo::_SetData(int slotId) {
    auto slot = DailyRequestQuestController::Instance()->GetQuestSlot(slotId);
    if (!slot || slot->QuestSlotState() != E_DailyRequestQuestSlotState::QuestProgress) return false;
    _travelerIcon->setSprite(CSVDataManager::Instance().GetTravelerDataInAll(slot->TravelerId())->UiIcon());
    auto& needs = slot->ListQuestElement();
    for (size_t i = 0; i < _conditionSlots.size(); i++) {
        // There may be fewer needs than slots, so the index is tested before the element is read.
        const bool isNeeded = i < needs.size() && needs[i].QuestType() != E_TravelerQuestType::None;
        _conditionSlots[i]->object().setShown(isNeeded);
        isNeeded ? _conditionSlots[i]->SetInfo(needs[i]) : _conditionSlots[i]->Release();
    }
    return true;
}
