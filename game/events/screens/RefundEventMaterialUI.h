#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class RewardRow;

/// Tells that an event is over. What is left of its materials becomes gold when this closes.
class RefundEventMaterialUI : public UIBase {
public:
    FIELDS(RefundEventMaterialUI, noMaterialPanelObj, materialPanelObj, materials, refundTxt)

    void OnOpenStart(const UI::UIParam& param) override;
    void Close() override;

private:
    Routine _LetItOpen();

    Ref<Object> noMaterialPanelObj, materialPanelObj;
    Ref<RewardRow> materials;
    Ref<LocalFont> refundTxt;
    std::vector<int> _materialIds;
    BigInteger _refundValue;
};
