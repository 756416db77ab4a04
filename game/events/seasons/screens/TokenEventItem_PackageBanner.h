#pragma once

#include "engine/fields/Found.h"
#include "engine/ui/Image.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"

/// One package in the carousel of an event: `package-banner` of the kit.
class TokenEventItem_PackageBanner : public Component {
public:
    FIELDS(TokenEventItem_PackageBanner, bannerImg, bannerDesc, priceTxt)
    OPERATIONS(TokenEventItem_PackageBanner, _OnClickBanner)

    /// Without a row it says that nothing is on offer.
    void SetBanner(Found<CSVData::ShopData> shopData, int dataIdx);

    Found<CSVData::ShopData> currShopData;
    int currDataIdx = 0;

private:
    void _OnClickBanner();

    Ref<Image> bannerImg;
    Ref<LocalFont> bannerDesc;
    Ref<Text> priceTxt;
};
