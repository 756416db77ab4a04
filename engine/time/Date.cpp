/*
 * Turns seconds since 1970 into calendar fields and date texts into seconds. The first way goes
 * through the C library's conversions. For the second, a DateReader holds the unread rest of the
 * text, and each step cuts off the front what it recognises, so day, time and zone have to be read
 * in that order. Text still left after the zone means that it was no date.
 */
#include "engine/time/Date.h"

#include "engine/fields/Text.h"

#include <charconv>
#include <chrono>
#include <cmath>
#include <ctime>

namespace engine {

static Date dateOf(const tm& time) {
    return {time.tm_year + 1900, time.tm_mon + 1, time.tm_mday, time.tm_hour, time.tm_min, time.tm_sec};
}

Date utcDate(double seconds) {
    // Rounds down, not towards zero, so that moments before 1970 fall in the right second: -0.5
    // becomes -1, which is 23:59:59 on the last day of 1969.
    auto whole = time_t(std::floor(seconds));
    tm time{};
    return dateOf(*gmtime_r(&whole, &time));
}

Date localDate(double seconds) {
    auto whole = time_t(std::floor(seconds));
    tm time{};
    tzset(); // the device may have travelled
    return dateOf(*localtime_r(&whole, &time));
}

namespace {

/// Takes a date text apart from the front.
class DateReader {
public:
    explicit DateReader(std::string_view text)
        : rest_(trimmed(text)) {}

    std::optional<double> read(Zone zone) {
        if (!readDay() || (!atEnd() && !readTime())) return std::nullopt;
        std::optional<int> ahead = readZone();
        if (!atEnd()) return std::nullopt;
        // The fields are local time here, and `tm_isdst` of -1 lets mktime find out whether summer
        // time applies.
        if (!ahead && zone == Zone::Local) return double(mktime(&time_));
        // Clocks ahead of UTC reach an hour earlier, so their lead is subtracted: 14:07:09+09:00
        // is 05:07:09 UTC.
        return double(timegm(&time_) - ahead.value_or(0));
    }

private:
    bool atEnd() const { return rest_.empty(); }
    // Removes the word only if it is there, so a failed try leaves the text for the next one. An
    // empty word always succeeds.
    bool take(std::string_view word) {
        bool there = equalIgnoringCase(rest_.substr(0, word.size()), word);
        if (there) rest_.remove_prefix(word.size());
        return there;
    }
    /// A number from `low` to `high`, and the mark after it.
    bool take(int& number, int low, int high, std::string_view mark = "") {
        auto [end, error] = std::from_chars(rest_.data(), rest_.data() + rest_.size(), number);
        if (error != std::errc() || number < low || number > high) return false;
        rest_.remove_prefix(size_t(end - rest_.data()));
        return take(mark);
    }

    bool readDay() {
        int year = 0, month = 0, day = 0;
        // A first mark at index 4 means four digits before it, as in 2026-03-05; in 3/5/2026 it is
        // at 1, and the month leads.
        bool yearFirst = rest_.find_first_of("-/") == 4;
        // A mark that is missing is found at npos, the largest position, so the one present wins.
        std::string_view mark = rest_.find('-') < rest_.find('/') ? "-" : "/";
        bool whole = yearFirst ? take(year, 1, 9999, mark) && take(month, 1, 12, mark) && take(day, 1, 31)
                               : take(month, 1, 12, mark) && take(day, 1, 31, mark) && take(year, 1, 9999);
        time_.tm_year = year - 1900;
        time_.tm_mon = month - 1;
        time_.tm_mday = day;
        using namespace std::chrono;
        // The ranges alone would let February 30 through, which mktime and timegm would silently
        // turn into a day in March.
        return whole && year_month_day(std::chrono::year(year), std::chrono::month(unsigned(month)),
                                       std::chrono::day(unsigned(day)))
                            .ok();
    }

    bool readTime() {
        if (!take("T") && !take(" ")) return false;
        if (!take(time_.tm_hour, 0, 23, ":") || !take(time_.tm_min, 0, 59)) return false;
        if (take(":") && !take(time_.tm_sec, 0, 59)) return false;
        // Fractions of a second are dropped. Where digits run to the end the search gives npos,
        // hence the limit to the text's size.
        if (take(".")) rest_.remove_prefix(std::min(rest_.find_first_not_of("0123456789"), rest_.size()));
        take(" ");
        // The remainder handles twelve: 12 PM stays 12, 12 AM becomes 0, and 2 PM becomes 14.
        if (take("PM"))
            time_.tm_hour = time_.tm_hour % 12 + 12;
        else if (take("AM"))
            time_.tm_hour %= 12;
        return true;
    }

    /// How many seconds the clocks there are ahead of UTC. None when the text does not say.
    std::optional<int> readZone() {
        take(" ");
        if (take("Z") || take("GMT") || take("UTC")) return 0;
        int sign = take("+") ? 1 : take("-") ? -1 : 0, hours = 0, minutes = 0;
        if (!sign || !take(hours, 0, 14, ":") || !take(minutes, 0, 59)) return std::nullopt;
        // West of Greenwich is negative: -05:30 gives -(5 * 60 + 30) * 60 = -19800.
        return sign * (hours * 60 + minutes) * 60;
    }

    std::string_view rest_;
    tm time_{.tm_isdst = -1};
};

} // namespace

std::optional<double> parseDate(std::string_view text, Zone zone) { return DateReader(text).read(zone); }

} // namespace engine
