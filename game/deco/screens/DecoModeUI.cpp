/*
 * Runs the screen for decorating: tabs choose a page on the sheet, and selecting, selling or
 * trying themes changes what stands around it. Tabs, messages and buttons first open or close
 * panels and set the size flag, then call _Arrange, which reads from the panels what is shown and
 * lays out the rest. So a panel has to be switched before that call. DecoModeController reports
 * the area, and DecoObjectController holds the selection and the counts.
 */
#include "game/deco/screens/DecoModeUI.h"

#include "engine/ui/Image.h"
#include "engine/ui/Toggle.h"
#include "game/camera/CameraManager.h"
#include "game/camera/DecoModeCamera.h"
#include "game/data/CSVDataManager.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObjectController.h"
#include "game/deco/screens/CustomizeThemeUI.h"
#include "game/deco/screens/DecoAreaUI.h"
#include "game/deco/screens/DecoCustomUI.h"
#include "game/deco/screens/DecoMakingSlot.h"
#include "game/deco/screens/DecoNoticeAlarmUI.h"
#include "game/deco/screens/DecoObjectUI.h"
#include "game/deco/screens/DecoRecipeUI.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/messages/DecoObjectMessages.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/params/ValueParams.h"

COMPONENT(DecoModeUI)

void DecoModeUI::Init() {
    decoRecipeUI = get<DecoRecipeUI>();
    for (int index = 0; index < int(_menuTab.size()); index++)
        _menuTab[size_t(index)]->changed.add({this, [this, index](bool isOn) {
                                                  if (isOn) _OnSelectMainMenu(index);
                                              }});
}

void DecoModeUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto wanted = param.as<UI::DecoMakingUIData>();
    // Stored before the page is chosen, since opening the Making page takes the id and sets it
    // back to 0.
    _wantedItemId = wanted ? wanted->itemId : 0;
    _decoCustomUI->RemoveTarget();
    customizeThemeUI->Close();
    sheet->transform().setHeight(_maxSize);
    // Any param leads to the Making page, even one that names no item; without a param the
    // Decorations come first.
    ForceToSelectMainMenu(param ? Making : Decorations);

    DecoModeController::Instance()->onAreaChange.set({this, &DecoModeUI::_OnArea});
    // Called once by hand, so that icon, name and counts are right before the first change of
    // area.
    _OnArea();
    using enum eMESSAGE_CODE;
    for (auto code : {SelectDecoObject, UnSelectDecoObject}) Listen(code, &DecoModeUI::_OnSelection);
    for (auto code : {BuildDecoObject, UnBuildDecoObject, AddMaxExtendDeco})
        Listen(code, &DecoModeUI::_UpdateBuildCount);
    Listen(&DecoModeUI::_OnMenuSelect);
    Listen(&DecoModeUI::_OnMakingPopOpen);
    Listen(&DecoModeUI::_OnNotHave);
    Listen(&DecoModeUI::_OnTotalBuild);
    Listen(&DecoModeUI::_OnNotice);
}

void DecoModeUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    DecoModeController::Instance()->onAreaChange.removeAll();
    _decoObjectUI->Close();
    decoRecipeUI->Close();
    _money.release();
}

// Pages

void DecoModeUI::ForceToSelectMainMenu(int index) {
    if (index < 0 || index >= int(_menuTab.size())) return;
    // -1 is no page, so the page is built anew even if it is the current one. The toggle comes
    // last: a change event from it then finds the index already set and does nothing more.
    _currentSelectIndex = -1;
    _OnSelectMainMenu(index);
    _menuTab[size_t(index)]->setOn(true);
}

int DecoModeUI::GetMakingState() const { return decoRecipeUI->decoMakingSlot->GetCurrentState(); }

void DecoModeUI::_OnSelectMainMenu(int index) {
    if (std::exchange(_currentSelectIndex, index) == index) return;
    _BeginAnew(false);
    index == Decorations ? _decoObjectUI->Open() : _decoObjectUI->Close();
    // The wanted item is used up here, so a later visit to the page by its tab opens with 0.
    index == Making ? decoRecipeUI->Open(std::exchange(_wantedItemId, 0)) : decoRecipeUI->Close();
    _decoPresetUI->setShown(index == Presets);
}

void DecoModeUI::_OnMenuSelect(const Message::DecoCustomMenuSelect& wanted) {
    ForceToSelectMainMenu(wanted.selectMenu);
}

void DecoModeUI::_OnMakingPopOpen(const Message::DecoMakingPopOpen& wanted) {
    _wantedItemId = wanted.uiParam ? wanted.uiParam->itemId : 0;
    ForceToSelectMainMenu(wanted.uiParam ? Making : Decorations);
}

void DecoModeUI::_BeginAnew(bool isSelling) {
    // The selection and the sell list belong to what is being left, so both are emptied before the
    // panels change.
    DecoObjectController::Instance()->UnSelectDecoObject(false);
    DecoObjectController::Instance()->RemoveAllSellItem();
    customizeThemeUI->Close();
    _decoSellUI->setShown(isSelling);
    _decoObjectUI->SetChangeMode(isSelling);
    _bMaxSize = true;
    _Arrange();
}

void DecoModeUI::_OnSelection() {
    Ref<DecoObjectElement> selected = DecoObjectController::Instance()->SelectDecoElement();
    // A selection ends the other modes, so that editing doesn't share the screen with selling,
    // themes or a chosen recipe. When a selection ends, they stay as they are.
    if (selected) {
        customizeThemeUI->Close();
        decoRecipeUI->UnSelectRecipe();
        _decoSellUI->hide();
        _decoObjectUI->SetChangeMode(false);
    }
    selected ? _decoCustomUI->SetTarget(*selected) : _decoCustomUI->RemoveTarget();
    _bMaxSize = !selected;
    _Arrange();
}

void DecoModeUI::_Arrange() {
    const bool isEditing = _decoCustomUI->object().shown(), isSelling = _decoSellUI->shown();
    const bool isDressing = customizeThemeUI->object().shown(), isFree = !isEditing && !isSelling && !isDressing;
    const bool showsMoney = _currentSelectIndex != Decorations || isSelling || isDressing;
    constexpr float overIsland = 10;
    CameraManager::Instance()->get<DecoModeCamera>()->RiseTo(isDressing ? overIsland : 0);
    _noticeMessage->Close();
    sheet->setShown(!isDressing);
    sheetButtons->setShown(isFree);
    guideBtn->setShown(_currentSelectIndex != Presets);
    sellModeBtn->setShown(_currentSelectIndex == Decorations);
    // Themes are for the player's own island, area 0; other areas hide the button.
    themeBtn->setShown(_currentSelectIndex == Decorations && DecoModeController::Instance()->SelectedAreaId() == 0);
    const int worn = DecoObjectController::Instance()->EquippedTheme();
    themeBtn->find("icon")->get<Image>()->setSprite(
        CustomizeThemeUI::IconOf(*CSVDataManager::Instance().GetCustomizeThemeData(worn)));
    _decoAreaUI->object().setShown(isFree && _currentSelectIndex != Making);
    topInfo->setShown(!showsMoney);
    // The top bar takes the place of topInfo. It is asked for only when not yet held, so that
    // repeated calls keep the one they have.
    if (!showsMoney)
        _money.release();
    else if (!_money)
        _money = showTopBar();
    _decoObjectUI->transform().stretch(0, isSelling ? _decoSellUI->transform().size().y : 0, 0, 0);

    // The running animation is ended first, or two would set the height against each other. The
    // new one starts from the present height, so a change halfway doesn't jump. Selling decides
    // before _bMaxSize does.
    _resizing.kill();
    _resizing = animate(sheet->transform().size().y,
                        isSelling   ? _sellSize
                        : _bMaxSize ? _maxSize
                                    : _minSize,
                        0.3f, this, [this](float height) { sheet->transform().setHeight(height); });
}

void DecoModeUI::SwapSize() {
    // While a decoration is edited the sheet can only be small: _bMaxSize becomes false whatever
    // it was.
    _bMaxSize = !_bMaxSize && !_decoCustomUI->object().shown();
    _Arrange();
}

// What stands above the world

void DecoModeUI::_OnArea() {
    const int area = DecoModeController::Instance()->SelectedAreaId();
    _decoAreaUI->Refresh();
    _decoBuildAreaIconImg->setSprite(DecoAreaUI::IconOf(area));
    _decoBuildAreaTitleTxt->showPhrase(TravelAreaController::GetTravelAreaName(area));
    _UpdateBuildCount();
    // The theme button depends on the area, so the layout has to follow.
    _Arrange();
}

void DecoModeUI::_UpdateBuildCount() {
    const DecoObjectController& decorations = *DecoObjectController::Instance();
    const int built = decorations.CurrentBuildCount(), most = decorations.MaxtBuildCount();
    // At the limit, for example 30 of 30, the count turns red. The area count below is set against
    // the same limit.
    _decoBuildAllCount->showPlain(built == most ? "<color=#FE9999>{0}</color> / {1}" : "{0} / {1}", built, most);
    _decoBuildAreaCount->showPlain("{0} / {1}",
                                   decorations.AreaBuildCount(DecoModeController::Instance()->SelectedAreaId()), most);
}

void DecoModeUI::_OnNotHave(const Message::DecoObjectNoticeNotHave& notice) {
    _noticeMessage->Play("local_deco_notice_havenot", notice.decoObjectId);
}

void DecoModeUI::_OnTotalBuild(const Message::DecoObjectNoticeTotalBuild& notice) {
    _noticeMessage->Play("local_deco_notice_total_build", notice.decoObjectId);
}

void DecoModeUI::_OnNotice(const Message::DecoObjectNoticeAlarm& notice) {
    _noticeMessage->PlayText(notice.strMessage);
}

// Buttons

bool DecoModeUI::BackKey() {
    OnClickClose();
    return false;
}

void DecoModeUI::OnClickClose() {
    // With the complete popup open, a press goes to the recipe page and decoration mode stays;
    // only without it is the mode left. The back key comes this way too.
    if (decoRecipeUI->IsCompletePopupShown())
        decoRecipeUI->OnClickBtnClose();
    else
        DecoModeController::Instance()->ExitDecoMode();
}

void DecoModeUI::OnClickGuide() {
    constexpr int onMaking = 17, onPlacing = 18;
    openGuide(_currentSelectIndex == Making ? onMaking : onPlacing);
}

void DecoModeUI::OnClickDecoQuest() { UIManager::Instance().Show(E_UIType::DecoQuestUI); }
// Area 0 is the island itself, so -1 serves for all areas at once.
void DecoModeUI::OnClickUnBuildAll() { UIManager::Instance().Show(E_UIType::DecoPresetRecallUI, UI::UIParamInt{-1}); }

void DecoModeUI::OnClickUnBuildArea() {
    UIManager::Instance().Show(E_UIType::DecoPresetRecallUI,
                               UI::UIParamInt{DecoModeController::Instance()->SelectedAreaId()});
}

void DecoModeUI::OnClickShowCustomTheme() {
    customizeThemeUI->Open();
    _Arrange();
}

void DecoModeUI::OnClickHideCustomTheme() {
    customizeThemeUI->Close();
    _Arrange();
}
