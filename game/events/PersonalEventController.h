#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "game/framework/Singleton.h"

/// Puzzle events that each player has for himself.
class PersonalEventController : public Pebblestone::SingletonMB<PersonalEventController> {
public:
    FIELDS(PersonalEventController)

    void Init() {}
    Asset<Sprite> GetPuzzleSprite(int) const { return {}; }
    std::string GetPuzzlePieceName(int) const { return {}; }
};
