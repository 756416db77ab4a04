#include "game/ui/UIBase.h"

// The guides of two kinds of events. All that they say stands in their templates.

class GuideTokenPopUpUI : public UIBase {
public:
    FIELDS(GuideTokenPopUpUI)
};
COMPONENT(GuideTokenPopUpUI)

class GuideExplorationUpUI : public UIBase {
public:
    FIELDS(GuideExplorationUpUI)
};
COMPONENT(GuideExplorationUpUI)
