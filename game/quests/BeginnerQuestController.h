#pragma once

#include "game/framework/Singleton.h"

/// Guides new players. It is there only as long as they are.
class BeginnerQuestController : public Pebblestone::SingletonMB<BeginnerQuestController> {
public:
    FIELDS(BeginnerQuestController)

    void SetQuest() {} // unbuilt
};
