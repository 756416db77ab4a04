#include "game/shell/TermsUI.h"

#include "engine/device/Device.h"
#include "engine/time/Date.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(TermsUI)

void TermsUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    for (const Ref<Toggle>& toggle : {termsToggle, privacyToggle, ageToggle, notipushToggle}) toggle->setOn(false);
    notiNoticeTxt->object().hide();
    CheckToggle();
}

void TermsUI::CheckToggle() {
    startButton->setInteractable(termsToggle->isOn() && privacyToggle->isOn() && ageToggle->isOn());
}

static void openPage(const char* key) { device().open(Localization::Instance().GetLocalText(key)); }
void TermsUI::ShowTerms() { openPage("local_shop_subscribe_terms_of_service_aos_url"); }
void TermsUI::ShowPrivacyPolicy() { openPage("local_shop_subscribe_privacy_policy_aos_url"); }

void TermsUI::ShowNotice(bool wantsNews) {
    if (Localization::Instance().currentLanguage != Language::Korean) return;
    Date today = utcDate(clocks().device() + 9 * 60 * 60); // in Korea
    notiNoticeTxt->SetLocalizedText(
        wantsNews ? "local_ad_noti_on" : "local_ad_noti_off",
        {{std::to_string(today.year), std::to_string(today.month), std::to_string(today.day)}});
    notiNoticeTxt->object().show();
}

void TermsUI::OnClickConfirm() {
    for (const Ref<Toggle>& toggle : {termsToggle, privacyToggle, ageToggle, notipushToggle}) toggle->setOn(true);
    OnClickStart();
}

/// Stays long enough for the notice to be read.
void TermsUI::OnClickStart() {
    if (_blockClose) return;
    ShowNotice(notipushToggle->isOn());
    LocalUserInfo::Instance()->setTerms(true);
    LocalUserInfo::Instance()->setPushNoti(notipushToggle->isOn());
    _DoBlockClose(1, {this, &TermsUI::Close});
}
