#pragma once

#include "game/framework/Singleton.h"

/// On the lobby: the popups that greet the player, one after another, each only when there is a reason for it.
class Greetings : public Pebblestone::SingletonMB<Greetings> {
public:
    FIELDS(Greetings)

    /// Opens the next one as soon as the lobby is free. To be called again whenever one of them has closed.
    static void ShowFirstOpenUI();
    /// Whether the absence before this start is settled. What the next one earns is paid at another start.
    static bool HavePaid();

private:
    void onFrame() override;
    void _Greet();

    bool _isDue = false; ///< the next one
};
