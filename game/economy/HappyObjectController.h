#pragma once

#include "engine/fields/Found.h"
#include "engine/math/BigInteger.h"
#include "game/data/tables/Rows.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"

class HappyProductObject;
namespace Message {
struct TravelObjectAppear;
struct TravelOpen;
} // namespace Message

/// Things of the later areas that give hearts as travelers do. The player opens them one after another, for gold.
class HappyObjectController : public GameController<HappyObjectController> {
public:
    FIELDS(HappyObjectController)
    static constexpr int FIRST_AREA_ID = 16;

    void Init() override;
    void SyncData() override { _CalcMakeFormula(); }
    void Release() override { _messages.StopListening(); }

    void AddHappyProductObject(HappyProductObject& object);
    /// Shows them as on the island of somebody who has opened these.
    void ShowHappyProductObjects(const std::vector<int>& openIds);
    Ref<HappyProductObject> GetHappyProductObj(int dataId) const;
    /// Lets all show anew whether they are open, or the next.
    void InitHappyProductObjects();
    /// Lets none give hearts for now: the world is about to be built anew.
    void ReleaseAll() { _openedHappyProductList.clear(); }
    void AddOpenHappyProductObject(HappyProductObject& object);
    /// How many the player has opened, also while a friend's world is loaded.
    static int GetOpenHappyProductObjectCount();

    bool CanShowReadyUI(int dataId) const; ///< it is the next
    const BigInteger& MakeFee() const { return _objectMakeFee; }
    /// Whether it could.
    bool DoOpenHappyProductObject(int dataId);

    /// An open one that is not among `busy`. By chance there is none.
    Ref<Object> GetEmptyHappyProductObject(const std::vector<Ref<Object>>& busy);

private:
    void _OnTravelOpen(const Message::TravelOpen& opened);
    void _OnAppear(const Message::TravelObjectAppear& appeared);
    void _SetNextHeartObjectData();
    void _CalcMakeFormula();

    std::vector<Ref<HappyProductObject>> _happyProductList, _openedHappyProductList;
    Found<CSVData::HeartObjectData> _nextHeartObejctData;
    BigInteger _objectMakeFee;
    MessageListeners _messages;
};
