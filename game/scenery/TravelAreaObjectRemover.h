#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/messages/SystemMessages.h"

/// Is out of the way while the player decorates.
class TravelAreaObjectRemover : public Component {
public:
    FIELDS(TravelAreaObjectRemover)

private:
    void onStart() override;
    void _OnGameModeChange(const Message::GameModeChange& change);

    MessageListeners _messages;
};
