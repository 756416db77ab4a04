#pragma once

#include "game/ui/widgets/buttons/MenuActiveButton.h"

/// The way to the friends: gone without the server, and locked until the player has an island.
class MenuSocialButton : public MenuActiveButton {
public:
    FIELDS(MenuSocialButton)

private:
    void _InitEvent() override;
    void _ChangeNetworkState() override;
};
