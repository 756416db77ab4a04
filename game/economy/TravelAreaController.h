#pragma once

#include "game/economy/TravelElement.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameRoutineUpdate.h"
#include "game/scenery/TravelWorld.h"

#include <deque>

namespace Message {
struct BaseCampTalentLevelUp;
struct TravelOpen;
} // namespace Message

/// The travel areas, which the player opens in the order of their ids, and the gold that all of them earn together.
class TravelAreaController : public GameController<TravelAreaController>,
                             public IGameRoutineUpdate,
                             public TravelWorld {
public:
    FIELDS(TravelAreaController)

    int _lastOpenId = 0; ///< of the last opened area; the next one to open follows it

    void Init() override;
    void SyncData() override;
    void Release() override;
    void Execute(float elapsed) override;

    int LastOpenId() const { return _lastOpenId; }
    bool IsOpenedTravelArea(int id) const { return id >= 1 && id <= _lastOpenId; }
    std::deque<TravelElement>& GetTravelList() { return _travelList; }
    Found<TravelElement> GetTravelElement(int id);
    /// The open one whose next level costs the least.
    Found<TravelElement> GetLeastTravelElement() const { return _leastCostTravel; }
    static Phrase GetTravelAreaName(int areaId); ///< 0 is the player's own island

    const BigInteger& GetPerSecondGoldProduct() const { return _perSecondGoldProduct; }
    /// After a change of anything that products or fees depend on.
    void UpdateTravelAreaCalcInfo();

private:
    void _InitEvent();
    void _OnTravelOpen(const Message::TravelOpen& opened);
    void _OnBaseCampTalentLevelUp(const Message::BaseCampTalentLevelUp& raised);
    void _OnTravelUpgradeLevel();
    void _UpdateTravelAreaGold();
    void _CheckLeastCostTravelArea();
    void _UpdateAlarm();

    std::deque<TravelElement> _travelList;
    BigInteger _perSecondGoldProduct;
    Found<TravelElement> _leastCostTravel;
    MessageListeners _messages;
};
