#pragma once

#include "engine/ui/Slider.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// How far the main quest has come, as a bar that twitches with each step.
class MenuGroupQuest : public Component {
public:
    FIELDS(MenuGroupQuest, _questGage)
    enum class E_QuestState { None, Progress, Complete };

    E_QuestState QuestState() const { return _eQuestState; }
    // The bar is always up to date.
    void ShowQuest() {}
    void RestartQuest() {}

private:
    void onStart() override;
    void _OnQuestStep();
    void _UpdateQuestState();

    Ref<Slider> _questGage;
    E_QuestState _eQuestState = E_QuestState::None;
    MessageListeners _messages;
};
