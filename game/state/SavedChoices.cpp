#include "game/state/SavedChoices.h"

#include "engine/store/Store.h"
#include "engine/time/Date.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/platform/PushNotiManager.h"

using namespace DefsValue::ConstantValue;

bool SavedChoices::isTerms() const { return store().flag(term_agree); }
void SavedChoices::setTerms(bool agreed) { store().set(term_agree, agreed); }

bool SavedChoices::isPushNoti() const { return store().flag(push_noti, true); }
void SavedChoices::setPushNoti(bool wanted) {
    if (auto notifications = PushNotiManager::Instance(); notifications && !wanted)
        notifications->CancelAllNotifications();
    store().set(push_noti, wanted);
}

bool SavedChoices::isMidnightNotification() const { return store().flag(midnightNotification, true); }
void SavedChoices::setMidnightNotification(bool wanted) { store().set(midnightNotification, wanted); }

static constexpr int morning = 8, evening = 20;
static bool isNight(const Date& time) { return time.hour < morning || time.hour > evening; }

bool SavedChoices::CheckMidNightTime(const Date& time) const { return !isMidnightNotification() && isNight(time); }

double SavedChoices::afterNight(double time) {
    const Date date = localDate(time);
    if (!isNight(date)) return time;
    const int hours = (morning - date.hour + 24) % 24;
    return time + hours * 3600 - date.minute * 60 - date.second;
}
