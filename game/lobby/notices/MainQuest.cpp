#include "game/lobby/notices/MainQuest.h"

#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/QuestData.h"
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

void showQuestReward(Image& icon, const QuestElement& quest) {
    auto row = CSVDataManager::Instance().GetQuestData(quest.QuestId());
    icon.setSprite(DefsFunc::GetRewardIcon(row->reward_type, row->reward_id));
}
