#pragma once

#include "engine/fields/Found.h"
#include "game/rewards/Price.h"
#include "game/state/records/ItemRecords.h"

namespace CSVData {
struct AccessoryData;
struct CraftData;
struct CraftSlotData;
} // namespace CSVData

/// One of the slots in which accessories are made. It keeps nothing itself: all stands in the player's record of it.
/// A step that is not its turn, or that the player can't pay for, does nothing.
class CraftBench {
public:
    static constexpr int TUTORIAL = -1; ///< the slot that the game guides through

    explicit CraftBench(int slotIdx)
        : _slotIdx(slotIdx) {}
    /// The player's slots in their order, without the tutorial's.
    static std::vector<CraftBench> All();

    int SlotIdx() const { return _slotIdx; }
    /// Complete as soon as its time is over, whether anybody looked or not.
    CraftSlotState State() const;
    const CSVData::CraftSlotData& Row() const;
    const CSVData::CraftData& Recipe() const;
    Found<CSVData::AccessoryData> Target() const; ///< none: it is drawn when it is collected

    Price UnlockFee() const;
    void Unlock() const;

    std::vector<Price> Materials() const;
    bool CanStart() const;
    void Start() const;

    double SecondsLeft() const;
    Price FinishPrice() const;
    void FinishWithRubies() const;
    bool IsAdOffered() const;
    void Finish() const;

    /// The accessory is the player's when this returns, and the slot has its next recipe.
    Found<CSVData::AccessoryData> Collect() const;

private:
    DataObject::LocalCraftInfoItem& Record() const;

    int _slotIdx;
};
