#pragma once

#include "game/Engine.h"

/// Each object inside it is a thing of its own, which doesn't melt into the land: it pops up by itself, guests walk
/// around it or over it, and it fades when it stands before what the camera looks at.
class Things : public Component {
public:
    FIELDS(Things)

private:
    void onRead() override;
};
