#pragma once

#include "game/framework/Singleton.h"

/// News from the makers, and reminders of the game itself for a player who has left it.
class PushNotiManager : public Pebblestone::SingletonMB<PushNotiManager> {
public:
    FIELDS(PushNotiManager)

    /// Called at each boot.
    void Init();
    bool IsReady() const { return _app; } ///< the device can have news

    /// The player wants news and reminders, or no longer does.
    void ToglePushNoti();
    /// Joins the news in the player's language, or leaves all of them.
    void SetPushSubscribe(bool isOn);
    void CancelAllNotifications(); ///< that wait for their time
    /// There are reminders only while the player is away.
    void PushMessageManagerApplicationFocus(bool focus);

private:
    void onFocus(bool focus) override { PushMessageManagerApplicationFocus(focus); }
    void onQuit() override;

    void Initialize();
    void _AskPermission();
    /// The device makes itself known anew, so that the service follows the player's choice.
    void DeleteToken();
    Routine _DeleteTokenAgain();
    void _Schedule();

    bool _app = false, InitalizedDone = false;
    int _failedDeletions = 0;
    Routine _deletion;
};
