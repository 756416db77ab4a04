#pragma once

#include "game/framework/Singleton.h"

/// The calendar of the game, in seconds since 1970: the server's time, carried on by the device's counter, which runs
/// while the game sleeps too. A day begins at 00:00 UTC.
class GameTimer : public Pebblestone::Singleton<GameTimer> {
public:
    FIELDS(GameTimer)
    static constexpr double ONE_DAY = 24 * 60 * 60;

    double CurrentTime() const;
    double RemainNextDay() const { return _nextDayTime - CurrentTime(); }
    /// 00:00 of today.
    double StartCurrentDayTime() const;
    bool IsCompareToday(double time) const;

    bool IsSyncTimeServer() const { return _bSyncTimeServer; }
    void StartLocalTime(); ///< by the device's own calendar, as long as the server has told none
    void StopSyncServerTime() { _bSyncTimeServer = false; }
    /// The player has logged in. Says whether that is the first time today.
    bool CheckNewDay();
    void UpdateTimerServer();

private:
    void StartAt(double time);

    double _startTime = 0, _startRealtime = 0;
    double _nextDayTime = 0;
    bool _bSyncTimeServer = false;
};
