#pragma once

#include "game/Engine.h"

/// How the player comes to the island. The title follows it.
class IntroCutScene : public Component {
public:
    FIELDS(IntroCutScene)

    void DoStartCutScene();
};
