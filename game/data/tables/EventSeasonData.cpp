/*
 * Fills each season's numeric times from its text columns, so code reading the three dateTime
 * fields depends on prepare having run.
 */
#include "game/data/tables/EventSeasonData.h"

#include "engine/time/Date.h"

namespace CSVData {

void EventSeasonData::prepare(Rows<EventSeasonData>& served) {
    // Texts are read in the local zone; one that fails to parse gives 0, the start of 1970.
    auto moment = [](const std::string& text) { return engine::parseDate(text, engine::Zone::Local).value_or(0); };
    for (EventSeasonData* season : served) {
        season->event_start_dateTime = moment(season->event_start_time);
        season->event_end_dateTime = moment(season->event_end_time);
        season->shop_end_dateTime = moment(season->shop_end_time);
    }
}

} // namespace CSVData
