#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class RewardRow;

/// Tells what was handed over of events, seasons, passes and weeks that are over. What is left of their materials
/// becomes gold when this closes.
class RefundEventMaterialUI : public UIBase {
public:
    FIELDS(RefundEventMaterialUI, titleTxt, noMaterialPanelObj, rewardPanelObj, rewards, materialPanelObj, materials,
           refundTxt)

    void OnOpenStart(const UI::UIParam& param) override;
    void Close() override;

private:
    Routine _LetItOpen();

    Ref<Object> noMaterialPanelObj, rewardPanelObj, materialPanelObj;
    Ref<RewardRow> rewards, materials;
    Ref<LocalFont> titleTxt, refundTxt;
    std::vector<int> _materialIds;
    BigInteger _refundValue;
};
