#pragma once

#include "game/Engine.h"

/// Spells the name of the game in the letters of the player's language.
class GameLogo : public Component {
public:
    FIELDS(GameLogo)

    void onCreate() override;
    void onDestroy() override;

private:
    void _Spell();

    std::vector<Ref<Object>> _layers;
};
