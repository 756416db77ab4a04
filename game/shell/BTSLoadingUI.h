#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Slider.h"
#include "game/Engine.h"

/// Covers the screen until the world of the player is there.
class BTSLoadingUI : public Component {
public:
    FIELDS(BTSLoadingUI, journey, walker, cover, loadingSlider)

    void UpdateLoading(float percent) { reached = percent; }

private:
    void onFrame() override;
    void open();
    void close();

    Ref<Object> journey;
    Ref<Animator> walker;
    Ref<CanvasGroup> cover;
    Ref<Slider> loadingSlider;
    float reached = 0;
    bool isOpen = false;
};
