#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Toggle.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// Asks a new player for the consent without which the game can't be played, and whether it may send news.
class TermsUI : public UIBase {
public:
    FIELDS(TermsUI, termsToggle, privacyToggle, ageToggle, notipushToggle, startButton, notiNotice_On_obj,
           notiNotice_On_txt, notiNotice_Off_obj, notiNotice_Off_txt)
    OPERATIONS(TermsUI, CheckToggle, OnToggleNotipush, OnClickTerms, OnClickPrivacy, OnClickConfirm, OnClickStart)

    void OnOpenStart(const UI::UIParam& param) override;

    void CheckToggle() { EnableStartButton(termsToggle->isOn() && privacyToggle->isOn() && ageToggle->isOn()); }
    void EnableStartButton(bool enable) { startButton->setInteractable(enable); }
    void OnToggleNotipush() { ShowNotice(); }
    void OnClickTerms() { ShowTerms(); }
    void OnClickPrivacy() { ShowPrivacyPolicy(); }
    void OnClickConfirm(); ///< yes to all
    void OnClickStart();

    // In the browser
    static void ShowTerms();
    static void ShowPrivacyPolicy();

private:
    void SetAll(bool on);
    /// The law of Korea wants the date to be shown on which news were allowed or declined.
    void ShowNotice();

    Ref<Toggle> termsToggle, privacyToggle, ageToggle, notipushToggle;
    Ref<Button> startButton;
    Ref<Object> notiNotice_On_obj, notiNotice_Off_obj;
    Ref<LocalFont> notiNotice_On_txt, notiNotice_Off_txt;
};
