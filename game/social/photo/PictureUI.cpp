/*
 * Runs the photo mode as a small state machine over the viewfinder, the filter row and the print.
 * Each change of state opens the one panel that fits and closes the others, while Close hands over
 * to the base class. The way in is read on opening and decides where closing leads: back to the
 * result, to the detail screen or out of the target view. Init has to come before the first
 * opening, since it hands the filters their types.
 */
#include "game/social/photo/PictureUI.h"

#include "engine/store/Store.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TargetViewCamera.h"
#include "game/framework/Util.h"
#include "game/lobby/MenuUI.h"
#include "game/social/photo/PictureUI_Filter.h"
#include "game/social/photo/PictureUI_Frame.h"
#include "game/social/photo/PictureUI_Normal.h"
#include "game/social/photo/PictureUI_Save.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/widgets/TipUI.h"

COMPONENT(PictureUI)

void PictureUI::Init() { pictureUI_Filter->Init(); }

void PictureUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto entry = param.as<UI::UIParamPictureData>();
    _picturePathInType = entry ? entry->picturePathInType : PicturePathInType::Direct;
    CameraManager& camera = *CameraManager::Instance();
    camera.ToggleBokeh(false);
    camera.targetViewController->CurrentTargetViewCamera().ReturnToFace();
    if (auto tip = pictureUI_Normal->object().find<TipUI>()) // a result stays with whom it is about
        tip->object().setShown(_picturePathInType != PicturePathInType::CommonResult);
    _PictureStateUpdate(PictureStateType::Normal);
    keep(hideLobby());
    keep(hideTopBar());
    if (_picturePathInType == PicturePathInType::CommonResult)
        camera.targetViewController->MoveOffsetY(false, false);
    else if (Ref<MenuUI> lobby = UIManager::Instance().menuUI)
        lobby->OnClickCloseMainMenu(false);
    Listen(&PictureUI::_OnReceivePictureStateUpdate);
    pictureUI_Frame->Close();
}

void PictureUI::_PictureStateUpdate(PictureStateType state) {
    using enum PictureStateType;
    // Kept before UIBase::Close is called, because _GoBackToEntry tells by it whether the player
    // asked to leave.
    _pictureStateType = state;
    settings().set(enumName(state), 1);
    if (state == Close) return UIBase::Close();
    state == Normal ? pictureUI_Normal->Open() : pictureUI_Normal->Close();
    state == filter ? pictureUI_Filter->Open() : pictureUI_Filter->Close();
    // The filter row hides the chooser without clearing it, so the chosen frame can still be
    // handed on here.
    state == Save ? pictureUI_Save->Open(pictureUI_Frame->selected()) : pictureUI_Save->Close();
}

bool PictureUI::BackKey() {
    Pebblestone::Util::DeleteCache();
    // While the shutter animation runs the key is swallowed, so the print can't be closed halfway.
    if (pictureUI_Save->IsCapture()) return true;
    // From the filters or the print the key leads to the viewfinder, and from there out of the
    // photo mode.
    bool isLeaving = _pictureStateType == PictureStateType::Normal || _pictureStateType == PictureStateType::Close;
    _PictureStateUpdate(isLeaving ? PictureStateType::Close : PictureStateType::Normal);
    return true;
}

/// No filter outlasts it, whoever closes it.
void PictureUI::OnCloseStart(bool bForceHide) {
    pictureUI_Filter->FilterReset();
    pictureUI_Filter->Close();
    pictureUI_Normal->Close();
    pictureUI_Save->Close();
    UIBase::OnCloseStart(bForceHide);
    _GoBackToEntry();
}

void PictureUI::_GoBackToEntry() {
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    UIManager& screens = UIManager::Instance();
    // Any other state means that something else shut the screen. The target view then ends,
    // whatever the way in was.
    bool isByPlayer = _pictureStateType == PictureStateType::Close;
    if (!isByPlayer || _picturePathInType == PicturePathInType::Direct) {
        view.StopTargetView();
    } else if (_picturePathInType == PicturePathInType::CommonResult) {
        // The counterpart of the MoveOffsetY(false, false) made on opening.
        view.MoveOffsetY(true, false);
    } else if (view.IsTargetView()) {
        screens.Show(E_UIType::TargetViewDetailUI,
                     UI::UIParamTargetView{.pathInType = TargetViewPathInType::Picture, .baseActor = view.targetActor});
    }
}
