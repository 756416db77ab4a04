/*
 * Reads the server's CSV plans and the game's packed tables into one Plans value, and does the
 * calendar arithmetic for them. Points in time are seconds, while lengths in the plans are days.
 * Period::last finds the latest run that has begun, current keeps it only while it lasts, and
 * nextStartOf looks ahead through events and seasons together.
 */
#include "server/Plans.h"

#include "engine/content/Content.h"
#include "engine/time/Date.h"
#include "game/data/TableFile.h"

#include <algorithm>
#include <cmath>

namespace server {

using namespace engine;

std::optional<Period::Run> Period::last(double now) const {
    // A begin that cannot be read counts as still ahead, so there is no run.
    double first = parseDate(begin).value_or(now + 1);
    if (now < first) return std::nullopt;
    // With every = 7 and days = 3, day 16 is in run 2, from day 14 to 17; on day 18 last still
    // returns it, but current does not.
    int number = every ? int((now - first) / (every * secondsPerDay)) : 0;
    double start = first + number * every * secondsPerDay;
    return Run{number, start, start + days * secondsPerDay};
}

std::optional<Period::Run> Period::current(double now) const {
    auto run = last(now);
    return run && now < run->end ? run : std::nullopt;
}

/// Calls back with a way to make rows.
template <class Row> static std::vector<Row> readRows(auto readFile) {
    // A deque leaves its rows in place as it grows, so pointers handed out earlier stay valid; a
    // vector would move them.
    std::deque<Row> rows;
    readFile(Row::fields(), [&] { return &rows.emplace_back(); });
    return {rows.begin(), rows.end()};
}

template <class Row> static std::vector<Row> readPlan(const char* name) {
    return readRows<Row>([&](auto& type, auto newRow) {
        std::string file = std::string("server/") + name + ".csv";
        TableFile::readCsv(file, content().read(file).value_or(""), type, newRow);
    });
}

template <class Row> static std::vector<Row> readTable() {
    return readRows<Row>([](auto& type, auto newRow) { TableFile::readPacked(type.name, type, newRow); });
}

double Plans::nextStartOf(int eventId, double now) const {
    double next = INFINITY;
    auto look = [&](const std::string& first, int days) {
        double start = parseDate(first).value(), every = days * secondsPerDay;
        // For every 7 days and now on day 16, ceil(16 / 7) = 3 gives day 21. A start that falls
        // exactly on now counts as next. Without repetition, a past start drops out as infinity.
        if (now > start) start = days ? start + std::ceil((now - start) / every) * every : INFINITY;
        next = std::min(next, start);
    };
    for (const PlannedEvent& event : events)
        if (event.type == 0 && event.event_id == eventId) look(event.begin, event.every);
    for (const CSVData::EventSeasonData& season : seasons)
        if (season.event_id == eventId) look(season.event_start_time, season.repeat_days);
    if (next == INFINITY) throw Error("the calendar has no such event ahead");
    return next;
}

// Versions and constants need at least one row, or at(0) throws; the other lists may be empty.
Plans Plans::read() {
    return {.events = readPlan<PlannedEvent>("events"),
            .sales = readPlan<PlannedSale>("sales"),
            .mails = readPlan<PlannedMail>("mails"),
            .presents = readPlan<PlannedPresent>("presents"),
            .neighbours = readPlan<PlannedNeighbour>("neighbours"),
            .versions = readPlan<PlannedVersions>("versions").at(0),
            .seasons = readTable<CSVData::EventSeasonData>(),
            .rankRewards = readTable<CSVData::EventRankingRewardData>(),
            .puzzles = readTable<CSVData::PersonalEventData>(),
            .constants = readTable<CSVData::ConstantData>().at(0)};
}

} // namespace server
