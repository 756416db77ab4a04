#pragma once

#include "engine/fields/Found.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/Rows.h"
#include "game/framework/loop/GameController.h"
#include "game/ui/params/ShopParams.h"

#include <map>
#include <memory>

class ShopBase;
class ShopBase_HeartBoosting;
enum class PackageSubscribePathInType : int;
namespace CSVData {
struct ShopData;
}

ENUM(ItemShopTabType, Special, Traveler, Growth, Ruby, Item, Gacha)

/// All that is sold for money of any kind.
class ShopManager : public GameController<ShopManager> {
public:
    FIELDS(ShopManager)

    /// None when the shop has no such thing.
    std::shared_ptr<ShopBase> GetShopBase(ShopCategoryType category, int shopId);
    bool PackageUnlockCheck(int, int) const { return false; } // unbuilt
    std::shared_ptr<ShopBase_HeartBoosting> GetHeartBoostingAdsItem();
    std::vector<std::shared_ptr<ShopBase>> GetShopPackageList() const { return {}; } // unbuilt
    bool IsNewPackage(int) const { return false; }                                   // unbuilt
    double GetServerPackageRemainTime(int) const { return -1; }                      // unbuilt
    bool IsStoreInitialized() const { return false; }                                // unbuilt
    void OpenPackagePopupUI(PackageSubscribePathInType, Found<CSVData::ShopData>) {} // unbuilt
    /// False for one who came with a subscription that has ended.
    bool IsShopTravelerAble(int) const { return true; }                        // unbuilt
    void BuyShopProductList(const CSVData::Rows<CSVData::ShopProductData>&) {} // unbuilt
    /// Whether the shop could open.
    bool OpenShopUI(ItemShopTabType, ShopCategoryType, E_UIType); // unbuilt
    /// Hands over what was paid for while nobody waited for it; whether there is such a row.
    bool ProvideRestoreInApp(const std::string&) { return false; } // unbuilt
    double GetRubyEventRemainTime() const { return -1; }           // unbuilt

private:
    void onFrame() override;

    bool _isHeartBoostOffered = false;
    std::map<int, std::shared_ptr<ShopBase>> _items; ///< by shop id
};
