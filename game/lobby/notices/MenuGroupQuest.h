#pragma once

#include "engine/ui/Slider.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// How far the main quest has come, as a bar that twitches with each step.
class MenuGroupQuest : public Component {
public:
    FIELDS(MenuGroupQuest, _questGage)

    /// Twitches, unless there is nothing left to do.
    void ShowQuest();

private:
    void onStart() override;
    void _OnQuestStep();
    void _UpdateQuestState();

    Ref<Slider> _questGage;
    MessageListeners _messages;
};
