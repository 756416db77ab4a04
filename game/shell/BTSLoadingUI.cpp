#include "game/shell/BTSLoadingUI.h"

#include "engine/motion/Motion.h"
#include "game/framework/scene/SceneManager.h"

COMPONENT(BTSLoadingUI)

void BTSLoadingUI::onFrame() {
    const auto& manager = Scene::SceneManager::Instance();
    bool inGame = manager.CurrentSceneType() == Scene::ContentsThemaType::Game;
    if (inGame == isOpen) inGame ? close() : open();
    if (!isOpen) return;
    float seen = loadingSlider->value(), missing = std::max(manager.LoadingSceneProgress() - seen, 0.f);
    loadingSlider->setValue(seen + missing * (1 - std::exp(-8 * clocks().delta())));
}

void BTSLoadingUI::open() {
    isOpen = true;
    loadingSlider->setValue(0);
    journey->show();
    walker->set("Speed", 0.8);
    cover->object().show();
    cover->setAlpha(1);
}

/// The last picture of the journey stays while it fades, so that its light does not fall on the world.
void BTSLoadingUI::close() {
    isOpen = false;
    journey->hide();
    fade(cover, 0, 0.5f).then(Callback<void()>(cover.get(), [this] { cover->object().hide(); }));
}
