/*
 * Simulates a player second by second with average yields instead of dice, so that two runs over
 * the same tables agree. play() repeats playOneSecond(), which first adds income and then spends
 * it, while stayAway() credits an absence in one sum and buys nothing. What places earn and cost
 * is cached in areas_ and goldPerSecond_, so a change to places, guests, happiness, camp or
 * talents has to be followed by recount(). played_ counts seconds of play and away_ those of
 * absence; waits are measured in played_ alone. report() looks ahead by letting a copy of the
 * player go on.
 */
#include "tools/balance/Player.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/BaseCampTalentData.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EnvironmentLevelData.h"
#include "game/data/tables/HappyLevelData.h"
#include "game/data/tables/HeartObjectData.h"
#include "game/data/tables/HeartProductData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/QuestData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/Formulas.h"
#include "game/framework/NumericalFormatter.h"

#include <cmath>
#include <fmt/core.h>
#include <numeric>

// What the tables don't say
static const double secondsToTap = 3;    ///< until a heart is noticed
static const double givenAway = 1.3;     ///< of the worth of what is found: sweets come on top
static const int lettersOfATraveler = 7; ///< one with each level of happiness
static const double absenceFactor = 1.8; ///< by abilities, and by an ad that doubles every other one
static const double rubiesAnHour = 240;  ///< of play: from gifts, letters, ads and events
static const double daysForATicket = 8;  ///< until an event brings the next guest

using enum DefsValue::E_BaseCampTalentType;

static CSVDataManager& tables() { return CSVDataManager::Instance(); }
static const CSVData::ConstantData& constants() { return tables().constantData(); }
// An exponent of 0 gives 1, so a bonus whose count is still zero changes nothing.
static double power(float base, int exponent) { return std::pow(double(base), exponent); }
static int sum(const std::vector<int>& levels) { return std::accumulate(levels.begin(), levels.end(), 0); }

static std::string amount(double value) { return Pebblestone::NumericalFormatter::Format(BigInteger(value)); }
static std::string duration(double seconds) {
    if (seconds < 90) return fmt::format("{:.0f} s", seconds);
    if (seconds < 5400) return fmt::format("{:.0f} min", seconds / 60);
    return fmt::format("{:.1f} h", seconds / 3600);
}

// With areas_ still empty this opens place 1, and its recount() sets the first income.
Player::Player() { openArea(); }

void Player::play(double seconds) {
    // The end is fixed before the first step and played_ moves by whole seconds, so a fraction is
    // rounded up: 0.5 plays one second.
    for (double end = played_ + seconds; played_ < end; played_++) playOneSecond();
}

void Player::playOneSecond() {
    const auto& c = constants();
    gold_ += goldPerSecond_;
    gatherHearts();
    // Dividing the term by the rate gives the average gap between finds. A term of 10 and a rate
    // of 0.5 make 20 s, which has to be exceeded, so a find comes every 21 s.
    if (played_ - lastFind_ > c.material_drop_term_by_online / c.material_drop_rate_by_online) {
        lastFind_ = played_;
        giveAwayFinds(1);
    }
    if (quests_ >= 3 && played_ - lastWhale_ > c.gold_box_cool) {
        lastWhale_ = played_;
        gold_ += goldPerSecond_ * c.gold_box_reward_scale * c.gift_gold_ad_rate * (1 + talent(IncreaseGoldGiftReward));
    }
    takeQuestRewards();
    // A fifteenth of a ruby each second, which is why rubies_ is no integer.
    rubies_ += rubiesAnHour / 3600;
    welcomeWonGuests();
    spendRubies();
    improveCamp();
    // Comes last, so that it decides with the income and fees that the camp, letters and talents
    // of this second have left.
    spendGold();
}

void Player::stayAway(double seconds) {
    const auto& c = constants();
    // Pay stops at the longest absence that is rewarded, but away_ below takes the whole absence,
    // since tickets for guests come by the calendar.
    double paid = std::min(seconds, c.offline_reward_max_time + talent(IncreaseOfflineReward));
    gold_ += goldPerSecond_ * paid * absenceFactor;
    hearts_ += heartsAtOnce() * paid * absenceFactor;
    away_ += seconds;
    giveAwayFinds(paid / c.material_drop_term_by_offline * (1 - c.material_drop_rate_by_offline));
}

Player::Goal Player::nextGoal() const {
    // The infinite price is a sentinel: spendGold() can't afford it and so doesn't call the null
    // reach. It remains when the tables offer nothing more.
    Goal next{"nothing", INFINITY, nullptr};
    auto consider = [&](const std::string& name, const BigInteger& price, void (Player::*reach)()) {
        // At equal prices the one considered first stays: a place before a guest before a place
        // for hearts.
        if (price.toDouble() < next.price) next = {name, price.toDouble(), reach};
    };
    int opened = int(areas_.size()), room = 0;
    for (const Area& area : areas_) room += area.row->invite_add_count;
    if (auto area = tables().GetTravelAreaData(opened + 1))
        consider(fmt::format("place {}", opened + 1), Formulas::areaOpenFee(*area), &Player::openArea);
    const auto forGold = std::ranges::count(tables().TravelerData(), DefsValue::E_TravelerInviteFeeType::Gold,
                                            &CSVData::TravelerData::invite_fee_type);
    // Two limits hold: the room that the open places add up to, and the travelers in the table who
    // come for gold.
    if (guests_ < std::min(room, int(forGold) - 1)) // one is there from the start
        consider("a guest",
                 Formulas::inviteFeeScale(guests_, opened) *
                     BigInteger(constants().basic_invite_fee * talent(DiscountTravelerInviteFee)),
                 &Player::invite);
    auto object = tables().GetHeartObjectData(heartObjects_ + 1);
    if (object && object->area_id <= opened)
        consider("a place for hearts", Formulas::heartObjectFee(*object, talent(DiscountHeartObjectFee)),
                 &Player::openHeartObject);
    return next;
}

void Player::openArea() {
    // Ids run from 1 without gaps, so place n is areas_[n - 1], which isClear() relies on. The row
    // is pointed to and not copied. It has to exist; nextGoal() offers the place only if it does.
    areas_.push_back({&*tables().GetTravelAreaData(int(areas_.size()) + 1), 1});
    recount();
}
void Player::invite() {
    guests_++;
    // happiness_ has one entry for the first traveler, one for each of guests_ and one for each of
    // specialGuests_.
    happiness_.push_back(0);
    recount();
}
// Needs no recount(), because heartObjects_ counts only in heartsAtOnce(), which is worked out
// afresh at each call.
void Player::openHeartObject() { heartObjects_++; }

void Player::spendGold() {
    while (true) {
        Goal goal = nextGoal();
        if (gold_ >= goal.price) {
            gold_ -= goal.price;
            (this->*goal.reach)();
            somethingNew(goal.name);
            continue;
        }
        // The level with the most gain for its fee. If it can't be paid yet, the gold is kept
        // rather than spent on a worse one.
        Area& best = *std::ranges::max_element(areas_, {}, [](const Area& area) { return area.gain / area.fee; });
        if (best.gain == 0) return; // all have reached their last level
        double wait = (goal.price - gold_) / goldPerSecond_;
        // A level is bought only if it earns its fee back before the goal could be paid. With 600
        // gold lacking at 10 a second the wait is 60 s: a gain of 2 brings 120 and justifies a fee
        // of 100, a gain of 1.5 brings 90 and doesn't. Without a goal the wait is infinite, and
        // any gain will do.
        if (gold_ < best.fee || best.gain * wait < best.fee) return;
        // Has to be paid before recount(), which replaces best.fee with the fee of the level
        // after.
        gold_ -= best.fee;
        best.level++;
        recount();
    }
}

void Player::recount() {
    const auto& c = constants();
    Formulas::GoldBonus bonus{
        .visitors = power(c.product_bonus_scale_by_tourist_count, guests_ + int(specialGuests_.size())),
        .happiness = power(c.happiness_bonus_scale_by_happiness_level, sum(happiness_)),
        .camp = power(c.product_bonus_scale_by_envirionment_level, camp_),
        .talent = talent(IncreaseProductGold),
    };
    goldPerSecond_ = 0;
    for (Area& area : areas_) {
        auto earned = [&](int level) {
            // Gold for one term, spread over its seconds: 50 every 5 s are 10 a second.
            return Formulas::areaGold(*area.row, level, bonus).toDouble() / area.row->product_gold_term;
        };
        area.goldPerSecond = earned(area.level);
        // A gain of 0 marks a place at its last level, which spendGold() then passes over.
        area.gain = area.level < c.area_level_max ? earned(area.level + 1) - area.goldPerSecond : 0;
        area.fee = Formulas::areaLevelFee(*area.row, area.level, talent(DiscountAreaUpgradeFee)).toDouble();
        goldPerSecond_ += area.goldPerSecond;
    }
}

double Player::heartsAtOnce() const {
    // Each place for hearts counts like one more visitor: 3 guests, 1 special guest and 2 such
    // places make an exponent of 6.
    const int visitors = guests_ + int(specialGuests_.size()) + heartObjects_;
    return Formulas::heartsAtOnce(power(constants().product_bonus_scale_by_tourist_count, visitors),
                                  talent(IncreaseProductHeart))
        .toDouble();
}

void Player::gatherHearts() {
    for (const auto* tier : tables().GetHeartProductDataList(guests_ + 1)) {
        double rate = tier->product_success_rate / 100.0;
        // Hearts per second on average: a heart takes term / rate to appear and secondsToTap to be
        // noticed. With a term of 7 s and a rate of 0.5 that is 14 + 3 = 17 s, and 0.5 / (7 + 1.5)
        // is one in 17.
        double count = rate / (tier->product_term + rate * secondsToTap);
        hearts_ += count * heartsAtOnce() * (1 + constants().basic_prodcut_big_heart_rate);
        heartsGathered_ += count;
    }
}

void Player::improveCamp() {
    auto now = tables().GetEnvironmentLevelData(camp_);
    // The price stands in the row of the present level, yet the next row has to exist too, or the
    // camp is at its end.
    bool isOpen = tables().GetEnvironmentLevelData(camp_ + 1) && now->area_id <= int(areas_.size());
    if (!isOpen || hearts_ < now->need_heart_for_next_level) return;
    hearts_ -= now->need_heart_for_next_level;
    camp_++;
    recount();
    somethingNew("the camp");
}

void Player::giveAwayFinds(double count) {
    double points = 0, weights = 0;
    for (const auto* material : tables().MaterialData()) {
        // Halved as a double, so that 1 to 2 pieces count as 1.5.
        double units = (material->drop_count_min + material->drop_count_max) / 2.0;
        points += material->drop_rate_by_online * units * material->gain_happy_point;
        weights += material->drop_rate_by_online;
    }
    // The average find, weighted by how often each material drops: weights 3 and 1 with 10 and 50
    // points give 80 / 4 = 20, and 26 with givenAway. count may be a fraction.
    happyPoints_ += count * givenAway * points / weights;
    while (true) {
        // The least happy traveler comes first, so once this one has all letters, everybody has.
        // Points left over are kept for later.
        int& level = *std::ranges::min_element(happiness_);
        int needed = tables().GetHappyLevelData(level)->exp_for_next_level;
        if (level == lettersOfATraveler || happyPoints_ < needed) return;
        happyPoints_ -= needed;
        level++;
        recount();
        somethingNew("a letter");
    }
}

void Player::takeQuestRewards() {
    // Quests are taken strictly in order, several in one second if they are clear; quests_ is also
    // the id of the last one done.
    while (auto quest = tables().GetQuestData(quests_ + 1)) {
        if (!isClear(*quest)) return;
        if (quest->reward_type == DefsValue::E_RewardType::Ruby) rubies_ += quest->reward_count;
        quests_++;
    }
}

bool Player::isClear(const CSVData::QuestData& quest) const {
    auto progress = [&]() -> double {
        int opened = int(areas_.size());
        switch (quest.quest_type) {
            using enum DefsQuest::E_QuestTermType;
        // Yields 1 or 0, which is then compared with condition_count.
        case TravelAreaOpen: return opened >= quest.condition_id;
        case TravelAreaUpgrade: return opened >= quest.condition_id ? areas_[quest.condition_id - 1].level : 0;
        case EnvironmentLevel: return camp_;
        case TravelerInvitation: return guests_;
        case HappyLevel: return sum(happiness_);
        case MoreHappyLevel1: return double(std::ranges::count_if(happiness_, [](int level) { return level >= 1; }));
        case MoreHappyLevel2: return double(std::ranges::count_if(happiness_, [](int level) { return level >= 2; }));
        case MoreHappyLevel3: return double(std::ranges::count_if(happiness_, [](int level) { return level >= 3; }));
        case AcquisitionOfHearts: return heartsGathered_;
        default: return quest.condition_count; // a few taps
        }
    };
    return progress() >= quest.condition_count;
}

void Player::welcomeWonGuests() {
    // After 20 days 20 / 8 is cut to 2, which makes 3 tickets.
    int tickets = 1 + int((away_ + played_) / 86400 / daysForATicket); // the first hour brings one
    // Counted anew each second from the top of the table: guests who are already here use up their
    // tickets again, and welcomeSpecialGuest() ignores them.
    for (const auto* traveler : tables().TravelerData())
        if (traveler->invite_fee_type == DefsValue::E_TravelerInviteFeeType::Ticket && tickets-- > 0)
            welcomeSpecialGuest(traveler->id);
}

void Player::welcomeSpecialGuest(int id) {
    if (!specialGuests_.insert(id).second) return;
    happiness_.push_back(0);
    recount();
    somethingNew("a special guest");
}

/// On whatever costs least.
void Player::spendRubies() {
    const CSVData::BaseCampTalentData* talent = nullptr;
    // Asking talents_ for a type not yet raised enters it at level 0, which talent() treats like a
    // missing one.
    for (const auto* row : tables().BaseCampTalentData())
        if (row->talent_level == talents_[row->talent_type] + 1 && camp_ >= row->condition_value &&
            (!talent || row->fee_amount < talent->fee_amount))
            talent = row;
    const CSVData::TravelerData* guest = nullptr;
    for (const auto* row : tables().TravelerData())
        if (row->invite_fee_type == DefsValue::E_TravelerInviteFeeType::Ruby && !specialGuests_.contains(row->id) &&
            int(areas_.size()) >= row->invite_condition_value &&
            (!guest || row->invite_fee_value < guest->invite_fee_value))
            guest = row;
    const bool isForTalent = talent && (!guest || talent->fee_amount <= guest->invite_fee_value);
    if (!talent && !guest) return;
    const int fee = isForTalent ? talent->fee_amount : guest->invite_fee_value;
    // Saves for the cheapest offer, and buys at most one a second.
    if (rubies_ < fee) return;
    rubies_ -= fee;
    if (!isForTalent) return welcomeSpecialGuest(guest->id);
    talents_[talent->talent_type]++;
    recount();
}

double Player::talent(DefsValue::E_BaseCampTalentType type) const {
    auto raised = talents_.find(type);
    if (raised != talents_.end() && raised->second > 0) return Formulas::talentValue(type, raised->second);
    // Not yet raised, a talent has to change nothing: 0 where it is added, 1 where it multiplies.
    return type == IncreaseOfflineReward || type == IncreaseGoldGiftReward ? 0 : 1;
}

void Player::somethingNew(const std::string& what) {
    if (played_ - lastNew_ > longestWait_) {
        longestWait_ = played_ - lastNew_;
        longestWaitFor_ = what;
    }
    lastNew_ = played_;
}

template <class Reached> std::string Player::timeUntil(Reached reached) const {
    // Goes on with a copy, so that looking ahead leaves this player as it is. The limit of a day
    // ends the loop for what is out of reach.
    Player later = *this;
    while (!reached(later))
        if (later.played_ > played_ + 86400)
            return "more than a day";
        else
            later.play(1);
    return duration(later.played_ - played_);
}

void Player::report(const std::string& when) {
    int best = std::ranges::max(areas_, {}, &Area::level).level;
    fmt::print("{}: {} places, the best at level {}; {} guests with {} letters; camp at level {}; {} quests\n", when,
               areas_.size(), best, guests_ + int(specialGuests_.size()), sum(happiness_), camp_, quests_);
    fmt::print("  {} gold a second, {} hearts a tap", amount(goldPerSecond_), amount(heartsAtOnce()));
    if (auto area = tables().GetTravelAreaData(int(areas_.size()) + 1))
        fmt::print("; the next place costs {} and takes {}", amount(Formulas::areaOpenFee(*area).toDouble()),
                   timeUntil([&](const Player& later) { return later.areas_.size() > areas_.size(); }));
    if (tables().GetEnvironmentLevelData(camp_ + 1))
        fmt::print("; the next camp level costs {} and takes {}",
                   amount(tables().GetEnvironmentLevelData(camp_)->need_heart_for_next_level),
                   timeUntil([&](const Player& later) { return later.camp_ > camp_; }));
    fmt::print("\n  the longest wait for something new: {} of play, for {}\n", duration(longestWait_), longestWaitFor_);
    // lastNew_ stays, so a wait that is still running counts in full in the next report.
    longestWait_ = 0;
}
