#pragma once

#include "engine/fields/Found.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/framework/loop/GameRoutine.h"

namespace CSVData {
struct ShopData;
}

/// Leads to a package that is on sale for a while, and goes when that is over or it was bought.
class MenuPackageNoticeButton : public GameRoutine<> {
public:
    FIELDS(MenuPackageNoticeButton, packageIcon, remainTimeText)
    OPERATIONS(MenuPackageNoticeButton, OnClickBtnOpenPackage)

    void Show(Found<CSVData::ShopData> shopData);
    int ShopId() const; ///< 0 while it is spare
    void Execute(float dt) override;
    void OnClickBtnOpenPackage();

private:
    void _Refresh();

    Ref<Image> packageIcon;
    Ref<Text> remainTimeText;

    Found<CSVData::ShopData> _shopData;
    float _passedTime = 0;
};
