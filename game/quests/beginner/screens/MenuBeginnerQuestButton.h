#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// Stands on the lobby's button, which is there from the first tutorials until the last beginner quest.
class MenuBeginnerQuestButton : public Component {
public:
    FIELDS(MenuBeginnerQuestButton)

private:
    void onCreate() override;
    void _Refresh();

    MessageListeners _messages;
};
