#pragma once

#include "game/ui/UIBase.h"

/// Pictures of the game along the upper edge, for as long as no ad is there.
class DummyAdBannerUI : public UIBase {
public:
    FIELDS(DummyAdBannerUI)

    void ShowBanner() {}
    void HideBanner() {}
};
