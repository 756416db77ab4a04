/*
 * Works out the neighbours of the shown traveler in a list that wraps round, and keeps their ids
 * for the click that hands one to the callback.
 */
#include "game/items/screens/TravelerSwitch.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"

COMPONENT(TravelerSwitch)

void TravelerSwitch::Init(const std::vector<int>& travelers, int shownId, Callback<void(int)> chosen) {
    _chosen = std::move(chosen);
    object().setShown(!travelers.empty());
    if (travelers.empty()) return;
    auto shown = std::ranges::find(travelers, shownId);
    bool isListed = shown != travelers.end();
    // In the list 4, 7, 9 with 4 shown, left leads to 9 and right to 7. A single traveler is its
    // own neighbour on both sides.
    _leftId = isListed && shown != travelers.begin() ? shown[-1] : travelers.back();
    _rightId = isListed && shown + 1 != travelers.end() ? shown[1] : travelers.front();
    for (auto [button, id] : {std::pair{leftSlot, _leftId}, {rightSlot, _rightId}})
        button->setSprite(CSVDataManager::Instance().GetTravelerData(id)->UiIcon());
}
