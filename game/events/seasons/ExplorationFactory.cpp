/*
 * Sends parties of travelers to places for a time and pays what they bring back. InitEventSetting
 * loads the season's rows; who is away, until when and how tired is kept in LocalUserInfo. A
 * journey runs from StartExploration to GetReward, which pays the player at once and leaves the
 * token count in the store under its own key. _SendTokens reports these counts to the server one
 * at a time, apart from _LoadRanking, which fetches the ranking.
 */
#include "game/events/seasons/ExplorationFactory.h"

#include "engine/store/Store.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EventExplorationData.h"
#include "game/data/tables/EventExplorationPlaceData.h"
#include "game/data/tables/EventExplorationRewardData.h"
#include "game/data/tables/EventRankingRewardData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/events/EventWords.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/SaveTokenRequest.h"
#include "game/net/records/Social_TokenRank.h"
#include "game/rewards/Rewards.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

#include <cmath>

using DefsValue::E_RewardType;
using DefsValue::E_SkillEffectType;

void ExplorationFactory::InitEventSetting(int eventID, int currSeasonID) {
    if (eventID != currSeasonID) return;
    CSVDataManager& tables = Events::tables();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.SetEventTokenID(eventID);
    eventData = tables.GetEventData(eventID);
    auto exploration = tables.GetEventExplorationData(eventID);
    explorationPlaceDatas = tables.GetExplorationPlaceData(exploration->place_group_id);
    std::ranges::stable_sort(explorationPlaceDatas, {}, &Place::order);
    currSeasonRewards = tables.GetCurrRewardData(exploration->reward_group_id);
    tokenImg = ResourceManager::LoadSpriteFromAtlas(eventData->icon_path, eventData->icon_name);

    // Nobody could fetch those who are still at a place of another season.
    for (auto& traveler : player.TravelerDatas.TravelerDatas)
        if (!std::ranges::count(explorationPlaceDatas, traveler.explorationID, &Place::id)) traveler.explorationID = 0;
    player.SaveTravelerExplorationData();

    // Both start equal, so the request below finds the wait already over and asks for the first
    // ranking at once.
    currRefleshTime = refleshTime = tables.constantData().exploration_rank_calc_time;
    RequetExplorationRank();
    MessageSender::Instance().OpenMainEvent(eventID);
}

void ExplorationFactory::ShowExplorationUI() {
    if (eventData) UIManager::Instance().Show(E_UIType::ExplorationUI);
}

// Runs

bool ExplorationFactory::IsEventPlaying() const {
    auto season = eventData ? Events::tables().GetEventSeasonData(eventData->id) : nullptr;
    return season && season->event_end_dateTime > Events::now();
}

bool ExplorationFactory::IsOpen(const Place& place) {
    // Only a place that needs an invited traveler can be closed; unlock_cond_subtype is then that
    // traveler's id.
    return place.unlock_cond_type != DefsValue::E_ExplorationCondType::TravelerInvitation ||
           TravelerController::Instance()->IsHaveTraveler(place.unlock_cond_subtype);
}

bool ExplorationFactory::IsTravelerExploration(int travelerID) {
    auto explorer = LocalUserInfo::Instance()->GettLocalTravelerExplorationData(travelerID);
    return explorer && explorer->explorationID != 0;
}

static int skillOf(int travelerId) { return Events::tables().GetTravelerDataInAll(travelerId)->skill_effect_type_id; }

void ExplorationFactory::StartExploration(const std::vector<Found<DataObject::LocalTravelerData>>& travelers,
                                          const Place& place) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (travelers.empty() || player.IsExploration(place.id) || !IsEventPlaying()) return;
    auto duration = float(place.place_time);
    // One member with the skill is enough, and more of them add nothing. With a value of 0.25 a
    // place_time of 3600 becomes 2700.
    if (std::ranges::any_of(travelers, [](auto& traveler) { return skillOf(traveler->id) == timeSkill; }))
        duration -= SkillController::ValueOf(E_SkillEffectType::ReduceExplorationTime) * duration;
    // Brings the saved fatigue up to now before the journey's own fatigue is handed over with the
    // party.
    for (auto& traveler : travelers) SaveFatigueData(FatigueOf(*traveler));
    player.StartExploration(travelers, place.id, place.place_fatigue, double(duration), eventData->id);
}

int ExplorationFactory::RubiesToFinish(int placeID) {
    const auto& constants = Events::tables().constantData();
    // An end that is past counts as 0, and the cap keeps the cast to int below within range.
    double left = std::clamp(LocalUserInfo::Instance()->GetExplorationEndTime(placeID) - Events::now(), 0., 1e8);
    // One unit is added to the whole ones: with a unit of 600 seconds, 1500 left makes 2 + 1 = 3.
    // Even 0 left costs one unit, so callers ask ExplorationTimeOver first.
    return constants.exploration_time_exchange_by_ruby * (int(left / constants.exploration_time_exchange_default) + 1);
}

/// How the keys begin under which the tokens of each journey wait until the server has counted them for this season.
static std::string unrankedKeys() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    // User and season start are both in the prefix, so counts of another account or an earlier
    // season aren't sent with these.
    return fmt::format("TokensUnranked_{}_{:.0f}", player.User.user_idx, player.Ledger.seasonStart);
}

std::vector<DefsValue::RewardInfo> ExplorationFactory::GetReward(int placeID) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (!player.IsExploration(placeID) || !player.ExplorationTimeOver(placeID)) return {};
    auto members = player.GetLocalTravelerExplorationDatas(placeID);
    std::vector<DefsValue::RewardInfo> rewards;
    int tokens = 0;
    for (auto& member : members) {
        auto traveler = Events::tables().GetTravelerDataInAll(member->travelerID);
        // Such a member brings nothing but still comes home, as EndExploration gets the whole
        // party.
        if (!traveler || traveler->like_tag.empty()) continue;
        int tag = traveler->like_tag[size_t(dice().below(int(traveler->like_tag.size())))];
        auto found = std::ranges::find(currSeasonRewards, tag, &CSVData::EventExplorationRewardData::tag_id);
        if (found == currSeasonRewards.end()) continue;
        const auto& row = **found;

        // The weight is in ten-thousandths on top of 1, so 2500 gives 1.25; a negative one counts
        // as 0.
        float factor = 1 + float(std::max(row.reward_weight, 0)) * 0.0001f;
        if (traveler->skill_effect_type_id == itemSkill)
            factor *= SkillController::FactorOf(E_SkillEffectType::GetExplorationBonusItem);
        int count = int(factor * float(dice().range(row.reward_item_min, row.reward_item_max + 1)));
        float bonus = traveler->skill_effect_type_id == tokenSkill
                          ? SkillController::FactorOf(E_SkillEffectType::GetExplorationBonusToken)
                          : 1;
        // Tokens follow the final item count, so the item skill raises them too. With token_value
        // 10, count 3 and bonus 1.5 it is 45, rounded down for each member.
        tokens += int(bonus * float(row.token_value * count));
        rewards.push_back(DefsFunc::CreateRewardInfo(E_RewardType::Item, row.item_id, count));
        Events::changeItem(row.item_id, count);
    }
    auto money = MoneyDataController::Instance();
    money->AddToken(tokens, true);
    // Added even for 0 tokens and kept last: ExplorationUI takes it off the back of the list.
    rewards.push_back(DefsFunc::CreateRewardInfo(E_RewardType::Token, eventData->id, tokens));

    // A saved island that is loaded may bring the same journey back, so it is named by its start.
    const double start =
        player.ExplorationDatas.ExplorationDatas.find(&DataObject::LocalExplorationData::placeId, placeID)->startTime;
    // Stored before anything is sent, so a failed request doesn't lose the count.
    store().set(fmt::format("{}_{:.0f}_{}", unrankedKeys(), start, placeID), tokens);
    player.EndExploration(members, placeID, eventData->id);
    _SendTokens(*money);
    return rewards;
}

// Fatigue

int ExplorationFactory::ConverthLvtoFatigueLv(int hLv) {
    const auto& constants = Events::tables().constantData();
    return hLv <= constants.fatigue_time_level_1 ? 1 : hLv <= constants.fatigue_time_level_2 ? 2 : 3;
}

ExplorationFactory::FatigueData ExplorationFactory::ConvertLocaalDataToFatigueData(int travelerID, int fatigueLv) {
    const auto& constants = Events::tables().constantData();
    auto saved = LocalUserInfo::Instance()->GettLocalTravelerExplorationData(travelerID);
    double period = fatigueLv == 2   ? constants.fatigue_recovery_time_2
                    : fatigueLv == 3 ? constants.fatigue_recovery_time_3
                                     : constants.fatigue_recovery_time_1;
    // A traveler without a save counts as rested.
    return {travelerID, period, saved ? saved->travelerFatigue : 0, saved ? saved->lastFatigueTime : 0};
}

static void relieve(ExplorationFactory::FatigueData& data, double points) {
    // Subtracts as double, so the huge number of periods that comes from a lastChargeTime of 0
    // ends at 0 fatigue instead of overflowing an int.
    data.currFatigue = int(std::max(data.currFatigue - points, 0.));
    if (data.currFatigue == 0) data.lastChargeTime = 0;
}

// Takes off a point for each whole period and moves lastChargeTime on by just those, so the begun
// period isn't lost and a second call takes nothing twice. With a period of 600, fatigue 5 and
// 1500 seconds gone, 3 points are left and 300 seconds count towards the next. A clock that was
// set back gives 0 periods, not added fatigue.
void ExplorationFactory::CaculateFatigue(FatigueData& data) {
    double periods = std::max(std::floor((Events::now() - data.lastChargeTime) / data.fatigueTime), 0.);
    data.lastChargeTime += data.fatigueTime * periods;
    relieve(data, periods);
}

ExplorationFactory::FatigueData ExplorationFactory::FatigueOf(const DataObject::LocalTravelerData& traveler) {
    FatigueData data = ConvertLocaalDataToFatigueData(traveler.id, ConverthLvtoFatigueLv(traveler.hlv));
    CaculateFatigue(data);
    return data;
}

// Counts the rest up to now first, then takes off the ad's amount, or everything when it isn't an
// ad. The caller's copy stays as it was.
void ExplorationFactory::MinusFatigueData(FatigueData data, bool isAd) {
    CaculateFatigue(data);
    relieve(data, isAd ? Events::tables().constantData().fatigue_ad_recovery_amount : data.currFatigue);
    SaveFatigueData(data);
}

void ExplorationFactory::SaveFatigueData(const FatigueData& data) {
    LocalUserInfo::Instance()->SetFatigueTraveler(data.travelerID, data.currFatigue, data.lastChargeTime);
}

// The ranking

/// The oldest journey first, again and again until the answer comes: so the server knows it when it comes twice.
Routine ExplorationFactory::_SendTokens(Component&) {
    const std::vector<std::string> journeys = store().keys(unrankedKeys());
    // The order matters: with no journeys the exchange isn't reached, else the flag would stay set
    // with no request to clear it.
    if (journeys.empty() || std::exchange(_isSending, true)) co_return;
    WAS::Object::SaveTokenRequest request;
    request.journey = journeys.front();
    request.token_count = int(store().integer(request.journey));
    const Reply reply = co_await fetch(WAS::ServerAPI::TOKEN_GET_SAVE, request);
    // Cleared before the reply is checked, so a failure leaves the entry for a later call, and
    // before the call below, which would otherwise turn back at the flag.
    _isSending = false;
    if (!reply) co_return;
    store().remove(request.journey);
    _SendTokens(*MoneyDataController::Instance());
}

void ExplorationFactory::RequetExplorationRank() {
    _SendTokens(*MoneyDataController::Instance());
    // Within the wait the message goes out at once and listeners draw the ranking already held.
    // Sending the tokens isn't awaited, so a new ranking may come without them.
    currRefleshTime < refleshTime ? MessageSender::Instance().RefleshEventTokenRank()
                                  : void(_LoadRanking(*MoneyDataController::Instance()));
}

Routine ExplorationFactory::_LoadRanking(Component&) {
    const Reply reply = co_await fetch(WAS::ServerAPI::TOKEN_GET_TOP_50, WAS::Object::BaseRequest());
    // On failure the old ranking and the timer stay, so the next request asks the server again.
    if (reply) _TakeRanking(reply.json);
}

void ExplorationFactory::_TakeRanking(const Json& reply) {
    _rankUser.clear();
    for (const Json& told : reply["result"].items()) {
        if (told.isNone()) continue;
        auto row = fromJson<WAS::Object::Social_TokenRank>(told);
        bool isBookmarked = SocialController::Instance()->IsBookmarkUser(row.user_idx);
        _rankUser.push_back(SocialUserData::SetTokenEventRankUser(row, isBookmarked));
    }
    std::ranges::stable_sort(_rankUser, std::greater(), [](auto& user) { return user->Point(); });
    // Ranks follow the position, so equal points still get different ones: 90, 70, 70 become 1, 2,
    // 3.
    for (size_t index = 0; index < _rankUser.size(); index++)
        _rankUser[index]->SetRanking(int(index) + 1, _rankUser[index]->Point());
    // Without a readable score the rank is ignored and the player counts as unranked.
    my_Rank = BigInteger::parse(reply["my_point"].text()) ? int(reply["my_rank"].integer(-1)) : -1;
    currRefleshTime = 0;
    MessageSender::Instance().RefleshEventTokenRank();
}

SocialUser ExplorationFactory::GetEventRankItem(int idx) const {
    // The cast turns a negative index into a huge one, so it gives none too. Indexes past the end
    // are normal, as GetEventRankItemCnt reports at least 4.
    return size_t(idx) < _rankUser.size() ? _rankUser[size_t(idx)] : nullptr;
}

std::vector<ExplorationFactory::ExplorationRankGuideData> ExplorationFactory::GetExplorationRankGuideDatas() const {
    std::map<std::tuple<int, int, int>, ExplorationRankGuideData> byRank;
    for (auto* row : Events::tables().EventRankingRewardData()) {
        if (!eventData || row->event_id != eventData->id) continue;
        // Rows for the same ranks share one line, since try_emplace keeps the line that is there.
        // The key puts rank_max before rank_min, so lines come out by type, then by their last
        // rank.
        auto [line, isNew] = byRank.try_emplace({row->rank_type, row->rank_max, row->rank_min},
                                                ExplorationRankGuideData{row->rank_type, row->rank_min, row->rank_max});
        int id = row->reward_type == E_RewardType::Token ? row->event_id : row->reward_subtype;
        line->second.rewards.push_back(DefsFunc::CreateRewardInfo(row->reward_type, id, row->reward_value));
    }
    std::vector<ExplorationRankGuideData> lines;
    for (auto& [rank, line] : byRank) lines.push_back(line);
    return lines;
}
