#pragma once

#include "game/ui/widgets/buttons/MenuActiveButton.h"

/// A button of the lobby that needs the island. Until that opens it is locked, and a tap tells when it does.
class MenuDecoButton : public MenuActiveButton {
public:
    FIELDS(MenuDecoButton)
    OPERATIONS(MenuDecoButton, OnClickLocked)

    void OnClickLocked();

protected:
    void _InitEvent() override;
    void _ChangeNetworkState() override;
};
