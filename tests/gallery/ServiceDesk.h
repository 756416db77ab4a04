#pragma once

#include "engine/ui/Text.h"
#include "game/Engine.h"

/// Asks the services of the device for what features of the game ask them, and shows what comes of it.
class ServiceDesk : public Component {
public:
    FIELDS(ServiceDesk, heardTxt)
    OPERATIONS(ServiceDesk, watchAd, idle, banner, consent, buy, signIn, signOut)

    void watchAd();
    void idle();   ///< as if the player had long touched nothing
    void banner(); ///< on, and off again
    void consent();
    void buy();
    void signIn();
    void signOut();

private:
    void onFrame() override;

    Ref<Text> heardTxt;
    bool _isBannerShown = false, _isPlayed = false;
};
