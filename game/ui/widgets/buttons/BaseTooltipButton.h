#pragma once

#include "engine/ui/Pointer.h"
#include "game/Engine.h"

/// Explains something that is tapped, until its screen goes.
class BaseTooltipButton : public Component, public ClickHandler {
public:
    FIELDS(BaseTooltipButton, _objTooptipInfo)

    void onPointerClick(const Pointer&) override { _objTooptipInfo->show(); }

protected:
    void onDisable() override {
        if (_objTooptipInfo) _objTooptipInfo->hide();
    }

private:
    Ref<Object> _objTooptipInfo;
};
