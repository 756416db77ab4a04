#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "game/framework/Singleton.h"

/// Puzzle events that each player has for himself.
class PersonalEventController : public Pebblestone::SingletonMB<PersonalEventController> {
public:
    FIELDS(PersonalEventController)

    void Init() {}                                           // unbuilt
    Asset<Sprite> GetPuzzleSprite(int) const { return {}; }  // unbuilt
    std::string GetPuzzlePieceName(int) const { return {}; } // unbuilt
};
