#include "game/shell/BTSLoadingUI.h"

#include "engine/app/App.h"
#include "engine/math/Random.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(BTSLoadingUI)

void BTSLoadingUI::Init() {
    _journey = &journey->make();
    journeyView->camera = _journey->find<Camera>();
    inDirector = _journey->get<Director>();
}

void BTSLoadingUI::onDestroy() {
    if (_journey) _journey->destroy();
}

void BTSLoadingUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    inDirector->play();
    userGuidText->setText("");
    UpdateLoading(0);
    loadingTextObj->object().show();
    versionTextObj->hide();
    ShowTip();
}

void BTSLoadingUI::ShowTip() {
    const Localization& texts = Localization::Instance();
    auto key = [](int number) { return "local_loading_tip_" + std::to_string(number); };
    int count = 0;
    while (texts.HasKey(key(count + 1))) count++;
    loadingTextObj->show(key(1 + dice().below(count)));
}

void BTSLoadingUI::UpdateLoading(float percent) {
    loadingSlider->setValue(percent);
    userGuidText->setText(LocalUserInfo::Instance()->User.guid); // players name it to the support
}

void BTSLoadingUI::UpdateVersionText() {
    loadingTextObj->object().hide();
    versionTextObj->show();
}

/// Not while the player reads or answers something above it.
void BTSLoadingUI::Execute(float) {
    if (UIManager::Instance().GetAllActivatedUI().size() == 1) hurry();
}

void BTSLoadingUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    UIManager::Instance().startBackground->hide(); // only now, as a quick boot ends before this screen has come in
    inDirector->stop();
    _journey->hide(); // its light must not fall on the world; its last picture stays while the screen fades
}

/// It is seen once a start, so there is no use in keeping it.
void BTSLoadingUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    UIManager::Instance().CloseDestory(E_UIType::BTSLoadingUI);
}
