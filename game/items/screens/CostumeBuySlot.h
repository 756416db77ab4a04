/*
 * Joins a costume's row to the widgets of one shop slot. Init has to come first, as it sets the
 * row that _SetFee and the click handler read. It also starts the listener through which _SetFee
 * runs again later.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"

class PayButton;
namespace CSVData {
struct CostumeData;
}

/// A costume on sale in the shop, which leads to the wardrobe: `costume-buy-slot`.
class CostumeBuySlot : public Component {
public:
    FIELDS(CostumeBuySlot, costumeImg, costumeNameTxt, characterNameTxt, salePriceObj, basicPriceTxt, previewBtn,
           ownObj)
    OPERATIONS(CostumeBuySlot, OnClickShowPreviewCostume)

    void Init(const CSVData::CostumeData& costume);
    void OnClickShowPreviewCostume();

private:
    void _SetFee();

    Ref<Image> costumeImg;
    Ref<LocalFont> costumeNameTxt, characterNameTxt, basicPriceTxt;
    Ref<Object> salePriceObj, ownObj;
    Ref<PayButton> previewBtn;

    // Not owned: it points at the row passed to Init, which must outlive its use here.
    const CSVData::CostumeData* _costumeData = nullptr;
    MessageListeners _messages;
};
