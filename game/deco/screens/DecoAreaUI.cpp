/*
 * Finds the areas before and after the selected one in a ring of the island and the open areas,
 * shows their icons and moves there on a tap.
 */
#include "game/deco/screens/DecoAreaUI.h"

#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/deco/DecoModeController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(DecoAreaUI)

static int neighbourArea(int step) {
    constexpr int neverDecorated = 10;
    // Area 0 is in the ring from the start, so the remainder below is not taken by zero.
    std::vector<int> cycle{0};
    for (const auto& [id, row] : CSVDataManager::Instance().TravelAreaDataDic())
        if (id > 0 && id != neverDecorated && LocalUserInfo::Instance()->IsOpenedArea(id)) cycle.push_back(id);
    const auto here = std::ranges::find(cycle, DecoModeController::Instance()->SelectedAreaId()) - cycle.begin();
    // Adding the size keeps the sum from going negative: with three entries, a step of -1 from
    // index 0 gives (0 + 3 - 1) % 3 = 2, the last one.
    return cycle[size_t(here + std::ssize(cycle) + step) % cycle.size()];
}

Asset<Sprite> DecoAreaUI::IconOf(int areaId) {
    return areaId > 0 ? CSVDataManager::Instance().GetTravelAreaData(areaId)->GetIcon()
                      : Asset<Sprite>::find("lobby/own_island");
}

void DecoAreaUI::Refresh() {
    leftIcon->setSprite(IconOf(neighbourArea(-1)));
    rightIcon->setSprite(IconOf(neighbourArea(1)));
}

void DecoAreaUI::OnClickSelect(int step) { DecoModeController::Instance()->ShowArea(neighbourArea(step), true, false); }
