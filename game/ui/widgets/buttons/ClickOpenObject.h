#pragma once

#include "engine/ui/Pointer.h"
#include "game/ui/widgets/AutoDisableObj.h"

/// Explains something that is tapped, for a moment: `info-button` of the kit.
class ClickOpenObject : public Component, public ClickHandler {
public:
    FIELDS(ClickOpenObject, _showObject)

    void onPointerClick(const Pointer&) override;

protected:
    void onStart() override { _showObject->object().hide(); }

private:
    Ref<AutoDisableObj> _showObject;
};
