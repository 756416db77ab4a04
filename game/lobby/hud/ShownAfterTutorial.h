#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// Keeps its object away from a player who has yet to clear that page of the tutorial.
class ShownAfterTutorial : public Component {
public:
    FIELDS(ShownAfterTutorial, page)

private:
    void onCreate() override;
    void refresh();

    int page = 8;
    MessageListeners _messages;
};
