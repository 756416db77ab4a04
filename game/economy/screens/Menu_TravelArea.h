#pragma once

#include "engine/ui/ListView.h"
#include "game/lobby/mainmenu/BaseMenu.h"

/// The page with a row for each travel area.
class Menu_TravelArea : public BaseMenu {
public:
    FIELDS(Menu_TravelArea, areas)

    E_MainMenuType MenuType() const override { return E_MainMenuType::TravelArea; }
    /// Brings the row of that area to the top.
    void OpenSellInfoSlotWithPosition(int nTravelId);

private:
    void onEnable() override;
    void _BringIntoView(int areaId);
    void _FillRow(Object& row, int index);

    Ref<ListView> areas;
};
