#include "game/lobby/notices/MainQuest.h"

#include "game/framework/Util.h"
#include "game/framework/localization/LocalFont.h"
#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"

Ref<QuestElement> currentMainQuest() {
    auto quests = QuestController::Instance();
    return quests && quests->QuestHandler() ? quests->QuestHandler()->GetQuest() : nullptr;
}

void showQuestDesc(LocalFont& label, Ref<QuestElement> quest) {
    label.SetChangeLocalText(
        {quest, [&label, quest] { label.setText(Pebblestone::Util::SetAddreviationStr(quest->QuestDesc(), 36)); }});
}
