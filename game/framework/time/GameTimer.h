#pragma once

#include "engine/time/Date.h"
#include "game/framework/Singleton.h"

/// The calendar of the game, in seconds since 1970: the server's time, carried on by the device's counter, which runs
/// while the game sleeps too. A day begins at 00:00 UTC.
class GameTimer : public Pebblestone::Singleton<GameTimer> {
public:
    FIELDS(GameTimer)
    static constexpr double ONE_DAY = engine::secondsPerDay;

    static double startOfDay(double time); ///< 00:00 of its day

    double CurrentTime() const;
    double StartCurrentDayTime() const; ///< 00:00 of today
    double RemainNextDay() const { return StartCurrentDayTime() + ONE_DAY - CurrentTime(); }
    bool IsCompareToday(double time) const;

    // As calendars show it, in UTC unless said
    Date GetCurrentRealDateTime() const { return utcDate(CurrentTime()); }
    Date TodayDateTime() const { return utcDate(StartCurrentDayTime()); }
    Date GetCurrentDateTime() const { return utcDate(_startTime); } ///< when the server last told the time
    static Date ParserDateTime(double time) { return utcDate(time); }
    /// None when the text is no date.
    static std::optional<double> ConvertServerTime(const std::string& server_time) { return parseDate(server_time); }

    bool IsSyncTimeServer() const { return _bSyncTimeServer; }
    /// A date that can't be read leaves the clock as it is.
    void StartServerTime(const std::string& serverDate);
    /// By the device's own calendar, while the server tells no time.
    void StartLocalTime();
    void StopSyncServerTime();
    /// Whether it is another day than when that was last asked. Only the server is trusted with it.
    bool CheckNewDay();

private:
    void StartAt(double time);

    double _startTime = 0, _startRealtime = 0;
    double _day = 0; ///< that has begun
    bool _bSyncTimeServer = false;
};
