#pragma once

#include "engine/fields/Found.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class PayButton;
class TravelerModelView;
namespace CSVData {
struct CostumeData;
}

/// Shows a costume from all sides. Unless an event offers it, it can be made of cloth here.
class CostumeShopPreviewUI : public UIBase {
public:
    FIELDS(CostumeShopPreviewUI, modelView, titleTxt, getButton)
    OPERATIONS(CostumeShopPreviewUI, OnClickGet)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnClickGet();

private:
    void _ShowFee();

    Ref<TravelerModelView> modelView;
    Ref<LocalFont> titleTxt;
    Ref<PayButton> getButton;
    Found<CSVData::CostumeData> _costumeData;
    bool _isFromEvent = false;
};
