#include "game/lobby/quickmenu/QuickMenu_QuestComplete.h"

#include "game/framework/Util.h"
#include "game/framework/sound/SoundManager.h"
#include "game/lobby/notices/MainQuest.h"
#include "game/quests/QuestElement.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(QuickMenu_QuestComplete)

void QuickMenu_QuestComplete::Init() {
    if (_soundPrefab) SoundManager::Instance()->LoadEvent(_soundPrefab);
}

void QuickMenu_QuestComplete::SetData() {
    Ref<QuestElement> quest = currentMainQuest();
    if (!quest) return;
    if (_soundPrefab) SoundManager::Instance()->PlayEvent(_soundPrefab);
    auto write = [this, quest] {
        std::string whole = localText("local_quick_quest_complete", quest->QuestDesc());
        _tfQuestDesc->setText(Pebblestone::Util::SetAddreviationStr(whole, 13));
    };
    _tfQuestDesc->SetChangeLocalText({quest, write});
    showQuestReward(*_imgRewardIcon, *quest);
}

void QuickMenu_QuestComplete::OnClickOpenQuestUI() { UIManager::Instance().Show(E_UIType::QuestUI); }
