#pragma once

#include "game/framework/Singleton.h"

/// Friends, and the help that players give each other.
class SocialController : public Pebblestone::SingletonMB<SocialController> {
public:
    FIELDS(SocialController)

    void CheckNextDay() {}
    int HelpCount() const { return 0; }
};
