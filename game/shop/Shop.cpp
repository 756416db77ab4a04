/*
 * Answers questions about shop goods from the data tables, partly against what the player owns and
 * may buy now. The route check tries the ways to a traveler in a fixed order and stops at the
 * first that fits. The grade functions are plain lookups that report a miss by a number, -1 for a
 * price and 0 for a grade, so callers have to test for it.
 */
#include "game/shop/Shop.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/items/InventoryController.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"

namespace DefsFunc {

bool IsPackage(ShopCategoryType category) {
    switch (category) {
    case ShopCategoryType::EventPackage:
    case ShopCategoryType::TravelerPackage:
    case ShopCategoryType::GrowthPackage:
    case ShopCategoryType::SpecialPackage:
    case ShopCategoryType::ServerPackage: return true;
    default: return false;
    }
}

// The order is the precedence: a traveler who is the target of a personal event gets that route
// even if a package sells them too.
CostumeShortcutType CheckGetTravelerRoute(int travelerId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    const CSVData::ConstantData& constants = tables.constantData();
    if (travelerId == constants.point_reward_character_id) return CostumeShortcutType::TravelerInvite;
    if (travelerId == constants.playtime_eventreward_traveler_id) return CostumeShortcutType::Attendance;
    if (tables.GetPersonalEventDataByTargetTraveler(travelerId)) return CostumeShortcutType::PersonalPuzzleEvent;

    auto product = tables.GetShopProductByRewardTraveler(travelerId);
    if (!product) return CostumeShortcutType::None;
    // Owning the ticket is enough to send the player to the invitation, whatever the state of the
    // package that sells it.
    if (product->product_type == E_ShopProductType::TravelerTicket &&
        InventoryController::Instance()->IsHaveItem(product->product_id))
        return CostumeShortcutType::TravelerInvite;

    // The product knows only its group, and the group leads back to the shop row. Both tests have
    // to pass, since a package may be within its purchase limit and still be locked, or the other
    // way round.
    auto package = tables.GetShopDataByGroupId(product->group_id);
    bool onSale = package && LocalUserInfo::Instance()->IsCanPackageBuy(package->id, package->etc_value) &&
                  ShopManager::Instance()->PackageUnlockCheck(package->id, package->etc_value);
    return onSale ? CostumeShortcutType::TravelerPackage : CostumeShortcutType::None;
}

int GetDecoGradePrice(int grade) {
    const CSVData::ConstantData& constants = CSVDataManager::Instance().constantData();
    switch (grade) {
    case 1: return constants.deco_grade_recipe_c_price;
    case 2: return constants.deco_grade_recipe_b_price;
    case 3: return constants.deco_grade_recipe_a_price;
    case 4: return constants.deco_grade_recipe_s_price;
    case 5: return constants.deco_grade_recipe_ss_price;
    // A negative number can't be mistaken for a price, but it must not reach a sum or a payment.
    default: return -1;
    }
}

int GradeOf(DefsValue::E_RewardType type, int id) {
    CSVDataManager& tables = CSVDataManager::Instance();
    // A decoration that isn't in its table falls through to the recipes, and other types go there
    // directly, by id alone.
    if (auto deco = type == DefsValue::E_RewardType::Deco ? tables.GetDecoObjectData(id) : nullptr) return deco->grade;
    auto recipe = tables.GetDecoRecipeData(id);
    return recipe ? recipe->GetDecoGrade() : 0;
}

} // namespace DefsFunc
