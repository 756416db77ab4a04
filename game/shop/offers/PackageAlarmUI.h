#pragma once

#include "engine/fields/Found.h"
#include "engine/ui/Toggle.h"
#include "game/data/tables/Rows.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"

class LimitPackageTimer;
class LocalFont;
class OfferStage;

/// Announces a package that is on sale for a short time. When it goes, the package flies to the shop's button.
class PackageAlarmUI : public UIBase {
public:
    FIELDS(PackageAlarmUI, titleText, stage, rewardSlot, timer, hideRow, hideTxt, toggle)
    OPERATIONS(PackageAlarmUI, OnClickBtnOpenPackage)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Close() override;
    void OnClickBtnOpenPackage();

private:
    void _OnDoNotSee(bool isOn);
    void _FlyToShop(Callback<void()> then);

    Ref<LocalFont> titleText, hideTxt;
    Ref<OfferStage> stage;
    Ref<Object> rewardSlot, hideRow;
    Ref<LimitPackageTimer> timer;
    Ref<Toggle> toggle;
    Found<CSVData::ShopData> _shopData;
};
