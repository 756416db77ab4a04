#include "game/ui/widgets/layout/SafeAreaPositionController.h"

#include "engine/device/Window.h"
#include "engine/ui/Canvas.h"
#include "game/framework/PluginUtil.h"
#include "game/framework/Util.h"

COMPONENT(SafeAreaPositionController)

using Pebblestone::Util;

void SafeAreaPositionController::onCreate() { Init(Util::isNotch, Util::ScreenScale); }

void SafeAreaPositionController::Init(bool isSafeAreaOn, float scale) {
    Pebblestone::PluginUtil::CenterAnchors(object());
    float taller = Util::fullScreenAdj.y; // at either end
    Vec2 full{Canvas::reference.x / (taller > 0 ? 1 : scale), Canvas::reference.y + 2 * taller};

    if (setToSafeAreaRect) {
        // It keeps clear of the notch at the top, and of half as much at the bottom.
        float notch = isSafeAreaOn ? taller - Util::safeAreaAdj.y : 0;
        transform().setAnchoredPosition({});
        if (isSafeAreaOn) _MoveToMiddleOfScreen();
        transform().setAnchoredPosition(transform().anchoredPosition() - Vec2{0, 0.25f * notch});
        transform().setSize({full.x, full.y - 1.5f * notch});
        return;
    }
    if (!_ownSize) _ownSize = transform().size(); // a second time must not shrink it again
    Vec2 size = *_ownSize;
    if (setToFullSize || _isFullWidth) size.x = full.x;
    if (setToFullSize || _isFullHeight) size.y = full.y;
    if (setToFullSize && isSafeAreaOn) _MoveToMiddleOfScreen();
    transform().setSize(size * sizeRate);
}

void SafeAreaPositionController::_MoveToMiddleOfScreen() { transform().setPosition(window().size() * 0.5f); }
