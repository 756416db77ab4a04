/*
 * Lists the travel areas and, when the page is enabled, scrolls to the area after the last opened
 * one if the player can pay for it. Otherwise the page doesn't scroll by itself.
 */
#include "game/economy/screens/Menu_TravelArea.h"

#include "engine/ui/Layout.h"
#include "game/economy/TravelAreaController.h"
#include "game/economy/screens/TravelSlot.h"
#include "game/rewards/Price.h"

COMPONENT(Menu_TravelArea)

void Menu_TravelArea::onEnable() {
    auto controller = TravelAreaController::Instance();
    areas->show(controller ? int(controller->GetTravelList().size()) : 0, {this, &Menu_TravelArea::_FillRow});
    if (auto next = controller ? controller->GetTravelElement(controller->_lastOpenId + 1) : nullptr;
        next && canPay(next->UpgradePrice()))
        _BringIntoView(next->GetAreaId());
}

/// As the last of the rows that are seen at once.
void Menu_TravelArea::_BringIntoView(int areaId) {
    constexpr int rowsAbove = 3;
    // The row asked for goes to the top, so aiming three ids lower leaves the area fourth: for
    // area 10, area 7 is on top. For areas 1 to 4 the target is held at 1.
    OpenSellInfoSlotWithPosition(std::max(areaId - rowsAbove, 1));
}

void Menu_TravelArea::_FillRow(Object& row, int index) {
    row.get<TravelSlot>()->SetData(TravelAreaController::Instance()->GetTravelList()[size_t(index)]);
}

void Menu_TravelArea::OpenSellInfoSlotWithPosition(int nTravelId) {
    const auto& all = TravelAreaController::Instance()->GetTravelList();
    auto found = std::ranges::find(all, nTravelId, &TravelElement::GetAreaId);
    if (found == all.end()) return;
    // Layout is settled before scrolling, because onEnable may have filled the list just a moment
    // ago.
    Layout::arrangeChanged();
    areas->goTo(int(found - all.begin()), true);
}
