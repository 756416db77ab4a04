/*
 * Photographs the world with the interface hidden, shows the photo as a print with frame, logo,
 * user tag and QR code, and completes an active photo mission at once. Saving and sharing
 * photograph the screen a second time with the print laid over everything, so the picture holds
 * the overlays as they are switched. The gallery's permission decides whether the save or the
 * settings button is shown, and is read again when the game resumes. Open clears the flags that
 * steer this check, and Close stops the shutter and the invitation.
 */
#include "game/social/photo/PictureUI_Save.h"

#include "engine/app/App.h"
#include "engine/device/Device.h"
#include "engine/device/Folders.h"
#include "engine/device/Gallery.h"
#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "engine/render/RenderTarget.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "game/camera/PictureData.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/PhotoMissionController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/Util.h"
#include "game/framework/sound/SoundManager.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/scenery/ClearView.h"
#include "game/social/SocialController.h"
#include "game/social/photo/PictureUI.h"
#include "game/social/photo/QRGenerator.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

#include <ctime>

COMPONENT(PictureUI_Save)

/// Drawn for this alone, ahead of the frame, so that the player never sees what was taken away for it.
static Picture photographScreen() {
    // Without a window there is nothing to read back, so a single pixel is returned.
    if (!hasWindow()) return Picture(1, 1);
    // Callers have just changed what is visible or how large it is, and the layout has to follow
    // before the frame is drawn.
    Layout::arrangeChanged();
    drawFrame();
    return readWindow();
}

static std::string photoFileName() {
    std::time_t now = std::time(nullptr);
    // The format fills 19 characters and the terminator, so 32 are enough.
    char time[32];
    std::strftime(time, sizeof time, "%Y-%m-%d_%H_%M_%S", std::localtime(&now));
    return std::string(PictureData::AlbumName) + "_" + time + ".png";
}

/// Tells the player when the device has no room for it.
template <class Write> static bool writesPhoto(Write write) {
    // Turns a std::exception into false, by which the callers leave the photo unsaved or give up
    // the sharing.
    try {
        write();
        return true;
    } catch (const std::exception& fault) {
        log(Level::Warning, fault.what());
        toast("local_photo_not_saved");
        return false;
    }
}

static DefsValue::RewardInfo shareReward() {
    const auto& constants = CSVDataManager::Instance().constantData();
    return DefsFunc::CreateRewardInfo(constants.gallery_reward_type, 0, constants.gallery_reward_amount);
}

// Taking it

void PictureUI_Save::Open(int frame) {
    _isBackground = _isSave = false;
    // The interface is away just for the photograph; what is drawn between the two VisibleUI calls
    // becomes the photo.
    UIManager::Instance().VisibleUI(false);
    if (auto view = scenes().findFirst<ClearView>()) view->Finish();
    panel->setTexture(std::make_shared<Texture>(photographScreen()));
    UIManager::Instance().VisibleUI(true);

    object().show();
    // The index for no frame is -1, which matches none of these and leaves them all hidden.
    for (size_t index = 0; index < frameObj.size(); index++) frameObj[index]->setShown(int(index) == frame);
    // Made for the first photo and kept, since Close clears only the panel's texture.
    if (!QRImg->texture()) QRImg->setTexture(QRGenerator::generateQR(AppsFlyerManager::Instance().invate_link));
    _ShowControls();
    _PictureSendLog();
    _CompleteMission();
    // From here until the animation ends IsCapture holds, and the back key does nothing.
    _capture = _StartCapture();
}

Routine PictureUI_Save::_StartCapture() {
    playSound(cameraSound);
    blink->show();
    co_await play(object(), "Shot");
    blink->hide();
    // The photo doesn't wait for the server: the tag joins it, or stays away.
    if (WASServerClient::Instance().IsConnectNetwork())
        SocialController::Instance()->CheckSocialInfos({this, &PictureUI_Save::_ShowUserTag}, Refusal::Untold);
    // A routine of its own, so that _capture ends here and the back key works again during the
    // wait.
    _invitation = _InviteFriends();
}

/// The invitation lies on the photo, which is looked at first, and waits while something else covers that.
Routine PictureUI_Save::_InviteFriends() {
    co_await engineSeconds(2);
    co_await until([screen = object().findAbove<PictureUI>()] { return screen->IsActivated(); });
    if (!LocalUserInfo::Instance()->User.isInviteSocialPopup) UIManager::Instance().Show(E_UIType::SocialPopupUI);
}

void PictureUI_Save::_ShowControls() {
    switches->show();
    // Each photo starts with all three overlays on, however the last one was left.
    for (auto& toggle : {logoToggle, tagToggle, qrToggle}) toggle->setOn(true);
    _ShowUserTag();
    galleryRewardObj->setShown(!LocalUserInfo::Instance()->User.isGalleryReward);
    galleryRewardIcon->setSprite(DefsFunc::GetRewardIcon(shareReward().RewardType));
    galleryRewardText->showPlain("{0}", shareReward().RewardCount);
    faceBookButton->setShown(device().hasApp(faceBookApp));
    instaButton->setShown(device().hasApp(instaApp));
    twitterButton->setShown(device().hasApp(twitterApp));
    // Open has cleared _isSave, so the check runs and can bring back the save button that the last
    // photo hid.
    _CheckPermiissionInfoUpdate(false);
}

// Runs at once with what is known, and serves again as the callback of CheckSocialInfos. It ends
// in OnOverlaySwitched so that a tag that arrives later appears on the print.
void PictureUI_Save::_ShowUserTag() {
    const SocialController& social = *SocialController::Instance();
    tagButtonObj->setShown(social.IsRegistSocialData());
    if (social.IsRegistSocialData()) userTagText->showPlain("{0}", social.MySocialData()->UserTag());
    OnOverlaySwitched();
}

void PictureUI_Save::OnOverlaySwitched() {
    logoObj->setShown(logoToggle->isOn());
    // The toggle is on from the start, so the tag button, hidden for an unregistered player, has
    // to be asked as well.
    tagObj->setShown(tagToggle->isOn() && tagButtonObj->shown());
    qrObj->setShown(qrToggle->isOn());
}

void PictureUI_Save::_PictureSendLog() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    size_t taken = size_t(player.User.pictureCount);
    // Each token is logged once, in order. With three tokens, a count of 2 logs the last and
    // becomes 3; the next photo returns here and the count stays.
    if (taken >= DefsValue::LogToken::TAKE_PICTURE.size()) return;
    player.User.pictureCount++;
    player.SaveLocalUserData();
    LogManager::SimpleEvent(DefsValue::LogToken::TAKE_PICTURE[taken]);
}

void PictureUI_Save::Close() {
    // Gives back the top bar that _ShowReward may have taken.
    _topBar.release();
    _capture.stop();
    _invitation.stop();
    panel->setTexture(nullptr);
    // Only _ShowReward shows it again, so an earlier reward doesn't reappear with the next photo.
    missionRewardObj->hide();
    object().hide();
    UIManager::Instance().Close(E_UIType::SocialPopupUI);
}

void PictureUI_Save::OnClickBtnClose() { MessageSender::Instance().UpdatePictureState(PictureStateType::Normal); }

// What it earns

void PictureUI_Save::_ShowReward(Asset<Sprite> icon, const std::string& amount) {
    missionRewardIcon->setSprite(std::move(icon));
    missionRewardText->showPlain("+{0}", amount);
    missionRewardObj->show();
    play(*missionRewardObj, "Earned");
    _topBar = showTopBar();
}

void PictureUI_Save::_CompleteMission() {
    PhotoMissionController& mission = *PhotoMissionController::Instance();
    // Offline nothing is shown or completed, even with an active mission.
    if (!mission.IsActiveMission() || !WASServerClient::Instance().IsConnectNetwork()) return;
    _ShowReward(DefsFunc::GetMoneyIcon(DefsValue::E_MoneyType::Gold), Phrase::amount(mission.GetRewardValue()).text());
    mission.MissionComplete(missionRewardObj->transform().localPosition());
}

void PictureUI_Save::_GetGalleryReward() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Sets the flag and tests its old value in one step, so the first share pays and later ones
    // return.
    if (std::exchange(player.User.isGalleryReward, true)) return;
    // Saved before the grant, so that an interruption between the two doesn't leave the reward
    // open for a second payment.
    player.SaveLocalUserData();
    DefsValue::RewardInfo reward = shareReward();
    galleryRewardObj->hide();
    _ShowReward(DefsFunc::GetRewardIcon(reward.RewardType), std::to_string(reward.RewardCount));
    grant(reward, {.route = E_GetItemRoute::Picture, .paid = {{E_GetItemPrice::Picture, 1}}, .isSecret = true});
    tellOf(reward, missionRewardObj); // which says how much
}

// Keeping it and passing it on

Picture PictureUI_Save::_Composite() {
    constexpr int aboveAll = 32000;
    Transform& place = print->transform();
    Canvas& canvas = *print->get<Canvas>();
    // Remembered like the canvas order below, because the print has to return to its place once
    // the picture is read.
    Vec3 position = place.localPosition(), scale = place.localScale();
    place.setLocalPosition({0, 0, 0});
    place.setLocalScale({1, 1, 1});
    int order = canvas.order();
    canvas.setOrder(aboveAll);
    Picture picture = photographScreen();
    canvas.setOrder(order);
    place.setLocalPosition(position);
    place.setLocalScale(scale);
    switches->hide();
    return picture;
}

void PictureUI_Save::OnClickBtnSave() { _CaptureSave(_Composite()); }

void PictureUI_Save::_CaptureSave(const Picture& picture) {
    // A photo enters the gallery once. A share after a save returns here and still goes out.
    if (_isSave) return;
    // Asking ends this attempt: the answer only updates the buttons, and the player has to press
    // save again.
    if (gallery().access() == Gallery::Access::Unasked)
        return gallery().ask({this, [this](Gallery::Access) { _CheckPermiissionInfoUpdate(false); }});
    if (gallery().access() != Gallery::Access::Granted) return;
    // A failed write leaves _isSave false and the save button in place for another try.
    _isSave = writesPhoto([&] { gallery().save(picture, photoFileName()); });
    saveButton->setShown(!_isSave);
    if (_isSave) toast("local_photo_saved");
}

void PictureUI_Save::_Share(const std::string& app, const std::string& text) {
    Picture picture = _Composite();
    // Whatever comes of the gallery, a refusal included, the sharing goes on with a file of its
    // own.
    _CaptureSave(picture);
    std::filesystem::path file;
    // The name is fixed, so each share writes over the last one instead of filling the cache.
    if (!writesPhoto([&] { picture.save(file = cacheFolder() / "shared img.png"); })) return;
    // Paid for the written file, before the other app opens; whether the player posts it there
    // isn't asked.
    _GetGalleryReward();
    // Set before the game is left, so that the return brings no permission warning.
    _isBackground = true;
    device().share(file, text, app);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::SharePicture, 0);
}

std::string PictureUI_Save::_HashTag() {
    constexpr const char* underWhichPlayersMeet = "#Mosslantern";
    const SocialController& social = *SocialController::Instance();
    // A registered player whose tag is abc gets the fixed tag followed by #abc, and anyone else
    // the fixed tag alone.
    return underWhichPlayersMeet +
           std::string(social.IsRegistSocialData() ? " #" + social.MySocialData()->UserTag() : "");
}

void PictureUI_Save::OnClickCopyInviteCode() {
    Pebblestone::Util::CopyToClipboard(AppsFlyerManager::Instance().invate_link);
    toast("local_photo_link_copied");
}

// The device's leave

void PictureUI_Save::_CheckPermiissionInfoUpdate(bool showWarning) {
    // Once the photo is saved the permission no longer matters, and the save button stays hidden
    // until the next Open.
    if (_isSave) return;
    Gallery::Access access = gallery().access();
    // Unasked shows the save button too, as pressing it is what asks.
    saveButton->setShown(access != Gallery::Access::Refused);
    settingButton->setShown(access == Gallery::Access::Refused);
    // Spent by one return: coming back from the settings without permission shows no warning, but
    // the next return does.
    bool wasLedAway = std::exchange(_isBackground, false);
    warningPopup->setShown(showWarning && !wasLedAway && access != Gallery::Access::Granted);
}

void PictureUI_Save::OnClickBtnSetting() {
    _isBackground = gallery().openSettings();
    // When the settings can't be opened, the popup is shown at once.
    if (!_isBackground) warningPopup->show();
}

void PictureUI_Save::onPause(bool isPaused) {
    if (!isPaused) _CheckPermiissionInfoUpdate(true);
}
