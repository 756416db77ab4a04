#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

namespace Message {
struct MenuComponentUpdate;
}

/// Leaves room along the upper edge for as long as the lobby has a banner ad there.
class BelowBannerAd : public Component {
public:
    FIELDS(BelowBannerAd, height)

private:
    void onCreate() override;
    void _OnLobby(const Message::MenuComponentUpdate& message);

    float height = 0;
    MessageListeners _messages;
};
