#pragma once

#include "engine/ui/Control.h"

namespace engine {

/// Does something when it is clicked.
class Button : public Control, public ClickHandler {
public:
    FIELDS(Button, click)

    /// Each click of the player that the button takes. Code clicks by raising it.
    Event<> click;

    void onPointerClick(const Pointer& pointer) override;
};

} // namespace engine
