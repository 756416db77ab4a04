#pragma once

#include "engine/ui/ListView.h"
#include "engine/ui/Slider.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"

class ClaimButton;

/// One step of the pass, and what it brings once that much was sold.
class EventPassRewardSlot : public Component {
public:
    FIELDS(EventPassRewardSlot, stepTxt, needPointTxt, rewardItemNameTxt, getRewardBtn, rewardEndGetMarkObj,
           endRewardPreviewBtn)
    OPERATIONS(EventPassRewardSlot, OnClickGetPassReward, OnClickPreview)

    void Init(const CSVData::EventPassRewardData& step);

private:
    void OnClickGetPassReward();
    void OnClickPreview();

    Ref<LocalFont> stepTxt, needPointTxt, rewardItemNameTxt;
    Ref<ClaimButton> getRewardBtn;
    Ref<Object> rewardEndGetMarkObj, endRewardPreviewBtn;
    Found<const CSVData::EventPassRewardData> _step;
};

/// All that the sales of the factory bring, up to its grand prize.
class FactoryPass : public Component {
public:
    FIELDS(FactoryPass, totalSaleInfoTxt, passBar, steps)

    void Refresh(); ///< the shop has sold more

protected:
    void onEnable() override;

private:
    void _ShowSales();

    Ref<LocalFont> totalSaleInfoTxt;
    Ref<Slider> passBar;
    Ref<ListView> steps;
    int _eventId = 0;
};
