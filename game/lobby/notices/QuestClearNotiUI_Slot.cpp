/*
 * Writes one quest step into a line as its condition and count, then opens, holds and closes the
 * line in a coroutine. SetText may be called while a line is still in use; it then starts over
 * with the new step.
 */
#include "game/lobby/notices/QuestClearNotiUI_Slot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/QuestDataInfo.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/ui/Words.h"

COMPONENT(QuestClearNotiUI_Slot)

static Phrase conditionOf(const Message::MenuNoticeQuestClear& step) {
    using enum DefsQuest::E_QuestTermType;
    CSVDataManager& tables = CSVDataManager::Instance();
    const std::string& key = tables.GetQuestDataInfo(step.QuestType)->local_quest_condition;
    auto area = tables.GetTravelAreaData(step.ConditionId);
    // The area is looked up for every type, so a row found doesn't yet mean the id is an area's;
    // the type decides.
    bool namesArea = area && (step.QuestType == TravelAreaOpen || step.QuestType == TravelAreaUpgrade);
    return namesArea ? Phrase(key, Phrase(area->local_name)) : Phrase(key);
}

void QuestClearNotiUI_Slot::SetText(const Message::MenuNoticeQuestClear& step) {
    object().show();
    _tfDesc->showPlain("{0} ({1}/{2})", conditionOf(step), step.CurCount, step.MaxCount);
    // Stopped first, so the old routine can't close the line under its new text.
    _playing.stop();
    _playing = _Play();
}

Routine QuestClearNotiUI_Slot::_Play() {
    TweenGroup(object(), "Close").pause();
    play(object(), "Open");
    co_await gameSeconds(_fPlayTime);
    co_await play(object(), "Close");
    object().hide();
}
