#pragma once

#include "game/framework/Singleton.h"

class Phrase;
struct LocalPushData;

/// News from the makers, and reminders of the game itself for a player who has left it.
class PushNotiManager : public Pebblestone::SingletonMB<PushNotiManager> {
public:
    FIELDS(PushNotiManager, iconSmall, iconLarge)

    /// Called at each boot: the next two.
    void Init();
    void _InitFirebase();                 ///< starts the service that brings news and counts
    void Initialize();                    ///< prepares reminders, once
    bool IsReady() const { return _app; } ///< the device can have news
    bool InitalizedDone = false;          ///< and reminders

    /// The player wants news and reminders, or no longer does. Calls `chosen` when the device has agreed, or refused.
    void ToglePushNoti(Callback<void()> chosen);
    /// What Koreans must be told on the day of their choice.
    static Phrase ChoiceNotice(bool isOn);
    /// Joins the news in the player's language, or leaves all of them.
    void SetPushSubscribe(bool isOn);
    /// The device makes itself known anew, so that the service follows the player's choice.
    void DeleteToken();
    void GetToken(bool isOn);

    void CancelAllNotifications(); ///< that wait for their time
    /// There are reminders only while the player is away.
    void PushMessageManagerApplicationFocus(bool focus);

private:
    void onQuit() override;

    void _OnStarted(bool isAble);
    void _AskPermission(Callback<void()> answered = {});
    void _OnTokenDeleted(bool isDeleted);
    Routine _DeleteTokenAgain();
    void _Schedule();
    void _CreateNotification(const LocalPushData& reminder) const;

    std::string iconSmall = "icon_small", iconLarge = "icon_large"; ///< as the device knows them
    bool _app = false;
    int _failedDeletions = 0;
    Routine _deletion;
};
