#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Found.h"
#include "engine/object/Routines.h"
#include "engine/render/Sprite.h"
#include "game/data/RewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/social/SocialUserData.h"

namespace engine {
class Json;
}
namespace DataObject {
struct LocalTravelerData;
}

/// The season in which parties of travelers go to far places, come back tired, and bring finds and tokens.
class ExplorationFactory {
public:
    using Place = CSVData::EventExplorationPlaceData;
    static constexpr int timeSkill = 43, itemSkill = 44, tokenSkill = 45;

    engine::Found<CSVData::EventData> eventData; ///< none before a season is set up
    engine::Asset<engine::Sprite> tokenImg;

    void InitEventSetting(int eventID, int currSeasonID);
    void ShowExplorationUI();
    const CSVData::Rows<Place>& GetExplorationPlaceDatas() const { return explorationPlaceDatas; }

    // Runs
    bool IsEventPlaying() const; ///< after that travelers only come home
    static bool IsOpen(const Place& place);
    static bool IsTravelerExploration(int travelerID);
    void StartExploration(const std::vector<engine::Found<DataObject::LocalTravelerData>>& travelers,
                          const Place& place);
    static int RubiesToFinish(int placeID);
    /// Settles a run that is over, and answers what it has brought, the tokens last. Empty for any other.
    std::vector<DefsValue::RewardInfo> GetReward(int placeID);

    // Fatigue
    struct FatigueData {
        int travelerID = 0;
        double fatigueTime = 0; ///< seconds in which a point goes
        int currFatigue = 0;
        double lastChargeTime = 0; ///< when that began; 0 for one who is rested
    };
    static int ConverthLvtoFatigueLv(int hLv);
    static FatigueData ConvertLocaalDataToFatigueData(int travelerID, int fatigueLv);
    static void CaculateFatigue(FatigueData& data);
    /// How tired the traveler is now, after the rest that it has had.
    static FatigueData FatigueOf(const DataObject::LocalTravelerData& traveler);
    static void MinusFatigueData(FatigueData data, bool isAd);
    static void SaveFatigueData(const FatigueData& data);

    // The ranking
    /// TokenRankReflesh tells when it is there.
    void RequetExplorationRank();
    SocialUser GetEventRankItem(int idx) const; ///< none for a place that nobody has reached
    int GetEventRankItemCnt() const { return std::max(int(_rankUser.size()), 4); }
    int MyRank() const { return my_Rank; } ///< -1 for none

    struct ExplorationRankGuideData {
        int rankType, rankStart, rankEnd;
        std::vector<DefsValue::RewardInfo> rewards;
    };
    std::vector<ExplorationRankGuideData> GetExplorationRankGuideDatas() const;

    double currRefleshTime = 0; ///< game time since the last ranking came
    double refleshTime = 0;     ///< before which no other is asked for
    void Execute(float fElapsed) {
        if (currRefleshTime < refleshTime) currRefleshTime += double(fElapsed);
    }

private:
    void _TakeRanking(const engine::Json& reply);
    /// What travelers have brought, to be ranked.
    engine::Routine _SendTokens(engine::Component& owner);
    engine::Routine _LoadRanking(engine::Component& owner);

    CSVData::Rows<Place> explorationPlaceDatas;
    CSVData::Rows<CSVData::EventExplorationRewardData> currSeasonRewards;
    SocialUsers _rankUser; ///< the best first
    int my_Rank = -1;
    bool _isSending = false;
};
