#pragma once

#include "game/data/Enumerations.h"

#include <map>
#include <set>
#include <string>
#include <vector>

namespace CSVData {
struct QuestData;
struct TravelAreaData;
} // namespace CSVData

/// Plays by the design tables as a sensible player would: gathers all hearts, gives away what travelers find, buys new
/// places and guests as soon as there is gold for them, and until then raises whatever pays for itself in time. Watches
/// ads, wins a guest now and then in an event, and spends rubies on the cheapest talent or special guest.
class Player {
public:
    Player();

    void play(double seconds);
    void stayAway(double seconds);
    /// Prints what has been reached, what comes next, and the longest wait since the last report.
    void report(const std::string& when);

private:
    struct Area {
        const CSVData::TravelAreaData* row;
        int level;
        double goldPerSecond = 0;
        double fee = 0, gain = 0; ///< of the next level
    };
    struct Goal {
        std::string name;
        double price;
        void (Player::*reach)();
    };

    void playOneSecond();

    // With gold
    Goal nextGoal() const; ///< the cheapest new thing
    void openArea();
    void invite();
    void openHeartObject();
    void spendGold();
    void recount(); ///< after anything that changes what areas earn

    // With hearts and finds
    double heartsAtOnce() const;
    void gatherHearts();
    void improveCamp();
    void giveAwayFinds(double count);

    // With rubies
    void takeQuestRewards();
    bool isClear(const CSVData::QuestData& quest) const;
    void welcomeWonGuests();
    void welcomeSpecialGuest(int id);
    void spendRubies();
    double talent(DefsValue::E_BaseCampTalentType type) const; ///< what it multiplies or, for absences and gifts, adds

    void somethingNew(const std::string& what);
    /// How long it takes if the player simply goes on.
    template <class Reached> std::string timeUntil(Reached reached) const;

    std::vector<Area> areas_; ///< that are open
    double gold_ = 100, hearts_ = 0, happyPoints_ = 0, goldPerSecond_ = 0;
    double rubies_ = 0;
    int guests_ = 0; ///< besides the traveler who was there from the start
    std::set<int> specialGuests_;
    std::map<DefsValue::E_BaseCampTalentType, int> talents_; ///< their levels
    int heartObjects_ = 0, camp_ = 0, quests_ = 0;
    std::vector<int> happiness_{0}; ///< level of each traveler
    double heartsGathered_ = 0;     ///< how often

    double away_ = 0, played_ = 0, lastFind_ = 0, lastWhale_ = 0, lastNew_ = 0, longestWait_ = 0; ///< seconds
    std::string longestWaitFor_;
};
