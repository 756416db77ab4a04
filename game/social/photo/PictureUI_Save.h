/*
 * Declares the print panel: Open takes the photo and starts the shutter, the buttons save or share
 * the composed picture, and Close stops what still runs and clears the panel. The share buttons
 * all end in _Share and differ only in the app and the text they pass. Flags, routines and the
 * hold on the top bar belong to the photo now shown, so Open and Close have to reset whatever is
 * added to them.
 */
#pragma once

#include "engine/object/Hold.h"
#include "engine/render/Picture.h"
#include "engine/template/Template.h"
#include "engine/ui/Image.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/Toggle.h"
#include "game/framework/localization/LocalFont.h"

/// Takes the photo, shows it as a print with what the player lays on it, and saves or shares that.
class PictureUI_Save : public Component {
public:
    FIELDS(PictureUI_Save, saveButton, settingButton, faceBookButton, instaButton, twitterButton, blink, panel, print,
           cameraSound, missionRewardObj, missionRewardText, missionRewardIcon, warningPopup, galleryRewardObj,
           galleryRewardIcon, galleryRewardText, switches, logoObj, logoToggle, tagObj, tagButtonObj, tagToggle, qrObj,
           qrToggle, userTagText, frameObj, QRImg)
    OPERATIONS(PictureUI_Save, OnClickBtnSave, OnClickBtnTotalShare, OnClickBtnFaceBook, OnClickBtnInsta,
               OnClickBtnTwitter, OnOverlaySwitched, OnClickBtnSetting, OnClickBtnWarningPopupClose,
               OnClickCopyInviteCode, OnClickBtnClose)

    void Open(int frame);
    /// Back to the viewfinder.
    void Close();
    // True during the shutter animation, not during the wait for the invitation.
    bool IsCapture() const { return _capture.running(); }

    void OnClickBtnSave();
    void OnClickBtnTotalShare() { _Share("", ""); }
    void OnClickBtnFaceBook() { _Share(faceBookApp, ""); }
    void OnClickBtnInsta() { _Share(instaApp, ""); }
    void OnClickBtnTwitter() { _Share(twitterApp, _HashTag()); }
    void OnOverlaySwitched();
    void OnClickBtnSetting();
    void OnClickBtnWarningPopupClose() { warningPopup->hide(); }
    void OnClickCopyInviteCode();
    void OnClickBtnClose();

private:
    // Android package names, by which _ShowControls also hides the button of an app that isn't
    // installed.
    static constexpr const char *faceBookApp = "com.facebook.katana", *instaApp = "com.instagram.android",
                                *twitterApp = "com.twitter.android";

    void onPause(bool isPaused) override;
    // Close can stop the shutter routine before it hides blink itself, and this does it instead.
    void onDisable() override { blink->hide(); }

    Routine _StartCapture();
    Routine _InviteFriends();
    void _ShowControls();
    void _ShowUserTag();
    void _PictureSendLog();
    void _CompleteMission();
    void _ShowReward(Asset<Sprite> icon, const std::string& amount);
    void _GetGalleryReward();
    // The argument allows the warning popup; only a resume passes true.
    void _CheckPermiissionInfoUpdate(bool showWarning);
    /// The print as large as the screen, and nothing else.
    Picture _Composite();
    // Does nothing for a photo already saved, and only asks where the permission is still unasked.
    void _CaptureSave(const Picture& picture);
    void _Share(const std::string& app, const std::string& text);
    static std::string _HashTag();

    Ref<Object> saveButton, settingButton, faceBookButton, instaButton, twitterButton, blink, print, missionRewardObj,
        warningPopup, galleryRewardObj, switches, logoObj, tagObj, tagButtonObj, qrObj;
    Ref<RawImage> panel, QRImg;
    Ref<Image> missionRewardIcon, galleryRewardIcon;
    Ref<LocalFont> missionRewardText, galleryRewardText, userTagText;
    Ref<Toggle> logoToggle, tagToggle, qrToggle;
    // In the order of the frames in PictureUI_Frame, whose index Open receives.
    std::vector<Ref<Object>> frameObj;
    Asset<Template> cameraSound;
    // Kept as members so that Close can stop them.
    Routine _capture, _invitation;
    Hold _topBar;               ///< once money flies there
    bool _isBackground = false; ///< the game itself has led the player to another app
    // True once the gallery has taken this photo.
    bool _isSave = false;
};
