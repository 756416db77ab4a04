/*
 * Fits the screens into the window and notices when its shape is no longer the one that the world
 * was built for. onFrame fits first, then compares the scale with the one that Measure kept, and
 * asks the player if they differ. The confirmed question runs _Restart, which saves, stops the
 * world and goes black; Finish lifts the black again afterwards.
 */
#include "game/ui/ScreenChange.h"

#include "engine/device/Device.h"
#include "engine/device/Window.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/camera/CameraManager.h"
#include "game/framework/Util.h"
#include "game/framework/loop/Main.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/popups/BlackScreenUI.h"
#include "game/ui/widgets/layout/SafeAreaPositionController.h"

COMPONENT(ScreenChange)

using Pebblestone::Util;

void ScreenChange::onCreate() {
    Measure();
    // On these phones the display seems to change when it does not.
    if (device().model().find("OPPO") != std::string::npos) setEnabled(false);
}

void ScreenChange::_Fit() {
    Vec2 room = window().size() / Canvas::reference;
    // The scarcer side sets the scale, so that the reference fits whole: shares of 0.9 in width
    // and 0.6 in height match the height.
    get<Canvas>()->setMatchHeight(room.x >= room.y);
    Util::SetSafeArea();
    const std::pair display{window().size(), window().insets()};
    // The parts are laid out anew just when the pixels or the insets differ from those of the last
    // call.
    if (std::exchange(_display, display) == display) return;
    for (auto& part : object().findAll<SafeAreaPositionController>()) part->Init(Util::isNotch, Util::ScreenScale);
}

void ScreenChange::Measure() {
    _Fit();
    _originScaleRate = Util::ScreenScale;
}

void ScreenChange::onFrame() {
    _Fit();
    auto& screens = UIManager::Instance();
    if (!screens.GetUI(E_UIType::MenuUI)) return Measure(); // the lobby is built for the shape that it then finds
    // Small differences pass: from a scale of 0.50, 0.54 is left alone and 0.56 counts as a
    // change.
    bool isChanged = std::abs(Util::GetScreenScale() - _originScaleRate) > 0.05f;
    // The change is still marked but its question is no longer open, so it has to be asked again.
    bool isQuestionLost = screens.isChangeScreen() && !screens.IsOpen(E_UIType::CommonPopUpUI);
    if (!isChanged && !isQuestionLost) return;
    // Nothing is kept before this return, so the difference stays and is looked at again in the
    // next frame, until no open screen would lose work.
    if (std::ranges::any_of(screens.GetAllActivatedUI(), [](auto& screen) { return screen->LosesWork(); })) return;
    // The new shape becomes the measure before the question is put, or the same change would count
    // again in the next frame.
    Measure();
    _Ask();
}

void ScreenChange::_Ask() {
    UIManager::Instance().SetChangeScreen(true);
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = "local_reset_screen_title",
                                                     .descStr = "local_reset_screen_desc",
                                                     .buttonType = CommonPopupButtonType::OneButton,
                                                     .onConfirmAction = {this, &ScreenChange::_Restart},
                                                     .isOnceOpen = true,
                                                     .titleIconSprite = Asset<Sprite>::find("lobby/phone")});
}

void ScreenChange::_Restart() {
    UIManager& screens = UIManager::Instance();
    LocalUserInfo::Instance()->SaveLocalData(true, 0); // while the game is played, which takes the money into it
    // What still works on actors and the camera is stopped before the world is left.
    InteractiveObjectManager::Instance().StopCheckActorLOD();
    if (auto cameras = CameraManager::Instance()) {
        cameras->AllStopCameraMove();
        cameras->BlockCameraUpdate(true);
    }
    Main::Instance().LeaveWorld();
    // The mark, the block and the black screen stay from here until Finish takes them back.
    screens.SetChangeScreen(true);
    screens.blackScreenUI->BlockUI(true);
    screens.ShowBlackScreen(true, 0.3f, 0, Ease::OutQuad);
}

void ScreenChange::Finish() {
    UIManager& screens = UIManager::Instance();
    screens.SetChangeScreen(false);
    screens.blackScreenUI->BlockUI(false);
    screens.ShowBlackScreen(false, 0.3f, 0, Ease::OutQuad);
}
