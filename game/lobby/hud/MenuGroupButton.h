#pragma once

#include "game/ui/widgets/buttons/MenuActiveButton.h"

/// A button that needs the server, and is locked until the player has collected the first heart.
class MenuGroupButton : public MenuActiveButton {
public:
    FIELDS(MenuGroupButton)

private:
    void _InitEvent() override;
    void _ChangeNetworkState() override;
};
