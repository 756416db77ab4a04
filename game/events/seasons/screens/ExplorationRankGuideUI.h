#pragma once

#include "game/ui/UIBase.h"

/// Which ranks of the exploration season earn what.
class ExplorationRankGuideUI : public UIBase {
public:
    FIELDS(ExplorationRankGuideUI, rankLine)

    void OnOpenStart(const UI::UIParam& param) override;

private:
    Ref<Object> rankLine; ///< the first
};
