/*
 * Names the destination and moves the loading bar. A missing parameter, or one with the player's
 * own index, means home.
 */
#include "game/social/screens/SocialLoadingUI.h"

#include "game/state/LocalUserInfo.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(SocialLoadingUI)

void SocialLoadingUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto host = param.as<UI::UIParamSocialLoading>();
    if (!host || host->userIdx == int(LocalUserInfo::Instance()->User.user_idx))
        loadingText->show("local_social_loading_home");
    else
        loadingText->show("local_social_loading_friend", host->userName);
    _progress.kill();
    loadingSlider->setValue(0);
}

void SocialLoadingUI::UpdateLoading(float percent, float aniTime) {
    _progress.kill();
    // Starts from the value on display, so a new target arriving midway does not make the bar
    // jump. The reference is tested at each step in case the slider has gone.
    _progress = animate(loadingSlider->value(), percent, aniTime, [bar = loadingSlider](float value) {
        if (bar) bar->setValue(value);
    });
}
