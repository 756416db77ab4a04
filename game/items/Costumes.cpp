/*
 * Orders, prices and sells costumes, and carries a change of costume over to the accessories.
 * Prices come from constant tables, and PriceNow picks the sale one while
 * CostumeShopDisplayController lists the costume. A bought costume is an inventory item from which
 * CopiesOf derives the accessories, so Buy grants the costume alone. Wear then moves accessories
 * slot by slot through AccessoryElement, which keeps records and counts in step.
 */
#include "game/items/Costumes.h"

#include "engine/store/Store.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/CostumeGradeData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/items/CostumeShopDisplayController.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"

using CSVData::CostumeData;

namespace Costumes {

CSVData::Rows<CostumeData> OfTraveler(int travelerId) {
    auto costumes = CSVDataManager::Instance().GetCostumeDataByTravelerId(travelerId);
    std::ranges::sort(costumes, {}, [worn = WornBy(travelerId)](const CostumeData* costume) {
        // False sorts before true, so owned costumes lead, the worn one first among them, and then
        // the id decides. With 12 worn, 11 owned and 10 not owned, the order is 12, 11, 10.
        return std::tuple(!InventoryController::Instance()->IsHaveItem(costume->id), costume->id != worn, costume->id);
    });
    return costumes;
}

int WornBy(int travelerId) {
    auto record = LocalUserInfo::Instance()->GetLocalTravelerData(travelerId);
    CSVDataManager& tables = CSVDataManager::Instance(); // which may be older than what another device has put on
    return record && tables.GetCostumeData(record->costumeId) ? record->costumeId
                                                              : tables.GetTravelerData(travelerId)->costume_basic_id;
}

Price BasePrice(const CostumeData& costume) {
    const CSVData::ConstantData& prices = CSVDataManager::Instance().constantData();
    bool isCommon = costume.grade == CostumeGradeType::Common;
    return {DefsValue::E_MoneyType::Ruby,
            isCommon ? prices.costume_grade_common_price : prices.costume_grade_uncommon_price};
}

Price SalePrice(const CostumeData& costume) {
    const CSVData::ConstantData& prices = CSVDataManager::Instance().constantData();
    float rate =
        costume.grade == CostumeGradeType::Common ? prices.costume_grade_a_sale_rate : prices.costume_grade_s_sale_rate;
    // The rate is the share still to pay, and the fraction is cut off: 0.75 of 999 is 749.25, so
    // 749 rubies.
    return {DefsValue::E_MoneyType::Ruby, int(rate * BasePrice(costume).amount.toFloat())};
}

Price PriceNow(const CostumeData& costume) {
    return CostumeShopDisplayController::Instance()->IsCurrentSaleCostume(costume.id) ? SalePrice(costume)
                                                                                      : BasePrice(costume);
}

Price ClothPrice(const CostumeData& costume) {
    auto grade = CSVDataManager::Instance().GetCostumeGradeData(costume.grade);
    return Price::ofItem(grade->craft_fee_material_id, grade->craft_fee_material_amount);
}

bool AreSoldYet() {
    return LocalUserInfo::Instance()->IsOpenedArea(DefsValue::ConstantValue::COSTUME_SHOP_OPEN_AREA_ID);
}

void Buy(const CostumeData& costume, const Price& price) {
    bool isFree = price.amount <= 0 && !price.takesItems();
    // The order counts: pay comes last, so nothing is taken for a costume that is already there.
    if (isFree || InventoryController::Instance()->IsHaveItem(costume.id) || !pay(price)) return;
    if (price.takesMoney()) LogManager::SimpleEvent(DefsValue::LogToken::RUBY_USE_COSTUME_DIRECT);
    grant(DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Item, costume.id, 1),
          {E_GetItemRoute::CostumeUI, price.logged()});
}

static Found<CSVData::ShopData> packageOnSale(Found<CSVData::ShopProductData> product) {
    auto package = product ? CSVDataManager::Instance().GetShopDataByGroupId(product->group_id) : nullptr;
    return package && LocalUserInfo::Instance()->IsCanPackageBuy(package->id, 0) &&
                   ShopManager::Instance()->PackageUnlockCheck(package->id, package->etc_value)
               ? package
               : nullptr;
}
Found<CSVData::ShopData> PackageWith(const CostumeData& costume) {
    return packageOnSale(CSVDataManager::Instance().GetShopProductByRewardItem(costume.id));
}

/// What it brings there: 0 for nothing, -1 where it leaves all as it is.
static int AccessoryOf(const CostumeData& costume, AttachPivotType slot) {
    switch (slot) {
    case AttachPivotType::Head: return costume.head_equip_id;
    case AttachPivotType::Neck: return costume.neck_equip_id;
    case AttachPivotType::Back: return costume.back_equip_id;
    case AttachPivotType::Eye: return costume.eye_equip_id;
    case AttachPivotType::Custom1: return costume.custom_equip_id;
    default: return -1;
    }
}

int CopiesOf(const AccessoryElement& accessory) {
    // Two owned costumes that bring the same hat give 2. The costume rows are gone through at each
    // call, and AccessoryElement::Count makes one each time it is asked.
    return int(std::ranges::count_if(CSVDataManager::Instance().CostumeData(), [&](const CostumeData* costume) {
        return AccessoryOf(*costume, accessory.PartsType()) == accessory.Id() &&
               InventoryController::Instance()->IsHaveItem(costume->id);
    }));
}

void Wear(const CostumeData& costume, DataObject::LocalTravelerData before) {
    InventoryController& inventory = *InventoryController::Instance();
    // Equip takes a copy without looking at the count, so a costume that the player lacks has to
    // stop here.
    if (!inventory.IsHaveItem(costume.id)) return;
    constexpr int stays = -1;
    for (AttachPivotType slot : AccessoryDressRoom::SLOTS) {
        const int brought = costume.id == before.costumeId ? stays : AccessoryOf(costume, slot);
        const int accessoryId = brought == stays ? before.GetAccId(slot) : brought;
        // Read anew from the live record, which the loop changes; `before` is a copy and keeps the
        // old state. If a try-on left 8 on the head, 5 was there before and the costume leaves
        // that slot alone, 8 comes off and 5 goes back on.
        auto worn = LocalUserInfo::Instance()->GetLocalTravelerData(before.id)->GetAccId(slot);
        if (worn == accessoryId) continue;
        if (auto accessory = inventory.GetAccessoryItem(worn)) accessory->UnEquip(before.id);
        // The hat of a single owned costume, once sold, has a saved count of -1. Wearing it makes
        // -2 and taking it off -1 again, and Count gives 0 throughout, so no copy is gained.
        if (auto accessory = inventory.GetAccessoryItem(accessoryId)) accessory->Equip(before.id);
    }
    LocalUserInfo::Instance()->SaveLocalTravelerChangeCostume(before.id, costume.id);
}

static constexpr const char* newCostume = "NewCostume"; // in the store

void NoteNew(bool isNew) {
    // Stored first, since ShowNew reads the flag back from the store.
    store().set(newCostume, isNew);
    ShowNew();
}

void ShowNew() {
    // Without a running game there is no dot to set; the stored flag waits for the next call.
    if (auto game = GamePlayManager::Instance())
        game->GameAlarmController().UpdateAlarm(E_AlarmType::CostumeUI, store().flag(newCostume),
                                                E_AlarmActiveInfo::Red);
}

} // namespace Costumes
