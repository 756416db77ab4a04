/*
 * Hands the contents of bought packages to the player, line by line. Giving runs from
 * BuyShopProductList to ProvideShopProductData, which switches on the product type and passes the
 * line to the controller that keeps such things. What follows from a purchase at each start goes
 * through ApplyShopPackageData, which can run again for the same line without adding its skill
 * twice, because _skills is keyed by line. Letting a whale, landmark or traveler turn up in the
 * world is a step of its own, ProductionBuyCompleteProductData.
 */
#include "game/shop/ShopProducts.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/SkillLevelData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/EnvironmentObjectController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/economy/SkillElement.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/shop/rows/ShopPackage.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/GuestLetters.h"
#include "game/ui/UIManager.h"

using CSVData::ShopProductData;

// Does nothing for an unknown row or a traveler the player has, so that a second purchase doesn't
// write over what is saved of that traveler.
static void keepTraveler(Found<CSVData::TravelerData> row) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (row && !player.IsHaveTraveler(row->id)) player.SaveLocalTravelerData(row->id, *row);
}

// Looks are ranked by their number: with 3 worn, 2 and 3 return false and save nothing, while 4 is
// put on and saved. Applying an old purchase again therefore never takes a better look away.
bool ShopProducts::DressWhale(int look) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (player.Shop.whale >= look) return false;
    player.Shop.whale = look;
    player.SaveShopData();
    return true;
}

/// What appears in the world is not to be missed behind them.
static void leaveShops() {
    UIManager& screens = UIManager::Instance();
    for (E_UIType type : {E_UIType::MailBoxUI, E_UIType::ShopUI})
        if (screens.IsOpen(type)) screens.Close(type, true);
}

DefsValue::RewardInfo ShopProducts::rewardOf(const ShopProductData& product) {
    return DefsFunc::CreateRewardInfo(DefsFunc::ChangeRewardType(product.product_type), product.product_id,
                                      product.amount);
}

void ShopProducts::BuyShopProductList(const CSVData::Rows<ShopProductData>& products) {
    for (const ShopProductData* product : products)
        if (!product->only_show) ProvideShopProductData(*product);
}

void ShopProducts::ProvideShopProductData(const ShopProductData& product) {
    MoneyDataController& money = *MoneyDataController::Instance();
    const int id = product.product_id, amount = product.amount;
    switch (product.product_type) {
    case E_ShopProductType::Talent: return BaseCampController::Instance()->TalentLevelUp(id, amount);
    case E_ShopProductType::Skill:
    // Both go the way that a later start takes too, so a purchase and a restart lead to the same
    // state.
    case E_ShopProductType::WhaleSkin: return ApplyShopPackageData(product);
    case E_ShopProductType::Ruby:
        LogManager::OnAnalyticsLogEvent("Ruby_Get", "ShopPackage", amount);
        return money.AddInappRuby(amount, true);
    case E_ShopProductType::Ticket: return money.AddTicket(amount, true);
    case E_ShopProductType::Token: return money.AddToken(amount, true);
    case E_ShopProductType::Dia: return money.AddInappDia(amount, true);
    case E_ShopProductType::Traveler: return keepTraveler(CSVDataManager::Instance().GetTravelerData(id));
    case E_ShopProductType::LandMark: return LocalUserInfo::Instance()->OpenLandMark(id, amount);
    case E_ShopProductType::RainbowCoin:
    case E_ShopProductType::TravelerTicket:
    case E_ShopProductType::BGM:
    // These lines are turned into a reward first, so that the common grant can hand them out like
    // rewards from elsewhere.
    case E_ShopProductType::Item: grant(rewardOf(product), {}); return;
    case E_ShopProductType::Deco: DecoObjectController::Instance()->AddDecoObject(id, 1, true); return;
    default:
        // It was paid for, whether the events are known by now or not. What comes after its event is bought back.
        if (DefsFunc::ChangeRewardType(product.product_type) == DefsValue::E_RewardType::EventMaterial)
            InventoryController::Instance()->AddItem(CSVDataManager::Instance().GetEventMainMaterialId(id), amount,
                                                     false);
    }
}

void ShopProducts::ApplyShopPackageData(const ShopProductData& product) {
    const int id = product.product_id;
    switch (product.product_type) {
    case E_ShopProductType::Skill: return _ApplyShopPackageSkill(product);
    case E_ShopProductType::WhaleSkin: DressWhale(id); return;
    case E_ShopProductType::TravelerTicket:
        // While the ticket lies in the inventory its guest isn't added; once it is gone, the guest
        // that belongs to it is kept if missing.
        if (!InventoryController::Instance()->IsHaveItem(id)) keepTraveler(GuestLetters::guestOf(id));
        return;
    case E_ShopProductType::BGM:
        LocalUserInfo::Instance()->BGMDataCheck();
        return LocalUserInfo::Instance()->OpenBGM(id);
    default: return;
    }
}

// Closes the shops only for a whale in normal play or a landmark not yet acquired. Travelers with
// an id up to CHECK_VIP_ID get no welcome.
void ShopProducts::ProductionBuyCompleteProductData(const ShopProductData& product) {
    const int id = product.product_id;
    if (product.product_type == E_ShopProductType::WhaleSkin) {
        if (GamePlayManager::Instance()->PlayMode() != GamePlayMode::Normal) return; // it swims over the camp
        leaveShops();
        EnvironmentObjectController::Instance()->AppearBigWhale(0);
    } else if (product.product_type == E_ShopProductType::LandMark &&
               !LandmarkController::Instance()->IsAcquireLandmark(id)) {
        leaveShops();
        LandmarkController::Instance()->AddLandmark(id, product.amount);
    } else if (product.product_type == E_ShopProductType::Traveler && id > DefsValue::ConstantValue::CHECK_VIP_ID) {
        DefsFunc::WelcomeTraveler(id);
    }
}

void ShopProducts::_ApplyShopPackageSkill(const ShopProductData& product) {
    if (_skills.contains(product.id)) return;
    auto skill = SkillController::MakeSkillElement(product.product_id);
    if (!skill) return;
    skill->SetOwner(DefsValue::E_SkillOwner::ShopPackage, product.group_id);
    // The amount is no count here, but picks the row of the skill level. Without such a row the
    // skill keeps the values it was made with.
    if (auto level = CSVDataManager::Instance().GetSkillLevelData(product.amount, 1)) {
        skill->effectValue = level->effect_value;
        skill->changeCoolTime = level->change_cooltime;
    }
    // Map and controller get the same element, so that the removal below can name exactly the one
    // that was added.
    SkillController::Instance()->AddSkillEffect(_skills[product.id] = skill);
}

void ShopProducts::_RemoveShopPackageSkill(int productLineId) {
    // Extracting takes the entry out of the map and yields an empty handle for an unknown line, so
    // removing a skill that was never applied does nothing.
    if (auto skill = _skills.extract(productLineId)) SkillController::Instance()->RemoveSkillElement(skill.mapped());
}

// Starts from the first entry each time, because every removal erases from the map and would break
// an iterator that stood on it.
void ShopProducts::_RemoveShopPackageSkills() {
    while (!_skills.empty()) _RemoveShopPackageSkill(_skills.begin()->first);
}
