/*
 * Runs the consent screen, which opens with its toggles off and the start button locked. Agreeing
 * to everything sets the toggles and then takes the same path as the start button, so the answers
 * are stored in one place before the screen closes.
 */
#include "game/shell/TermsUI.h"

#include "engine/device/Device.h"
#include "game/platform/PushNotiManager.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(TermsUI)

void TermsUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    SetAll(false);
    notiNotice_On_obj->hide();
    notiNotice_Off_obj->hide();
    EnableStartButton(false);
}

void TermsUI::SetAll(bool on) {
    for (const Ref<Toggle>& toggle : {termsToggle, privacyToggle, ageToggle, notipushToggle}) toggle->setOn(on);
}

static void openPage(const char* key) { device().open(Localization::Instance().GetLocalText(key)); }
void TermsUI::ShowTerms() { openPage("local_shop_subscribe_terms_of_service_aos_url"); }
void TermsUI::ShowPrivacyPolicy() { openPage("local_shop_subscribe_privacy_policy_aos_url"); }

void TermsUI::ShowNotice() {
    if (Localization::Instance().currentLanguage != Language::Korean) return;
    notiNotice_On_txt->showPhrase(PushNotiManager::ChoiceNotice(true));
    notiNotice_Off_txt->showPhrase(PushNotiManager::ChoiceNotice(false));
    // Exactly one of the two notices is shown, and it changes with the toggle.
    notiNotice_On_obj->setShown(notipushToggle->isOn());
    notiNotice_Off_obj->setShown(!notipushToggle->isOn());
}

void TermsUI::OnClickConfirm() {
    // The toggles must be set first, since OnClickStart reads the one for push messages both for
    // the notice and for what it stores.
    SetAll(true);
    OnClickStart();
}

/// Stays long enough for the notice to be read.
void TermsUI::OnClickStart() {
    ShowNotice();
    LocalUserInfo::Instance()->setTerms(true);
    LocalUserInfo::Instance()->setPushNoti(notipushToggle->isOn());
    // While closing is blocked, another press stores the answers again but starts no second close.
    if (!_blockClose) _DoBlockClose(1, {this, &TermsUI::Close});
}
