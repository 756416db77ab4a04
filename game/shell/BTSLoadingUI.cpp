#include "game/shell/BTSLoadingUI.h"

#include "engine/math/Random.h"
#include "game/framework/scene/SceneManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(BTSLoadingUI)

void BTSLoadingUI::Init() {
    _journey = &journey->make();
    journeyView->camera = _journey->find<Camera>();
}

void BTSLoadingUI::onDestroy() {
    if (_journey) _journey->destroy();
}

void BTSLoadingUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _booted = 0;
    loadingSlider->setValue(0);
    userGuidText->setText("");
    loadingTextObj->object().show();
    versionTextObj->hide();
    ShowTip();
}

void BTSLoadingUI::ShowTip() {
    const Localization& texts = Localization::Instance();
    auto key = [](int number) { return "local_loading_tip_" + std::to_string(number); };
    int count = 0;
    while (texts.HasKey(key(count + 1))) count++;
    loadingTextObj->SetLocalizedText(key(1 + dice().below(count)));
}

void BTSLoadingUI::UpdateLoading(float percent) {
    _booted = percent;
    // Players name it to the support. The account itself is nobody's business.
    uint32_t number = LocalUserInfo::Instance()->User.user_idx;
    if (number) userGuidText->setText("No. " + std::to_string(number));
}

void BTSLoadingUI::UpdateVersionText() {
    loadingTextObj->object().hide();
    versionTextObj->show();
}

/// The boot and the world each have their part of the bar. The world's is the longer work.
static float done(float boot) {
    const auto& scenes = Scene::SceneManager::Instance();
    if (scenes.CurrentSceneType() == Scene::ContentsThemaType::Game) return 1;
    return 0.4f * boot + 0.6f * scenes.LoadingSceneProgress();
}

/// Runs after what is done, and never back.
void BTSLoadingUI::Execute(float elapsed) {
    float shown = loadingSlider->value(), missing = std::max(done(_booted) - shown, 0.f);
    loadingSlider->setValue(shown + missing * (1 - std::exp(-12 * elapsed)));
}

void BTSLoadingUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    UIManager::Instance().startBackground->hide();
    _journey->hide(); // its light must not fall on the world; its last picture stays while the screen fades
}

/// It is seen once a start, so there is no use in keeping it.
void BTSLoadingUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    UIManager::Instance().CloseDestory(E_UIType::BTSLoadingUI);
}
