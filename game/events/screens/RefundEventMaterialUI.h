#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class RewardRow;

/// Tells what events that are over have still brought. What is left of their materials becomes gold when this closes.
class RefundEventMaterialUI : public UIBase {
public:
    FIELDS(RefundEventMaterialUI, noMaterialPanelObj, rewardPanelObj, rewards, materialPanelObj, materials, refundTxt)

    void OnOpenStart(const UI::UIParam& param) override;
    void Close() override;

private:
    Ref<Object> noMaterialPanelObj, rewardPanelObj, materialPanelObj;
    Ref<RewardRow> rewards, materials;
    Ref<LocalFont> refundTxt;
    std::vector<int> _materialIds;
    BigInteger _refundValue;
};
