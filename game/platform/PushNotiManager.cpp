/*
 * Runs two separate things: news by topic from the push service, and reminders that the device
 * shows by itself. For news, a start or a changed choice deletes the token, makes a new one and
 * then joins the topic, each step begun by the answer to the one before. Reminders are scheduled
 * when the game loses focus or quits, and cancelled when the player is back. Both follow the one
 * setting that isWanted() reads.
 */
#include "game/platform/PushNotiManager.h"

#include "engine/device/Log.h"
#include "engine/time/Date.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/platform/AdManager.h"
#include "game/platform/Reminders.h"
#include "game/platform/ServiceLog.h"
#include "game/platform/services/Analytics.h"
#include "game/platform/services/DeviceServices.h"
#include "game/platform/services/LocalNotifications.h"
#include "game/platform/services/PushService.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(PushNotiManager)

static constexpr const char* _defaultChannelId = "game_channel0";
static constexpr const char *PUSH_SUBSCRIBE_KR = "pushenable_kr", *PUSH_SUBSCRIBE_EN = "pushenable_en",
                            *PUSH_SUBSCRIBE_JP = "pushenable_jp", *PUSH_SUBSCRIBE_CN = "pushenable_cn";

static PushService& push() { return *deviceServices().push; }
static LocalNotifications& notifications() { return *deviceServices().notifications; }
static bool isWanted() { return LocalUserInfo::Instance()->isPushNoti(); }

Phrase PushNotiManager::ChoiceNotice(bool isOn) {
    constexpr double koreanTime = 9 * 3600;
    // Shifting the clock by nine hours and reading it as UTC gives the date in Korea, whatever the
    // device's time zone: 20:00 UTC on March 31st is already April 1st.
    Date today = utcDate(clocks().device() + koreanTime);
    return {isOn ? "local_ad_noti_on" : "local_ad_noti_off", std::to_string(today.year), std::to_string(today.month),
            std::to_string(today.day)};
}

void PushNotiManager::Init() {
    _InitFirebase();
    Initialize();
}

void PushNotiManager::_InitFirebase() { push().start({this, &PushNotiManager::_OnStarted}); }

void PushNotiManager::_OnStarted(bool isAble) {
    if (!isAble) return log(Level::Error, "this device lacks what the service for news needs");
    _app = true;
    push().listen([] { writeServiceLog("Received a registration token"); },
                  [](const std::string& sender) { writeServiceLog("Received a new message from: " + sender); });
    push().registerAtStart(isWanted());
    deviceServices().analytics->setCollecting(true);
    // Going through the whole chain at each start also joins the topic anew, so a language changed
    // since then is followed.
    DeleteToken();
}

void PushNotiManager::Initialize() {
    if (InitalizedDone) return;
    if (isWanted()) _AskPermission();
    notifications().addChannel(_defaultChannelId, "Default Game Channel", "Generic notifications");
    notifications().cancelScheduled();
    // Until this is set, the focus and quit handlers do nothing.
    InitalizedDone = true;
}

// A refusal is stored as the player's own choice. `answered` isn't told the result, so it must
// read isWanted() again.
void PushNotiManager::_AskPermission(Callback<void()> answered) {
    if (notifications().isAllowed()) return answered();
    notifications().askPermission([answered](bool isGranted) {
        if (!isGranted) LocalUserInfo::Instance()->setPushNoti(false);
        answered();
    });
}

// News

void PushNotiManager::ToglePushNoti(Callback<void()> chosen) {
    auto follow = [this, chosen] {
        push().registerAtStart(isWanted());
        DeleteToken();
        chosen();
    };
    // Must come before the next line, which reads the new value: only turning it on needs
    // permission.
    LocalUserInfo::Instance()->setPushNoti(!isWanted());
    isWanted() ? _AskPermission({this, follow}) : follow();
}

void PushNotiManager::DeleteToken() {
    // Drops a retry that still waits, so that it can't follow this deletion with another.
    _deletion.stop();
    push().deleteToken({this, &PushNotiManager::_OnTokenDeleted});
}

void PushNotiManager::_OnTokenDeleted(bool isDeleted) {
    if (!isDeleted) {
        _deletion = _DeleteTokenAgain();
        return;
    }
    // The next failure starts again from the shortest wait.
    _failedDeletions = 0;
    push().registerAtStart(isWanted());
    GetToken(isWanted());
}

void PushNotiManager::GetToken(bool isOn) {
    auto made = [this, isOn](bool isMade) {
        // Without a token the topics stay as they were.
        if (isMade) SetPushSubscribe(isOn);
    };
    push().makeToken({this, made});
}

/// After 2, 4, 8 … 64 seconds.
Routine PushNotiManager::_DeleteTokenAgain() {
    // Counted before the wait, so the first failure waits 2^1 seconds; the limit holds later ones
    // at 2^6.
    _failedDeletions = std::min(_failedDeletions + 1, 6);
    co_await realSeconds(std::exp2(_failedDeletions));
    DeleteToken();
}

static const char* topicOf(int language) {
    switch (language) {
    case Language::Japanese: return PUSH_SUBSCRIBE_JP;
    case Language::Korean: return PUSH_SUBSCRIBE_KR;
    case Language::ChineseSimplified:
    case Language::ChineseTraditional: return PUSH_SUBSCRIBE_CN;
    default: return PUSH_SUBSCRIBE_EN;
    }
}

void PushNotiManager::SetPushSubscribe(bool isOn) {
    // Leaving all four first means that at most one is joined afterwards, even when the language
    // has changed.
    for (const char* topic : {PUSH_SUBSCRIBE_KR, PUSH_SUBSCRIBE_JP, PUSH_SUBSCRIBE_EN, PUSH_SUBSCRIBE_CN})
        push().unsubscribe(topic);
    if (isOn) push().subscribe(topicOf(Localization::Instance().currentLanguage));
}

// Reminders

void PushNotiManager::CancelAllNotifications() { notifications().cancelScheduled(); }

void PushNotiManager::PushMessageManagerApplicationFocus(bool focus) {
    if (!InitalizedDone) return;
    if (!focus) return _Schedule();
    notifications().dismissShown();
    notifications().cancelScheduled();
}

void PushNotiManager::onQuit() {
    if (!InitalizedDone) return;
    notifications().cancelScheduled(); // those that were made when the window lost its focus
    _Schedule();
}

void PushNotiManager::_Schedule() {
    auto game = GamePlayManager::Instance();
    // Reminders are reckoned from the game's timer, so there are none before it has the server's
    // time.
    bool isPlayed = game && game->IsGamePlay() && GameTimer::Instance().IsSyncTimeServer();
    if (!isPlayed || !isWanted() || AdManager::Instance().IsShowingAD()) return;
    for (const LocalPushData& reminder : collectReminders()) _CreateNotification(reminder);
}

/// None wakes the player at night.
void PushNotiManager::_CreateNotification(const LocalPushData& reminder) const {
    double time = clocks().device() + reminder.firstTriggerInSeconds;
    // Such a reminder is dropped, not moved to the morning.
    if (LocalUserInfo::Instance()->CheckMidNightTime(localDate(time))) return;
    notifications().schedule({reminder.title, reminder.desc, _defaultChannelId, time, iconSmall, iconLarge});
}
