#pragma once

#include "engine/fields/Found.h"
#include "engine/math/BigInteger.h"
#include "engine/object/Event.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/data/RewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/state/records/ItemRecords.h"

class ShopAdsItem;

/// One thing that the shop sells. `rows/` has a class for each kind.
class ShopBase : public Mortal, public std::enable_shared_from_this<ShopBase> {
public:
    virtual ~ShopBase() = default;
    virtual void Init(Found<CSVData::ShopData> row);

    /// Whether it can be bought now.
    virtual bool IsActive() const { return true; }
    /// Asks the player, the server or the store, whichever it takes. All that follows is screens and messages.
    virtual void BuyItem() = 0;
    /// Takes a price in the game's own money and hands the goods over, or does nothing.
    virtual void BuyComplete() = 0;

    /// What the store of the device asks for it; "0" while that doesn't know it.
    std::string StorePriceText() const;

    Found<CSVData::ShopData> shopData;
    std::shared_ptr<ShopAdsItem> adsItem; ///< of a row that an ad pays for
    int MultiCount = 1;                   ///< boxes of one purchase
    Ref<Object> widget;                   ///< where money takes off, while it is seen
    Event<> onBuyComplete;

protected:
    using PriceList = std::vector<DataObject::LogUseItemData>;

    virtual std::shared_ptr<ShopAdsItem> _CreateShopAdsItem() const;
    bool _IsInApp() const;
    bool _IsOnlineAndRested() const; ///< no ad's pause holds it back
    void _AskForMoney();
    void _AskTheShop();
    /// Only shows how money flies to its counter: the player has it already.
    void _Fly(DefsValue::E_MoneyType moneyType, const BigInteger& amount) const;
    static void _Log(const DefsValue::RewardInfo& reward, const PriceList& paid, const std::string& seqKey = "0");
    /// The end of every purchase.
    void _Completed();

private:
    void PostBuyComplete();
};
