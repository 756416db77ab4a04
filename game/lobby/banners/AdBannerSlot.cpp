/*
 * Puts a picture into the slot, destroying the former one first, and replaces its tap action.
 */
#include "game/lobby/banners/AdBannerSlot.h"

#include "engine/ui/Button.h"

COMPONENT(AdBannerSlot)

void AdBannerSlot::SetBannerSlot(const Asset<Template>& picture, Callback<void()> action) {
    if (bannerImg) bannerImg->destroyNow();
    bannerImg = &picture->make(&object());
    get<Button>()->click.set(std::move(action));
}
