#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameNewDay.h"
#include "game/framework/loop/IGameRoutineUpdate.h"

class HealingPointElement;
namespace DataObject {
struct LocalHealingPointData;
}

/// The healing plants of the island that is shown, and the season in which their points add up to rewards.
class HealingPointController : public GameController<HealingPointController>,
                               public IGameRoutineUpdate,
                               public IGameNewDay {
public:
    FIELDS(HealingPointController)

    using Plant = std::shared_ptr<HealingPointElement>;

    void Init() override;
    void Release() override;
    void Execute(float) override;

    // The plants
    void LoadHomeHealingPoint();
    void LoadFriendHealingPoint(const DataObject::LocalHealingPointData& healingPointData);
    const std::vector<Plant>& Plants() const { return healingPointElementDic; }
    int FirstPlantId() const; ///< 0 while there is none
    Plant GetHealingPointElementData(int objectId) const;
    void OpenHealingPointRecoveryUI(int objectId);
    /// Harvests a ripe plant. It stays ripe unless the server has counted the points.
    Routine GetHealingPointReward(Plant plant, Callback<void()> completeAction);
    /// Waters a friend's plant that still grows.
    Routine Help(int userIdx, Plant plant);

    // The season
    /// Pays the next step, if the points have reached it.
    void CumulativeReward(Callback<void()> startAction, Callback<void()> completeAction);
    static Phrase GetSeasonRemainTime();
    /// On Monday the season begins anew. What the last one had reached and nobody has claimed is gone.
    void BeginDay() override;

private:
    void _OnTutorialClear();
    void _CelebrateHarvest(int objectId);

    std::vector<Plant> healingPointElementDic;
    int _friendsRound = 0;
    bool _isHarvesting = false, _hasBegun = false;
    MessageListeners _messages;
};
