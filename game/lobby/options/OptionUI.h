#pragma once

#include "game/ui/UIBase.h"

class LocalFont;
class OptionLangueageButton;
class OptionSwitch;
class OptionVolume;
namespace engine {
class Button;
class Text;
class TextField;
class Toggle;
} // namespace engine
namespace Message {
struct OptionLanguageChange;
}

/// The player's settings on one tab, the account on the other. It keeps nothing: each control acts on what it is about.
class OptionUI : public UIBase {
public:
    FIELDS(OptionUI, optionTab, optionPanel, servicePanel, graphicButtons, bgmVolume, sfxVolume, notificationSwitch,
           specialEffectsSwitch, notiNoti, languageText, languageScrollRect, languageButtonPrefab, userIDText,
           couponLineObj, couponInputField, couponNotice, facebookButton, twitterButton, gameVerstionText, logInButton,
           logOutButton, movecodeGetBtn, moveGoBtn, gdprObject)
    OPERATIONS(OptionUI, OnClickBottomMenu, OnClickBtnGraphic, OnClickBtnNotification, OnClickBtnSpecialEffects,
               OnClickBtnLanguage, OnClickBtnGuidCopy, OnClickBtnEnterCoupon, OnClickSave, OnClickLoad,
               OnClickGetMoveCode, OnClickDoMove, OnClickLoginGPGS, OnClickLogOutGPGS, OnClickWithDrawal, OnClickTerms,
               OnClickInstargram, OnClickFacebook, OnClickTwitter, OnClickBtnMailInquiry, OnClickShowGuideBook,
               OnClickGDPR)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    /// The list of languages goes first.
    void Close() override;

    /// The first tab is on, or no longer.
    void OnClickBottomMenu(bool isSettings);
    void OnClickBtnGraphic(int index);
    void OnClickBtnNotification();
    void OnClickBtnSpecialEffects();
    void OnClickBtnLanguage() { languageScrollRect->show(); }

    // The account
    void OnClickBtnGuidCopy();
    Routine OnClickBtnEnterCoupon();
    Routine OnClickSave();
    Routine OnClickLoad();
    void OnClickGetMoveCode();
    void OnClickDoMove();
    void OnClickLoginGPGS();
    void OnClickLogOutGPGS();
    Routine OnClickWithDrawal();

    // The makers
    void OnClickTerms();
    void OnClickInstargram();
    void OnClickFacebook();
    void OnClickTwitter();
    void OnClickBtnMailInquiry();
    void OnClickShowGuideBook();
    void OnClickGDPR();

private:
    void _InfoInit();
    void _ShowLanguage();
    void _OnReceiveOptionLanguageChange(const Message::OptionLanguageChange& message);
    void _OnServerStateChange();
    void _ShowNotifications();

    Ref<Toggle> optionTab;
    Ref<Object> optionPanel, servicePanel;
    std::vector<Ref<Object>> graphicButtons; ///< by QualityType, each with its `mark`
    Ref<OptionVolume> bgmVolume, sfxVolume;
    Ref<OptionSwitch> notificationSwitch, specialEffectsSwitch;
    Ref<LocalFont> notiNoti; ///< in Korea: the day on which the player chose
    Ref<LocalFont> languageText, couponNotice;
    Ref<Object> languageScrollRect;
    Ref<OptionLangueageButton> languageButtonPrefab;
    Ref<Text> userIDText, gameVerstionText;
    Ref<TextField> couponInputField;
    Ref<Object> couponLineObj, facebookButton, twitterButton, logInButton, logOutButton, gdprObject;
    Ref<Button> movecodeGetBtn, moveGoBtn;
};
