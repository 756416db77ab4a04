/*
 * Reads and writes the player's consents as flags directly in the store, without a bucket or a
 * save request.
 */
#include "game/state/SavedChoices.h"

#include "engine/store/Store.h"
#include "engine/time/Date.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/platform/PushNotiManager.h"

using namespace DefsValue::ConstantValue;

bool SavedChoices::isTerms() const { return store().flag(term_agree); }
void SavedChoices::setTerms(bool agreed) { store().set(term_agree, agreed); }

// Counts as wanted until the player has chosen.
bool SavedChoices::isPushNoti() const { return store().flag(push_noti, true); }
void SavedChoices::setPushNoti(bool wanted) {
    // Switching off also cancels what is already planned.
    if (auto notifications = PushNotiManager::Instance(); notifications && !wanted)
        notifications->CancelAllNotifications();
    store().set(push_noti, wanted);
}

bool SavedChoices::isMidnightNotification() const { return store().flag(midnightNotification, true); }
void SavedChoices::setMidnightNotification(bool wanted) { store().set(midnightNotification, wanted); }

bool SavedChoices::CheckMidNightTime(const Date& time) const {
    constexpr int morning = 8, evening = 20;
    // Hours 8 to 20 are day, both included: 7:59 and 21:00 are night, 20:59 is not.
    return !isMidnightNotification() && (time.hour < morning || time.hour > evening);
}
