#pragma once

#include "engine/ui/ListView.h"
#include "game/framework/MessageListeners.h"
#include "game/lobby/mainmenu/BaseMenu.h"

/// The page with a row for each talent of the base camp.
class Menu_Talent : public BaseMenu {
public:
    FIELDS(Menu_Talent, talents)

    E_MainMenuType MenuType() const override { return E_MainMenuType::Talent; }

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void _Refresh() { talents->refresh(); }
    void _FillRow(Object& row, int index);

    Ref<ListView> talents;
    MessageListeners _messages;
};
