#pragma once

#include "engine/ui/Graphic.h"
#include "game/Engine.h"

/// A dot for each page, of which one is lit: `page-dots` of the kit.
class NaviDotSystem : public Component {
public:
    FIELDS(NaviDotSystem, naviDot, onColor, offColor)

    /// The first is lit.
    void InitNaviDat(int naviCnt);
    void OnChangeNaviDot(int idx);

private:
    Ref<Object> naviDot; ///< the first, of which the others are copies
    Color onColor, offColor;
    std::vector<Ref<Graphic>> naviDots;
};
