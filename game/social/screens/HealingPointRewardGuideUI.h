#pragma once

#include "engine/ui/ListView.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// All steps of a season, and what each pays.
class HealingPointRewardGuideUI : public UIBase {
public:
    FIELDS(HealingPointRewardGuideUI, steps, resetDescText)

    void OnOpenStart(const UI::UIParam& param) override;

private:
    Ref<ListView> steps;
    Ref<LocalFont> resetDescText;
};
