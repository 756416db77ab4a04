#pragma once

#include "game/Engine.h"
#include "game/data/RewardInfo.h"
#include "game/data/tables/Rows.h"

#include <map>

class SkillElement;

/// How the contents of packages reach the player. Part of the ShopManager.
class ShopProducts {
public:
    static DefsValue::RewardInfo rewardOf(const CSVData::ShopProductData& product);
    /// Gives all lines of a package but those that are only shown.
    void BuyShopProductList(const CSVData::Rows<CSVData::ShopProductData>& products);
    void ProvideShopProductData(const CSVData::ShopProductData& product);
    static bool DressWhale(int look); ///< false when it wears that, or something better
    /// Lets a whale, a landmark or a traveler that was bought or mailed turn up.
    static void ProductionBuyCompleteProductData(const CSVData::ShopProductData& product);
    /// What lasts of a product is not saved, but follows from the purchase at each start.
    void ApplyShopPackageData(const CSVData::ShopProductData& product);

protected:
    void _RemoveShopPackageSkill(int productLineId);
    void _RemoveShopPackageSkills();

private:
    void _ApplyShopPackageSkill(const CSVData::ShopProductData& product);

    std::map<int, std::shared_ptr<SkillElement>> _skills; ///< by line, so that none counts twice
};
