/*
 * Fills the options from the managers on opening and hands each change to the manager concerned,
 * then draws the control from what that manager reports. Init builds the list of languages, and
 * OnOpenStart resets the controls and starts listening. A picked language arrives as a message
 * from its button, not as a call; the answer switches Localization first and then redraws what
 * depends on it. The links to the makers are chosen by language at the moment of the click.
 */
#include "game/lobby/options/OptionUI.h"

#include "engine/device/Device.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextField.h"
#include "engine/ui/Toggle.h"
#include "game/Version.h"
#include "game/account/Support.h"
#include "game/camera/GraphicManager.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/framework/messages/OptionMessages.h"
#include "game/lobby/banners/BannerManager.h"
#include "game/lobby/options/OptionLangueageButton.h"
#include "game/lobby/options/OptionSwitch.h"
#include "game/lobby/options/OptionVolume.h"
#include "game/net/ServerInfo.h"
#include "game/platform/AdManager.h"
#include "game/platform/NativeManager.h"
#include "game/platform/PushNotiManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(OptionUI)

static int chosenLanguage() { return Localization::Instance().currentLanguage; }
static bool isForDevelopers() { return !Main::IsBuild(BuildType::Live); }

// A Live build shows the version alone. Others put the build type before it and add the player's
// uuid and the device's id on lines of their own, three lines in all.
static std::string versionLine() {
    std::string version = std::string("Game Ver : ") + gameVersion;
    if (!isForDevelopers()) return version;
    return enumName(Main::Instance().buildType) + " " + version + "\n" + LocalUserInfo::Instance()->User.uuid + "\n" +
           device().id();
}

void OptionUI::Init() {
    int number = 1;
    for (const Cv2LanguageData& language : Localization::Instance().listLanguage) {
        // Each entry is a copy beside the template, named from LanguageButton1 upwards. The
        // template gets no language itself, and the copy is shown whatever state the template is
        // in.
        Object& entry = languageButtonPrefab->object().copy(languageButtonPrefab->object().parent());
        entry.setName("LanguageButton" + std::to_string(number++));
        entry.show();
        entry.get<OptionLangueageButton>()->Init(chosenLanguage(), language.language, language.displayName);
    }
}

void OptionUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideTopBar());
    _InfoInit();
    Listen(&OptionUI::_OnReceiveOptionLanguageChange);
    Listen(eMESSAGE_CODE::ServerStateChange, &OptionUI::_OnServerStateChange);
    optionTab->setOn(true);
    // Read on opening, so a change of the flag shows at the next opening.
    couponLineObj->setShown(GamePlayManager::Instance()->IsCouponOn);
}

// Brings all controls to the stored state. The switches jump without gliding, since nothing has
// been changed yet, and the coupon field and its notice are cleared of what an earlier visit left.
void OptionUI::_InfoInit() {
    // Marks the button of the quality in force by way of the click handler, which also sets that
    // same quality again.
    OnClickBtnGraphic(int(GraphicManager::Instance().GetQualityType()));
    notificationSwitch->Show(LocalUserInfo::Instance()->isPushNoti(), false);
    specialEffectsSwitch->Show(GraphicManager::Instance().graphicOption().IsSpecialEffect, false);
    bgmVolume->Refresh();
    sfxVolume->Refresh();
    couponInputField->setText("");
    couponNotice->object().hide();
    userIDText->setText(LocalUserInfo::Instance()->User.guid);
    gameVerstionText->setText(versionLine());
    _ShowLanguage();
    _OnServerStateChange();
    gdprObject->setShown(NativeManager::CheckGDPRUser());
}

// With the list open, the first call hides the list and the second closes the options.
void OptionUI::Close() { languageScrollRect->shown() ? languageScrollRect->hide() : UIBase::Close(); }

void OptionUI::OnClickBottomMenu(bool isSettings) {
    optionPanel->setShown(isSettings);
    servicePanel->setShown(!isSettings);
    // Hidden on a change of tab too, or a list left open would use up the next Close.
    languageScrollRect->hide();
}

// Settings

void OptionUI::OnClickBtnGraphic(int index) {
    // The disabled button marks the choice. Its index is cast to QualityType below, so the order
    // of graphicButtons must match that enumeration.
    for (size_t other = 0; other < graphicButtons.size(); other++)
        graphicButtons[other]->get<Button>()->setInteractable(int(other) != index);
    GraphicManager::Instance().QualityChanage(QualityType(index));
}

void OptionUI::OnClickBtnNotification() {
    // The switch is left alone until the callback comes, and then shows the stored setting instead
    // of a guess at the outcome.
    PushNotiManager::Instance()->ToglePushNoti({this, &OptionUI::_ShowNotifications});
}

void OptionUI::_ShowNotifications() {
    bool isOn = LocalUserInfo::Instance()->isPushNoti();
    notificationSwitch->Show(isOn, true);
    // The notice is for Korean only; in other languages the switch alone tells the result.
    if (chosenLanguage() != Language::Korean) return;
    notiNoti->showPhrase(PushNotiManager::ChoiceNotice(isOn));
    notiNoti->object().show();
}

void OptionUI::OnClickBtnSpecialEffects() {
    GraphicManager& graphics = GraphicManager::Instance();
    graphics.ChangeSpecialEffect(!graphics.graphicOption().IsSpecialEffect);
    // Read again after the change, so that the switch shows what the manager has really taken.
    specialEffectsSwitch->Show(graphics.graphicOption().IsSpecialEffect, true);
}

// Localization must change first, because _ShowLanguage reads the current language from it. The
// banners are fetched again last, when the new language is in force.
void OptionUI::_OnReceiveOptionLanguageChange(const Message::OptionLanguageChange& message) {
    Localization::Instance().ChangeLocalizationLanguage(message.selectLanguage);
    _ShowLanguage();
    BannerManager::Instance().RedownloadUpdateData();
}

// Also closes the list, which ends the choice, and hides the notice about notifications, which
// would otherwise stay in the former language. Of the Twitter and Facebook buttons exactly one is
// shown: Twitter for Japanese, Facebook for the rest.
void OptionUI::_ShowLanguage() {
    languageText->showPlain(Localization::Instance().GetCurrentLanguageData()->displayName);
    languageScrollRect->hide();
    notiNoti->object().hide();
    twitterButton->setShown(chosenLanguage() == Language::Japanese);
    facebookButton->setShown(chosenLanguage() != Language::Japanese);
}

// The makers

void OptionUI::OnClickTerms() {
    const ServerInfo& info = ServerInfo::Instance();
    device().open(chosenLanguage() == Language::Korean     ? info.privacyKorean
                  : chosenLanguage() == Language::Japanese ? info.privacyJapanese
                                                           : info.privacy);
}

void OptionUI::OnClickFacebook() {
    const ServerInfo& info = ServerInfo::Instance();
    // Korean and Traditional Chinese have pages of their own; any other language opens the general
    // one.
    device().open(chosenLanguage() == Language::Korean               ? info.facebookKorean
                  : chosenLanguage() == Language::ChineseTraditional ? info.facebookTraditionalChinese
                                                                     : info.facebook);
}

void OptionUI::OnClickInstargram() { device().open(ServerInfo::Instance().instagram); }
void OptionUI::OnClickTwitter() { device().open(ServerInfo::Instance().twitter); }
void OptionUI::OnClickBtnMailInquiry() { DefsFunc::SendToEmailCS(localText("local_counsume")); }
void OptionUI::OnClickGDPR() { AdManager::Instance().RequestGDPRByOption(); }
void OptionUI::OnClickShowGuideBook() {
    UIManager::Instance().Show(E_UIType::GuidePopUpUI, UI::UIParamGuideData{.isList = true});
}
