#pragma once

#include "engine/ui/CameraView.h"
#include "engine/ui/Slider.h"
#include "game/desktop/DeviceScreen.h"
#include "game/framework/localization/LocalFont.h"
#include "game/platform/services/AdNetwork.h"

/// An ad on the screen: a postcard from one of the game's places, above everything else. Whoever closes it before the
/// bar is full has not seen it.
class HouseAd : public DeviceScreen {
public:
    FIELDS(HouseAd, view, placeTxt, greetingTxt, bar, noteTxt, doneBtn)

    void Show(AdKind kind, AdEvents events);

private:
    void onFrame() override;
    void onDestroy() override;
    void ShowPostcard();

    Ref<CameraView> view;
    Ref<LocalFont> placeTxt, greetingTxt, noteTxt;
    Ref<Slider> bar;
    Ref<Object> doneBtn;

    Ref<Object> _place; ///< stands in the world, where only its own camera sees it
    AdEvents _events;
    float _seconds = 0, _shown = 0;
};
