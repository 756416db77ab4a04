#pragma once

#include "engine/template/Template.h"
#include "game/Engine.h"

/// One of the pictures of the game that roll by in the place of a banner ad.
class AdBannerSlot : public Component {
public:
    FIELDS(AdBannerSlot)

    /// `action` is for a tap on it.
    void SetBannerSlot(const Asset<Template>& picture, Callback<void()> action);

private:
    Ref<Object> bannerImg;
};
