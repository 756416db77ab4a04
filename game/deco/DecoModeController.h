#pragma once

#include "engine/object/Callback.h"
#include "engine/object/Hold.h"
#include "game/framework/loop/GameController.h"
#include "game/ui/UIParam.h"

#include <map>

class TravelArea;

/// Enters and leaves the decoration mode. Behind a cover the world is taken down, and built anew without travelers or
/// with them.
class DecoModeController : public GameController<DecoModeController> {
public:
    FIELDS(DecoModeController)

    /// With a parameter its screen opens on the making tab. While the mode is on, only that and the action happen.
    void EnterDecoMode(const Callback<void()>& enterAction, const UI::UIParam& decoModeUIParam);
    void ExitDecoMode(const Callback<void()>& then = {});

    /// Shows one area to be decorated, and all others as previews.
    void ShowArea(int selectAreaId, bool showCamMove, bool isTeleport);
    int SelectedAreaId() const { return _currentSelectedAreaId; } ///< -1 outside the mode
    Event<> onAreaChange;

private:
    Routine _EnterDecoMode(Callback<void()> enterAction, UI::UIParam decoModeUIParam);
    Routine _ExitDecoMode(Callback<void()> then);
    Routine _ReturnResource();
    void _LoadHome();
    void _SetShown(int areaId, bool isShown);

    std::map<int, Ref<TravelArea>> _areaDic;
    int _currentSelectedAreaId = -1;
    Routine _transition;
};
