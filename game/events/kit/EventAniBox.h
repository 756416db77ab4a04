#pragma once

#include "game/Engine.h"

/// Lets a template play the tweens below it by their id.
class EventAniBox : public Component {
public:
    FIELDS(EventAniBox)
    OPERATIONS(EventAniBox, Play, Stop)

    void Play(std::string checker);
    void Stop(std::string checker);
};
