#pragma once

/// Points that the player gets for watching ads, and spends in the shop.
class SavedAdPoints {
public:
    void AddPoint(int point);
    void UseAdPoint(int point);
    void UpdateAdPointAlarm() const; ///< there are enough for a reward

private:
    static void change(int points);
};
