#pragma once

#include "engine/fields/Fields.h"
#include "game/data/tables/Rows.h"

namespace CSVData {

/// Seasons of the token and exploration events.
struct EventSeasonData {
    int event_id = 0;
    std::string event_start_time;    ///< start of the season, a date-and-time text
    std::string event_end_time;      ///< end of the season
    std::string shop_end_time;       ///< end of the season's token shop
    int repeat_days = 0;             ///< after which it comes again, as the server tells; 0 for never
    std::vector<int> package_id;     ///< shop packages offered in the season screen's banner slots
    int boosting_ticket = 0;         ///< item id of the token boosting ticket of the season
    std::string banner_atlas;        ///< atlas name of the season banner
    std::string banner_name;         ///< sprite name of the season banner
    double event_start_dateTime = 0; ///< the three in seconds since 1970
    double event_end_dateTime = 0;
    double shop_end_dateTime = 0;

    static void prepare(Rows<EventSeasonData>& served);

    FIELDS(EventSeasonData, event_id, event_start_time, event_end_time, shop_end_time, repeat_days, package_id,
           boosting_ticket, banner_atlas, banner_name)
};

} // namespace CSVData
