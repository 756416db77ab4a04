#pragma once

#include "engine/ui/Button.h"
#include "game/Engine.h"
#include "game/framework/localization/LocalFont.h"

namespace DataObject {
struct BannerData;
}

/// One banner of the news: that of an update with its title, or one that leads to a page.
class BannerInfoBar : public Component {
public:
    FIELDS(BannerInfoBar, updateInfoBanner, snsBanner, updateTitleTxt, readBtn)

    void Init(const DataObject::BannerData& banner);

private:
    Ref<Object> updateInfoBanner, snsBanner; ///< its two looks
    Ref<LocalFont> updateTitleTxt;
    Ref<Object> readBtn;
};
