#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class RewardRow;

/// What is left of the materials of events that are over becomes gold when this closes.
class RefundEventMaterialUI : public UIBase {
public:
    FIELDS(RefundEventMaterialUI, noMaterialPanelObj, materialPanelObj, materials, refundTxt)

    void OnOpenStart(const UI::UIParam& param) override;
    void Close() override;

private:
    Ref<Object> noMaterialPanelObj, materialPanelObj;
    Ref<RewardRow> materials;
    Ref<LocalFont> refundTxt;
    std::vector<int> _materialIds;
    BigInteger _refundValue;
};
