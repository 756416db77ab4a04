/*
 * Shows the progress of the current island quest on a lobby button, and works it out again at each
 * quest message.
 */
#include "game/deco/screens/MenuDecoQuestButton.h"

#include "engine/ui/Slider.h"
#include "game/quests/CustomizeQuestHandler.h"
#include "game/quests/QuestController.h"

COMPONENT(MenuDecoQuestButton)

void MenuDecoQuestButton::_InitEvent() {
    MenuDecoButton::_InitEvent();
    using enum eMESSAGE_CODE;
    for (auto code : {DecoQuestClear, DecoQuestComplete, DecoQuestRewardComplete, DecoQuestAllClearRewardComplete})
        _messages.Listen(code, this, &MenuDecoQuestButton::_ChangeNetworkState);
}

void MenuDecoQuestButton::_ChangeNetworkState() {
    MenuDecoButton::_ChangeNetworkState();
    auto quests = QuestController::Instance();
    auto chain = quests ? quests->CustomizeQuestHandler() : nullptr;
    // Having done all quests isn't enough to hide the button: the reward for all of them must be
    // taken too.
    if (!chain || (chain->IsAllClear() && chain->IsGetAllCompleteReward())) return object().hide();
    auto quest = chain->CurrentQuestElement();
    // The casts keep the fraction: 3 of 4 gives 0.75.
    _questGage->setValue(quest ? float(quest->Count()) / float(quest->MaxCount()) : 0);
}
