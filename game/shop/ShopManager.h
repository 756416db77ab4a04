#pragma once

#include "game/data/tables/Rows.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameNewDay.h"
#include "game/framework/loop/IGameRoutineUpdate.h"
#include "game/shop/PackageUnlocks.h"
#include "game/shop/ShopProducts.h"
#include "game/ui/params/ShopParams.h"

#include <map>

class ShopAdsItem;
class ShopBase;
class ShopBase_HeartBoosting;

ENUM(ItemShopTabType, Special, Traveler, Growth, Ruby, Item, Gacha)

/// All that is sold for money of any kind.
class ShopManager : public GameController<ShopManager>,
                    public IGameRoutineUpdate,
                    public IGameNewDay,
                    public PackageUnlocks,
                    public ShopProducts {
public:
    FIELDS(ShopManager)
    using ShopList = std::vector<std::shared_ptr<ShopBase>>;

    void Init() override;
    void Release() override;
    void Execute(float) override;
    /// Whether there is a world of the player's own, into which goods can be put.
    bool IsReady() const { return _isReady; }

    const ShopList& GetShopCategoryList(ShopCategoryType category) const;
    /// None when the shop has no such thing.
    std::shared_ptr<ShopBase> GetShopBase(ShopCategoryType category, int shopId) const;
    std::shared_ptr<ShopBase_HeartBoosting> GetHeartBoostingAdsItem() const;
    ShopList GetShopPackageList() const;
    /// Whether it can be had now, and by this player. Some packages are offered before the shop has them.
    bool CanBeBought(const CSVData::ShopData& row) const;
    /// The shop has it, too.
    bool IsOnSale(const CSVData::ShopData& package) const;
    /// The moment whose prices hold. A price that the player sees can be paid, though a sale ends meanwhile.
    double PriceTime() const { return _priceTime; }
    /// Nobody is sent away, not even who came with a subscription that has ended.
    bool IsShopTravelerAble(int) const { return true; }

    bool IsStoreInitialized() const;
    /// Whether the store is ready. If not, the player reads why nothing opens.
    bool IsStoreReadyOrTell() const;
    /// Whether the shop could open.
    bool OpenShopUI(ItemShopTabType tab, ShopCategoryType category, E_UIType fromUI);
    /// Offers it to a player who lacks rubies, dia or rainbow coins. `closeUI` closes on the way there.
    static void OpenNotEnoughCashShop(DefsValue::E_MoneyType moneyType, E_UIType closeUI, E_UIType fromUI);
    /// The offer of a package, or of the subscription.
    void OpenPackagePopupUI(PackageSubscribePathInType path, Found<CSVData::ShopData> row,
                            Callback<void()> buyAction = {});

    /// Hands over what was paid for while nobody waited for it; false when that can't be done now.
    bool ProvideRestoreInApp(const std::string& productId);
    /// Gives or takes what lasts of the subscription.
    void SetSubscribed(bool isSubscribed);
    /// Boxes have other things and new ads, and the gift of the day is there again.
    void BeginDay() override;

private:
    void onCreate() override;
    void _ApplyOwnedPackages();
    void _ListenForUnlocks();
    void _UpdateAlarm();

    std::map<ShopCategoryType, ShopList> _dicShopCatetory;
    std::vector<std::shared_ptr<ShopAdsItem>> _adsItems;
    bool _isReady = false;
    double _priceTime = 0;
    MessageListeners _messages;
};
