#pragma once

#include "engine/math/BigInteger.h"
#include "engine/ui/ScrollView.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/messages/ItemMessages.h"
#include "game/rewards/Price.h"
#include "game/state/records/TravelerRecords.h"
#include "game/ui/UIBase.h"

#include <map>

class CostumeRewardInfo;
class PayButton;
class TravelerModelView;
class TravelerSwitch;
class WardrobeSelectCharacterPop;

/// Where travelers try costumes on. What one wears is saved at once; the world changes when the player leaves.
class WardrobeUI : public UIBase {
public:
    FIELDS(WardrobeUI, newCostume, titleText, costumeCountText, modelView, wardrobeSelectCharacter,
           wardrobeSelectCharacterPop, scrollRect, costumeSlot, noteTxt, salePriceObj, buyBtnObj, packageBuyBtnObj,
           buyCharacterBtn)
    OPERATIONS(WardrobeUI, OnClickDirectBuyCostume, OnClickBtnShop, OnClickGetTraveler,
               OnClickShowCharacterSelectListPop)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnUpdateUI(const UI::UIData&) override { ReOpen(_travelerId); }
    void OnCloseStart(bool bForceHide) override;
    void Close() override;

    void ReOpen(int travelerId);
    /// Shows the costume on its traveler, who keeps it on if the player owns it.
    void OnClickBtnPreview(int costumeId);
    void OnClickDirectBuyCostume();
    void OnClickBtnShop();
    void OnClickGetTraveler();
    void OnClickShowCharacterSelectListPop();

private:
    const CSVData::CostumeData& Previewed() const;
    void _Refresh();
    void _ShowOffer();
    void _SetNotHaverCharacterButton();
    void _OnAddCostumeItem(const Message::AddCostumeItem& added);
    void _ChangeActors();

    Ref<Object> titleText, costumeSlot, salePriceObj, packageBuyBtnObj, buyCharacterBtn;
    Ref<LocalFont> costumeCountText, noteTxt;
    Ref<TravelerModelView> modelView;
    Ref<TravelerSwitch> wardrobeSelectCharacter;
    Ref<WardrobeSelectCharacterPop> wardrobeSelectCharacterPop;
    Ref<ScrollView> scrollRect;
    Ref<PayButton> buyBtnObj;
    Ref<CostumeRewardInfo> newCostume; ///< welcomes it for a moment

    int _travelerId = 0, _previewedId = 0;
    CSVData::Rows<CSVData::CostumeData> _costumes;            ///< of that traveler, in the order of the rail
    std::map<int, DataObject::LocalTravelerData> _wornBefore; ///< by each traveler who has tried something on
    Price _shownPrice;
};
