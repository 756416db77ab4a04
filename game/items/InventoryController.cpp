/*
 * Turns an item id into an element and changes how many of it the player has. The range of the id
 * picks the kind, a Get method finds the element or makes it, and the element changes and saves
 * its own count. After that the listeners are told, and for some kinds the quests too. Recipes and
 * costumes are kept once: AddRecipeItem turns further copies into gold and AddCostumeItem turns
 * them into a material. Init has to run before the lists and counts that walk over a shelf mean
 * anything.
 */
#include "game/items/InventoryController.h"

#include "engine/math/Random.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/CostumeGradeData.h"
#include "game/data/tables/MaterialData.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/items/Costumes.h"
#include "game/items/screens/TreasureGetUI.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/effects/UICameraEffect.h"

COMPONENT(InventoryController)

namespace {

using DefsQuest::E_QuestTermType;

MessageSender& listeners() { return MessageSender::Instance(); }

// Does nothing while there is no quest controller. The amount isn't passed on, so callers change
// the item first and call this afterwards.
void countForQuests(E_QuestTermType term) {
    if (auto quests = QuestController::Instance()) quests->UpdateQuest(term, 0);
}

void setAlarm(E_AlarmType type, int count, E_AlarmActiveInfo look) {
    if (auto game = GamePlayManager::Instance()) game->GameAlarmController().UpdateAlarm(type, count, look);
}

/// `isTold` when the recipe that pops up tells the amount, which would else stand there twice.
void payDuplicates(const RecipeElement& recipe, int count, Vec3 from, bool isGoldEffect, bool isTold) {
    constexpr int icons = 4;
    BigInteger gold = recipe.DuplicateGold(count);
    MoneyDataController::Instance()->AddGold(gold, !isGoldEffect);
    // The gold is the player's already; the icons just show it.
    if (isGoldEffect)
        listeners().MoneyAcquireIconEffect(DefsValue::E_MoneyType::Gold, gold, from, icons, false, false, isTold);
}

} // namespace

void InventoryController::Init() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Emptied first, because a shelf reads the save only when it makes an element. Pointers that
    // the Get methods gave out earlier are dead after this.
    _dicShopItemElement.clear();
    _dicMaterialElement.clear();
    _dicRecipeElement.clear();
    _dicCostumeElement.clear();
    _accessoryHandler.Init();
    // Asked for just to put an element on the shelf for each row, so that a walk over the shelf
    // also meets materials and costumes of which the player has none.
    for (const CSVData::MaterialData* row : CSVDataManager::Instance().MaterialData()) GetMaterialItem(row->id);
    for (const CSVData::CostumeData* row : CSVDataManager::Instance().CostumeData()) GetCostumeItem(row->id);
    // Brings in the saved items of the other kinds. GetRecipeAllCount and IsNewRecipeExist see no
    // more than what lies on the shelf, so a saved recipe has to be put there.
    for (const DataObject::LocalInventroyItem& saved : player.Inventory.list) GetItem(saved.id);
    RestartTreasureTerm();
    setAlarm(E_AlarmType::Inventory, player.IsInventoryNewMarkItem(), E_AlarmActiveInfo::Blue);
    Costumes::ShowNew();
}

// Finding

InventoryType InventoryController::GetInventoryType(int id) {
    if (id > DefsValue::ConstantValue::CHECK_EVENT_MATERIAL_ID) return InventoryType::Material;
    // The kinds follow each other in blocks of 10000 that end on the round number: 10001 to 20000
    // give 1, 20001 gives 2 and 60000 gives 5. The order of InventoryType must therefore stay that
    // of the blocks.
    return id > 10000 && id <= 60000 ? InventoryType((id - 1) / 10000) : InventoryType::None;
}

// Not const, since asking for an item may make its element. An id outside the ranges gives none,
// as does one without a row.
Found<ItemElement> InventoryController::GetItem(int id) {
    switch (GetInventoryType(id)) {
    case InventoryType::Material: return GetMaterialItem(id).get();
    case InventoryType::Accessory: return GetAccessoryItem(id).get();
    case InventoryType::ShopItem: return GetShopItem(id).get();
    case InventoryType::Recipe: return GetRecipeItem(id).get();
    case InventoryType::Costume: return GetCostumeItem(id).get();
    default: return nullptr;
    }
}

Found<MaterialElement> InventoryController::GetMaterialItem(int id) {
    CSVDataManager& tables = CSVDataManager::Instance();
    // Event materials have their own table but share the shelf with the others.
    return id > DefsValue::ConstantValue::CHECK_EVENT_MATERIAL_ID
               ? _dicMaterialElement.get(id, tables.GetEventMaterialData(id))
               : _dicMaterialElement.get(id, tables.GetMaterialData(id));
}
Found<ShopItemElement> InventoryController::GetShopItem(int id) {
    return _dicShopItemElement.get(id, CSVDataManager::Instance().GetEtcData(id));
}
Found<RecipeElement> InventoryController::GetRecipeItem(int id) {
    return _dicRecipeElement.get(id, CSVDataManager::Instance().GetDecoRecipeData(id));
}
Found<CostumeElement> InventoryController::GetCostumeItem(int id) {
    return _dicCostumeElement.get(id, CSVDataManager::Instance().GetCostumeData(id));
}

// An id that is no item counts as 0, just like an item that the player has none of.
int InventoryController::GetItemCount(int id) {
    auto item = GetItem(id);
    return item ? item->Count() : 0;
}

std::vector<AccessoryElement*> InventoryController::GetAccessoryItemsForCostumeCraft(int maxGrade) {
    std::vector<AccessoryElement*> list;
    // Whether the player owns the accessory isn't asked; HeadStart::items relies on that to hand
    // out new ones. The pointers lead into the handler's own elements, so they shouldn't be kept
    // for long.
    for (auto& [id, accessory] : _accessoryHandler.GetAccessoryElements())
        if (accessory.TableData()->grade <= maxGrade && accessory.TableData()->crafting_rate >= 1)
            list.push_back(&accessory);
    return list;
}

std::vector<int> InventoryController::CostumeTravelerIdList() const {
    std::vector<int> travelers;
    for (const CSVData::CostumeData* row : CSVDataManager::Instance().CostumeData())
        addOnce(travelers, row->traveler_id);
    return travelers;
}

int InventoryController::GetRecipeAllCount() const {
    int count = 0;
    for (const auto& [id, recipe] : _dicRecipeElement) count += recipe.Count();
    return count;
}
int InventoryController::GetCostumeItemCount() const {
    // Counts kinds and not copies. Init puts every costume on the shelf, so those with a count of
    // 0 have to be left out.
    return int(std::ranges::count_if(_dicCostumeElement, [](const auto& entry) { return entry.second.Count() > 0; }));
}

bool InventoryController::IsNewRecipeExist() const {
    return std::ranges::any_of(_dicRecipeElement, [](const auto& entry) { return entry.second.isNewRecipe; });
}
bool InventoryController::IsNewRecipeExist(DecoObjectType type) const {
    return std::ranges::any_of(_dicRecipeElement, [type](const auto& entry) {
        return entry.second.isNewRecipe && entry.second.GetDecoObjectType() == type;
    });
}

// Adding

std::optional<DefsValue::RewardInfo> InventoryController::AddItem(int id, int count, bool bNew) {
    switch (GetInventoryType(id)) {
    case InventoryType::Material: AddMaterialItem(id, count, bNew); break;
    case InventoryType::Accessory: AddAccessoryItem(id, count, bNew); break;
    case InventoryType::ShopItem: AddShopItem(id, count, bNew); break;
    case InventoryType::Recipe:
        // AddRecipeItem answers false for an unknown id, for a count below 1 and for a recipe that
        // was there already. The other two conditions rule out the first two cases, so what goes
        // on to the return is a recipe that the player had.
        if (AddRecipeItem(id, count, {}, false, false) || count < 1 || !GetRecipeItem(id)) break;
        // Tells of gold that AddRecipeItem has already paid, so the caller must not add it again.
        // A new recipe with a count of 3 is kept once and two copies are paid, but the answer is
        // empty.
        return DefsValue::RewardInfo{.RewardType = DefsValue::E_RewardType::Gold,
                                     .biRewardCount = GetRecipeItem(id)->DuplicateGold(count)};
    case InventoryType::Costume: return AddCostumeItem(id, count);
    default: break;
    }
    return std::nullopt;
}

void InventoryController::AddBigIntItem(int id, const BigInteger& bCount) {
    if (CheckBigIntegerMaterial(id)) return AddBigIntMaterialItem(id, bCount);
    AddItem(id, bCount.toInt(), false);
}

void InventoryController::AddMaterialItem(int id, int count, bool bNew) {
    // These ids have their amount in the big count, so they take the other way, on which `bNew` is
    // dropped.
    if (CheckBigIntegerMaterial(id)) return AddBigIntMaterialItem(id, count);
    auto material = GetMaterialItem(id);
    if (!material) return;
    material->AddItem(count, bNew);
    // Carries the change and not the new amount. It comes after the element has changed, so a
    // listener that asks for the count gets the new one.
    listeners().MaterialChange(id, count);
    listeners().InventoryUpdate(id);
}

void InventoryController::AddBigIntMaterialItem(int id, const BigInteger& bCount) {
    auto material = GetMaterialItem(id);
    if (!material) return;
    material->AddBigIntItem(bCount);
    listeners().MaterialBigIntChange(id, bCount);
    listeners().InventoryUpdate(id);
}

void InventoryController::AddAccessoryItem(int id, int count, bool bNew) {
    auto accessory = GetAccessoryItem(id);
    if (!accessory) return;
    accessory->AddItem(count, bNew);
    listeners().AddAccessoryItem(id);
    countForQuests(E_QuestTermType::GetAccessoryCount);
    listeners().InventoryUpdate(id);
}

void InventoryController::AddShopItem(int id, int count, bool bNew) {
    auto item = GetShopItem(id);
    if (!item) return;
    item->AddItem(count, bNew);
    listeners().ShopItemChange(id, count);
    listeners().InventoryUpdate(id);
}

bool InventoryController::AddRecipeItem(int id, int count, bool isGoldEffect, bool isFlyItem) {
    // Up to 200 to each side of the middle of the screen, or of the zero point while there is no
    // UIManager.
    Vec3 aside{float(dice().range(-200, 200)), float(dice().range(-200, 200)), 0};
    Vec3 middle = UIManager::CheckInstance() ? UIManager::Instance().OriginHalfScreen() : Vec3{};
    return AddRecipeItem(id, count, middle + aside, isGoldEffect, isFlyItem);
}

bool InventoryController::AddRecipeItem(int id, int count, Vec3 effectPos, bool isGoldEffect, bool isFlyItem) {
    auto recipe = GetRecipeItem(id);
    // False here doesn't mean that gold was paid; nothing has happened at all.
    if (!recipe || count < 1) return false;
    // Has to be read before AddItem raises the count.
    bool isNew = recipe->Count() == 0;
    if (isNew) {
        recipe->AddItem(1, true);
        listeners().RecipeChange(id, 1);
        countForQuests(E_QuestTermType::GetNewDecoRecipe);
    }
    // `isNew` counts as 1 or 0: three copies of a new recipe leave 2 to pay, three of a known one
    // leave 3, and a single new one leaves none.
    if (int duplicates = count - isNew)
        payDuplicates(*recipe, duplicates, effectPos, isGoldEffect, isFlyItem && count == 1);
    if (auto finds = TreasureGetUI::Instance(); finds && isFlyItem)
        finds->FlyTreasureRecipeItem(*recipe, effectPos, isNew);
    listeners().InventoryUpdate(id);
    if (isNew) listeners().UpdateDecoRecipeNewMarkCategory(int(recipe->GetDecoObjectType()));
    return isNew;
}

std::optional<DefsValue::RewardInfo> InventoryController::AddCostumeItem(int id, int count) {
    auto costume = GetCostumeItem(id);
    if (!costume || count < 1) return std::nullopt;
    // Read before AddItem, as the rest of the method depends on what the player had at the start.
    bool isNew = costume->Count() == 0;
    if (isNew) {
        costume->AddItem(1, true);
        Costumes::NoteNew(true);
        listeners().AddCostumeItem(id);
        countForQuests(E_QuestTermType::GetCostumeCount);
    }
    std::optional<DefsValue::RewardInfo> cloth;
    // Runs for a new costume too when several come at once: of 3 copies one is kept and 2 are
    // turned into material.
    if (int duplicates = count - isNew)
        cloth = _AddMaterialItemByCostumeOverlap(costume->TableData()->grade, duplicates);
    listeners().InventoryUpdate(id);
    // Counted for duplicates as well, whereas GetCostumeCount goes up just for a new costume.
    countForQuests(E_QuestTermType::CollectCostumesCount);
    // With a new costume the material is granted all the same, but the answer stays empty, since
    // the costume itself did arrive.
    return isNew ? std::nullopt : cloth;
}

DefsValue::RewardInfo InventoryController::_AddMaterialItemByCostumeOverlap(CostumeGradeType gradeType, int count) {
    // Each grade that a costume can have needs a row in this table, as the result is used
    // unchecked.
    const CSVData::CostumeGradeData& grade = *CSVDataManager::Instance().GetCostumeGradeData(gradeType);
    // A loose element that lies on no shelf. Its count is added up directly, so nothing is saved
    // before AddMaterialItem grants the sum.
    MaterialElement refund(grade.refund_material_id, 0);
    for (int copy = 0; copy < count; copy++)
        refund._count += dice().range(grade.refund_amount_min, grade.refund_amount_max + 1);
    AddMaterialItem(refund, false);
    // The material is granted by now, so without this screen just the show is left out.
    if (auto finds = TreasureGetUI::Instance()) {
        Vec3 middle = UIManager::Instance().OriginHalfScreen();
        finds->FlyTreasureItem(refund, middle);
        listeners().UICameraEffect(CameraEffectColorType::Yellow, middle, false, 0);
    }
    return {.RewardType = DefsValue::E_RewardType::Item, .RewardCount = refund.Count(), .RewardId = refund.Id()};
}

// Removing

void InventoryController::RemoveItem(int id, int count) {
    switch (GetInventoryType(id)) {
    case InventoryType::Material: RemoveMaterialItem(id, count); break;
    case InventoryType::Accessory: RemoveAccessoryItem(id, count); break;
    case InventoryType::ShopItem: RemoveShopItem(id, count); break;
    case InventoryType::Recipe: RemoveRecipeItem(id, count); break;
    case InventoryType::Costume: RemoveCostumeItem(id, count); break;
    default: break;
    }
}

void InventoryController::RemoveBigIntItem(int id, const BigInteger& bCount) {
    // Ids other than the big materials have an int count, so the amount is narrowed for them.
    CheckBigIntegerMaterial(id) ? RemoveBigIntMaterialItem(id, bCount) : RemoveItem(id, bCount.toInt());
}

void InventoryController::RemoveMaterialItem(int id, int count) {
    if (CheckBigIntegerMaterial(id)) return RemoveBigIntMaterialItem(id, count);
    auto material = GetMaterialItem(id);
    // Asked for 7 of 5, the element refuses and keeps its 5. Returning here keeps the listeners
    // from hearing of a loss that didn't happen.
    if (!material || !material->RemoveItem(count)) return;
    // Negative, so that listeners can add up gains and losses from the same message.
    listeners().MaterialChange(id, -count);
    listeners().InventoryUpdate(id);
}

void InventoryController::RemoveBigIntMaterialItem(int id, const BigInteger& bCount) {
    auto material = GetMaterialItem(id);
    if (!material || !material->RemoveItem(bCount)) return;
    listeners().MaterialBigIntChange(id, -bCount);
    listeners().InventoryUpdate(id);
}

void InventoryController::RemoveAccessoryItem(int id, int count) {
    auto accessory = GetAccessoryItem(id);
    if (accessory && accessory->RemoveItem(count)) listeners().InventoryUpdate(id);
}

void InventoryController::RemoveShopItem(int id, int count) {
    auto item = GetShopItem(id);
    if (!item || !item->RemoveItem(count)) return;
    listeners().ShopItemChange(id, -count);
    listeners().InventoryUpdate(id);
}

void InventoryController::RemoveRecipeItem(int id, int count) {
    auto recipe = GetRecipeItem(id);
    if (!recipe || !recipe->RemoveItem(count)) return;
    listeners().RecipeChange(id, -count);
    listeners().InventoryUpdate(id);
    // Sent on removal as well as for a new recipe, since either can change the marks of its
    // category.
    listeners().UpdateDecoRecipeNewMarkCategory(int(recipe->GetDecoObjectType()));
}

void InventoryController::RemoveCostumeItem(int id, int count) {
    auto costume = GetCostumeItem(id);
    if (!costume || !costume->RemoveItem(count)) return;
    listeners().InventoryUpdate(id);
    // The quest term that follows each arrival is counted again on a loss; GetCostumeCount isn't.
    countForQuests(E_QuestTermType::CollectCostumesCount);
}
