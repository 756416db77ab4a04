/*
 * Keeps one dot per page and recolours them all whenever the page changes.
 */
#include "game/ui/widgets/lists/NaviDotSystem.h"

#include "game/ui/widgets/Slots.h"

COMPONENT(NaviDotSystem)

void NaviDotSystem::InitNaviDat(int naviCnt) {
    naviDots.clear();
    // A count of 0 still shows one dot.
    showSlots(*naviDot, std::max(naviCnt, 1), [this](Object& dot, int) { naviDots.push_back(dot.get<Graphic>()); });
    OnChangeNaviDot(0);
}

void NaviDotSystem::OnChangeNaviDot(int idx) {
    // An index outside the dots, such as -1, leaves all of them in offColor.
    for (size_t i = 0; i < naviDots.size(); i++) naviDots[i]->setColor(int(i) == idx ? onColor : offColor);
}
