#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Toggle.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// Asks a new player for the consent without which the game can't be played, and whether it may send news.
class TermsUI : public UIBase {
public:
    FIELDS(TermsUI, termsToggle, privacyToggle, ageToggle, notipushToggle, startButton, notiNoticeTxt)
    OPERATIONS(TermsUI, CheckToggle, OnToggleNotipush, ShowTerms, ShowPrivacyPolicy, OnClickConfirm, OnClickStart)

    void OnOpenStart(const UI::UIParam& param) override;

    void CheckToggle();
    void OnToggleNotipush() { ShowNotice(notipushToggle->isOn()); }
    void ShowTerms();
    void ShowPrivacyPolicy();
    void OnClickConfirm(); ///< yes to all
    void OnClickStart();

private:
    /// The law of Korea wants the date of that choice to be shown.
    void ShowNotice(bool wantsNews);

    Ref<Toggle> termsToggle, privacyToggle, ageToggle, notipushToggle;
    Ref<Button> startButton;
    Ref<LocalFont> notiNoticeTxt;
};
