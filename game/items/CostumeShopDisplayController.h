#pragma once

#include "game/framework/loop/GameController.h"
#include "game/net/records/ServerEventInfo.h"

/// Knows which costumes the server has on sale, and for how long.
class CostumeShopDisplayController : public GameController<CostumeShopDisplayController> {
public:
    FIELDS(CostumeShopDisplayController)

    /// Each entry names a costume. The last one that holds now says when the sale of all ends.
    void SetCostumeShopDisplayListInfo(const std::vector<WAS::Object::ServerEventInfo>& entries);

    bool IsCostumeSaleListOn() const { return RemainCostumeSaleTime() > 0; }
    double RemainCostumeSaleTime() const; ///< seconds; -1 without a sale
    std::vector<int> CurrentCostumeSaleList() const { return IsCostumeSaleListOn() ? _saleList : std::vector<int>(); }
    bool IsCurrentSaleCostume(int costumeId) const;
    bool IsCostumeSaleCharacter(int travelerId) const;

private:
    std::vector<int> _saleList;
    double _eventEndTime = 0;
};
