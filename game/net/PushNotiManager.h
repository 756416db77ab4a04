#pragma once

#include "game/framework/Singleton.h"

/// News from the server and reminders of the game itself, shown by the device.
class PushNotiManager : public Pebblestone::SingletonMB<PushNotiManager> {
public:
    FIELDS(PushNotiManager)

    void Init() {}
    bool IsReady() const { return true; }
    void CancelAllNotifications() {} ///< that wait for their time
    /// Joins the news in the player's language, or leaves all of them.
    void SetPushSubscribe(bool) {}
};
