/*
 * Answers the two quest messages by filling the panel from the current quest and running a timed
 * routine that opens and closes it.
 */
#include "game/deco/screens/DecoCustomModeUI_QuestInfo.h"

#include "game/framework/localization/LocalFont.h"
#include "game/quests/CustomizeQuestHandler.h"
#include "game/quests/QuestController.h"
#include "game/quests/screens/QuestGauge.h"
#include "game/ui/Words.h"

COMPONENT(DecoCustomModeUI_QuestInfo)

void DecoCustomModeUI_QuestInfo::onEnable() {
    _questInfoRoot->hide();
    for (auto code : {eMESSAGE_CODE::DecoQuestClear, eMESSAGE_CODE::DecoQuestComplete})
        _messages.Listen(code, this, &DecoCustomModeUI_QuestInfo::_OnQuest);
}

void DecoCustomModeUI_QuestInfo::_OnQuest() {
    auto quest = QuestController::Instance()->CustomizeQuestHandler()->CurrentQuestElement();
    // A cleared quest is announced once: later messages stop here while the complete mark is still
    // shown.
    if (!quest || quest->IsRewardComplete() || (quest->IsClearQuest() && _objComplete->shown())) return;
    _objComplete->setShown(quest->IsClearQuest());
    _questGage->show(*quest);
    _tfQuestDesc->showPhrase(quest->QuestDesc());
    // Stops a running routine first, as its end would hide the panel in the middle of the new
    // showing.
    _showing.stop();
    _showing = ShowInfo();
}

Routine DecoCustomModeUI_QuestInfo::ShowInfo() {
    _questInfoRoot->show();
    play(object(), "OpenQuestInfo");
    co_await engineSeconds(_fPlayTime);
    // Waits for the closing animation, which hiding at once would cut off.
    co_await play(object(), "CloseQuestInfo");
    _questInfoRoot->hide();
}
