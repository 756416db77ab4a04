#pragma once

namespace engine {
struct Date;
}

/// What the player has agreed to. It stands in the store beside the buckets.
class SavedChoices {
public:
    bool isTerms() const; ///< the terms of use
    void setTerms(bool agreed);
    bool isPushNoti() const; ///< notifications
    void setPushNoti(bool wanted);
    bool isMidnightNotification() const; ///< notifications at night, too
    void setMidnightNotification(bool wanted);

    /// Whether it is night, and the player does not want to be disturbed.
    bool CheckMidNightTime(const engine::Date& time) const;
};
