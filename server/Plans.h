#pragma once

#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EventRankingRewardData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/net/records/MailReward.h"

#include <optional>

/// When a planned mail is sent: once to everybody, daily to subscribers, who have paid for the product in its `key`,
/// for helping a friend, for typing the code that stands there, for the item whose id that is, with the reward for a
/// rank in a season.
ENUM(MailOccasion, Once, Subscriber, Help, Coupon, Item, Rank)

namespace server {

/// Days on which something happens, again and again.
struct Period {
    std::string begin;       ///< a date
    int days = 0, every = 0; ///< how long it takes, and after how many days it begins anew; 0 for once

    struct Run {
        int number;        ///< counts up, from 0
        double begin, end; ///< seconds since 1970
    };
    /// The last one that has begun.
    std::optional<Run> last(double now) const;
    /// None when nothing is on.
    std::optional<Run> current(double now) const;

    FIELDS(Period, begin, days, every)
};

struct PlannedEvent : Period {
    static constexpr int ids = 1000;
    int id = 0; ///< below `ids`. It stays, so that players keep their progress
    int event_id = 0;
    int type = 0; ///< 0 an event, 2 costumes on sale, 3 to 5 packages, 99 rubies with a bonus

    FIELDS(PlannedEvent, id, event_id, type)
};

struct PlannedSale : Period {
    int ruby_sale_per = 0;    ///< percent less for what the shop sells for rubies
    int package_sale_per = 0; ///< only a tag on the package below: its price stands in the phone's store
    int package_sale_id = 0;

    FIELDS(PlannedSale, ruby_sale_per, package_sale_per, package_sale_id)
};

struct PlannedMail {
    int id = 0; ///< stays, so that nobody gets it twice
    MailOccasion occasion{};
    std::string key;
    std::string text_ko, text_en, text_jp, text_zh_hans, text_zh_hant;
    int reason = 2;
    MailReward reward_type{};
    int reward_id = 0, quantity = 0;
    int expire_date = 30; ///< days

    FIELDS(PlannedMail, id, occasion, key, text_ko, text_en, text_jp, text_zh_hans, text_zh_hant, reason, reward_type,
           reward_id, quantity, expire_date)
};

/// A mail that the game itself may write, such as for something that it has taken back.
struct PlannedPresent {
    int reason = 0;
    MailReward reward_type{}; ///< None for any
    int most = 0;             ///< of it in one mail
    bool once = false;

    FIELDS(PlannedPresent, reason, reward_type, most, once)
};

/// An island of the game's own, for everybody to visit.
struct PlannedNeighbour {
    int id = 0;      ///< stays, as players bookmark it
    std::string tag; ///< with a 0, which no player's has
    std::string name;
    int img_id = 0;
    int areas = 0, camp = 0;                  ///< how many are open, around a camp of which level
    std::string landmarks, guests, travelers; ///< ids; the guests are on the island
    int level = 1, theme = 1;
    std::string decorations; ///< "id x z rotation; …"

    FIELDS(PlannedNeighbour, id, tag, name, img_id, areas, camp, landmarks, guests, travelers, level, theme,
           decorations)
};

/// Which versions of the game may be played.
struct PlannedVersions {
    std::string oldest, newest; ///< "" for any
    bool closed = false;        ///< nobody may play

    FIELDS(PlannedVersions, oldest, newest, closed)
};

/// What the makers of the game have written in content/server.
struct Plans {
    std::vector<PlannedEvent> events;
    std::vector<PlannedSale> sales;
    std::vector<PlannedMail> mails;
    std::vector<PlannedPresent> presents;
    std::vector<PlannedNeighbour> neighbours;
    PlannedVersions versions;

    // From the tables of the game
    std::vector<CSVData::EventSeasonData> seasons;
    std::vector<CSVData::EventRankingRewardData> rankRewards;
    std::vector<CSVData::PersonalEventData> puzzles;
    CSVData::ConstantData constants;

    /// When an event or a season begins next.
    double nextStartOf(int eventId, double now) const;

    /// Throws an Error that names file and line.
    static Plans read();
};

} // namespace server
