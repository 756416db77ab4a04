/*
 * Shows a short banner with the reward when the main quest is done. _OnQuestComplete filters the
 * messages and fills the banner, and _Play runs it as a routine that onDisable can cut short.
 */
#include "game/lobby/quickmenu/QuickMenu_QuestComplete.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/QuestData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/sound/SoundManager.h"
#include "game/lobby/notices/MainQuest.h"
#include "game/quests/QuestElement.h"
#include "game/ui/Words.h"

COMPONENT(QuickMenu_QuestComplete)

void QuickMenu_QuestComplete::onCreate() {
    _messages.Listen(eMESSAGE_CODE::MenuNoticeQuestComplete, this, &QuickMenu_QuestComplete::_OnQuestComplete);
}

void QuickMenu_QuestComplete::onEnable() {
    Ref<QuestElement> quest = currentMainQuest();
    // A quest that is already cleared when this is enabled counts as told and brings no banner; 0
    // means that none was told.
    _toldQuestId = quest && quest->IsClearQuest() ? quest->QuestId() : 0;
}

void QuickMenu_QuestComplete::onDisable() {
    _playing.stop();
    // A stopped routine does not reach its own hide.
    questDone->hide();
}

/// Quests of other kinds tell it too.
void QuickMenu_QuestComplete::_OnQuestComplete() {
    Ref<QuestElement> quest = currentMainQuest();
    // Listening goes on from onCreate, so messages also arrive while the object is inactive.
    if (!object().active() || !quest || !quest->IsRewardWaiting()) return;
    // Stores the new id and compares the old one: after quest 7, another message for 7 ends here,
    // while 8 goes on.
    if (std::exchange(_toldQuestId, quest->QuestId()) == quest->QuestId()) return;
    auto row = CSVDataManager::Instance().GetQuestData(quest->QuestId());
    _imgRewardIcon->setSprite(DefsFunc::GetRewardIcon(row->reward_type, row->reward_id));
    _tfQuestDesc->show("local_quick_quest_complete", quest->ShortDesc());
    _playing.stop();
    _playing = _Play();
}

Routine QuickMenu_QuestComplete::_Play() {
    questDone->show();
    TweenGroup(*questDone, "Close").pause();
    play(*questDone, "Open");
    playSound("level-up-sound");
    // Open is not awaited, so its length is part of _fPlayTime.
    co_await gameSeconds(_fPlayTime);
    co_await play(*questDone, "Close");
    questDone->hide();
}
