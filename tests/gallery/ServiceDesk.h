#pragma once

#include "engine/ui/Text.h"
#include "game/Engine.h"

/// Asks the services of the device for what features of the game ask them, and shows what comes of it.
class ServiceDesk : public Component {
public:
    FIELDS(ServiceDesk, heardTxt)
    OPERATIONS(ServiceDesk, watchAd, idle, buy, signIn, signOut)

    void watchAd();
    void idle(); ///< as if the player had long touched nothing
    void buy();
    void signIn();
    void signOut();

private:
    Ref<Text> heardTxt;
};
