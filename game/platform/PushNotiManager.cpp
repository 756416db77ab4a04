#include "game/platform/PushNotiManager.h"

#include "engine/device/Log.h"
#include "engine/time/Date.h"
#include "game/framework/localization/Localization.h"
#include "game/platform/AdManager.h"
#include "game/platform/Reminders.h"
#include "game/platform/services/DeviceServices.h"
#include "game/platform/services/LocalNotifications.h"
#include "game/platform/services/PushService.h"
#include "game/shell/GamePlayManager.h"
#include "game/shell/GameTimer.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(PushNotiManager)

static constexpr const char* _defaultChannelId = "game_channel0";
static constexpr const char *PUSH_SUBSCRIBE_KR = "pushenable_kr", *PUSH_SUBSCRIBE_EN = "pushenable_en",
                            *PUSH_SUBSCRIBE_JP = "pushenable_jp", *PUSH_SUBSCRIBE_CN = "pushenable_cn";

static PushService& push() { return *deviceServices().push; }
static LocalNotifications& notifications() { return *deviceServices().notifications; }
static bool isWanted() { return LocalUserInfo::Instance()->isPushNoti(); }

void PushNotiManager::Init() {
    if (!_app)
        push().start({this, [this](bool isAble) {
                          if (!isAble) return log(Level::Error, "this device can't have news");
                          _app = true;
                          push().registerAtStart(isWanted());
                          DeleteToken();
                      }});
    if (!InitalizedDone) Initialize();
}

void PushNotiManager::Initialize() {
    if (isWanted()) _AskPermission();
    notifications().addChannel(_defaultChannelId, "Default Game Channel", "Generic notifications");
    notifications().cancelScheduled();
    InitalizedDone = true;
}

void PushNotiManager::_AskPermission() {
    if (notifications().isAllowed()) return;
    notifications().askPermission([](bool isGranted) {
        if (!isGranted) LocalUserInfo::Instance()->setPushNoti(false);
    });
}

// News

void PushNotiManager::ToglePushNoti() {
    LocalUserInfo::Instance()->setPushNoti(!isWanted());
    push().registerAtStart(isWanted());
    if (isWanted()) _AskPermission();
    DeleteToken();
}

void PushNotiManager::DeleteToken() {
    _deletion.stop();
    push().deleteToken({this, [this](bool isDeleted) {
                            if (!isDeleted) {
                                _deletion = _DeleteTokenAgain();
                                return;
                            }
                            _failedDeletions = 0;
                            push().registerAtStart(isWanted());
                            push().makeToken({this, [this](bool isMade) {
                                                  if (isMade) SetPushSubscribe(isWanted());
                                              }});
                        }});
}

/// After 2, 4, 8 … 64 seconds.
Routine PushNotiManager::_DeleteTokenAgain() {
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
    bool isPlayed = game && game->IsGamePlay() && GameTimer::Instance().IsSyncTimeServer();
    if (!isPlayed || !isWanted() || AdManager::Instance().IsShowingAD()) return;
    for (const LocalPushData& reminder : collectReminders()) {
        double time = clocks().device() + reminder.firstTriggerInSeconds;
        if (LocalUserInfo::Instance()->CheckMidNightTime(localDate(time))) continue;
        notifications().schedule({reminder.title, reminder.desc, _defaultChannelId, time});
    }
}
