/*
 * Keeps the list of travelers with their letters, accessory slots, costumes and favourites, and
 * brings it in line with the tables. New travelers and those from a save go through the same three
 * helpers, addLetters, updateSlots and giveBasicCostume, which can run again on the same traveler
 * without giving things twice. CheckTravelerLocalData does this for the whole list and then tidies
 * the favourites. Changes end in SaveTravelerData, whose argument is passed on to the save list.
 */
#include "game/state/SavedTravelers.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"

using DataObject::LocalTravelerAccData;
using DataObject::LocalTravelerData;

void SavedTravelers::SaveTravelerData(bool immediatelySave) {
    LocalUserInfo::Instance()->AddSaveList(TRAVELER, immediatelySave);
}

// What the tables say that a traveler has

static void addLetters(LocalTravelerData& traveler, const CSVData::TravelerData& row) {
    // A negative maximum is raised to 0 first, since as a size_t it would turn into a huge size.
    auto levels = size_t(std::max(row.Happy_Level_Max(), 0));
    // The list only grows. If the table lowers the maximum, letters that are already there are
    // kept.
    if (traveler.letters.size() < levels) traveler.letters.resize(levels);
}

/// A slot opens when the traveler is happy enough; -1 stands for no such slot.
static void updateSlots(LocalTravelerData& traveler, const CSVData::TravelerData& row) {
    for (auto type : {AttachPivotType::Head, AttachPivotType::Neck, AttachPivotType::Back, AttachPivotType::Eye,
                      AttachPivotType::Custom1}) {
        auto slot = traveler.GetLocalTravelerAccData(type);
        // With an unlock level of 3 the slot is closed at hlv 2 and open at 3. A slot that exists
        // gets only its open flag worked out anew and keeps what is worn in it, while a missing
        // one starts with the basic accessory. At -1 the slot goes together with its accessory.
        int unlockLevel = row.GetUnlockLevel(type);
        if (unlockLevel == -1)
            traveler.accParts.remove(&LocalTravelerAccData::type, type);
        else if (slot)
            slot->open = traveler.hlv >= unlockLevel;
        else
            traveler.accParts.push_back({type, row.GetBasicEquipId(type), traveler.hlv >= unlockLevel});
    }
}

void SavedTravelers::giveBasicCostume(DataObject::LocalTravelerData& traveler, const CSVData::TravelerData& row) {
    auto inventory = InventoryController::Instance(); // not there while the game starts: the costume comes later then
    // A costumeId of 0 means that none is set, so a costume the player has chosen is not replaced.
    if (!inventory || row.costume_basic_id <= 0 || traveler.costumeId != 0) return;
    traveler.costumeId = row.costume_basic_id;
    if (!inventory->IsHaveItem(traveler.costumeId)) inventory->AddCostumeItem(traveler.costumeId, 1);
}

DataObject::LocalTravelerData& SavedTravelers::SaveLocalTravelerData(int id,
                                                                     const CSVData::TravelerData& travelerTableData) {
    // A known traveler is returned as it is, and the table row is not looked at. Bringing it up to
    // date is left to CheckTravelerLocalData.
    if (auto known = GetLocalTravelerData(id)) return *known;
    LocalTravelerData& traveler = Traveler.Travelers.push_back({.id = id});
    addLetters(traveler, travelerTableData);
    updateSlots(traveler, travelerTableData);
    giveBasicCostume(traveler, travelerTableData);
    SaveTravelerData(false);
    return traveler;
}

void SavedTravelers::CheckFirstTraveler() {
    constexpr int first = DefsValue::ConstantValue::FIRST_ACTOR_ID;
    auto row = CSVDataManager::Instance().GetTravelerData(first);
    // Any traveler in the list is enough to skip this, even if it is not the first one.
    if (row && Traveler.Travelers.empty()) SaveLocalTravelerData(first, *row);
}

void SavedTravelers::CheckTravelerLocalData() {
    for (LocalTravelerData& traveler : Traveler.Travelers) {
        auto row = CSVDataManager::Instance().GetTravelerData(traveler.id);
        if (!row) continue; // another version of the game knows more about it
        addLetters(traveler, *row);
        updateSlots(traveler, *row);
        giveBasicCostume(traveler, *row);
        // A traveler hidden earlier is shown again when its row does not allow hiding.
        if (!row->can_hide) traveler.isHide = false;
    }
    // Favourites who are no longer in the list are dropped, as they would still count towards the
    // limit in AddFavoriteTraveler.
    std::erase_if(Traveler.FavoritTravelerIdList, [this](int id) { return !IsHaveTraveler(id); });
    SaveTravelerData(false);
}

// Who is there

void SavedTravelers::SaveLocalTravelerRemove(int id) {
    // RemoveFavoriteTraveler also saves and sends the message, so the removal needs no save of its
    // own. For an unknown id nothing happens.
    if (Traveler.Travelers.remove(&LocalTravelerData::id, id)) RemoveFavoriteTraveler(id);
}
Found<LocalTravelerData> SavedTravelers::GetLocalTravelerData(int id) {
    return Traveler.Travelers.find(&LocalTravelerData::id, id);
}
bool SavedTravelers::IsHaveTraveler(int id) const { return bool(Traveler.Travelers.find(&LocalTravelerData::id, id)); }

std::vector<int> SavedTravelers::GetNormalTravelers() const {
    std::vector<int> ids;
    // Ids from CHECK_EPIC_ID upwards are left out.
    for (const LocalTravelerData& traveler : Traveler.Travelers)
        if (traveler.id < DefsValue::ConstantValue::CHECK_EPIC_ID) ids.push_back(traveler.id);
    return ids;
}
int SavedTravelers::GetHideTravelerCount() const {
    return int(std::ranges::count(Traveler.Travelers, true, &LocalTravelerData::isHide));
}

// Favourites

bool SavedTravelers::IsFavoriteTraveler(int travelerId) const {
    return contains(Traveler.FavoritTravelerIdList, travelerId);
}
bool SavedTravelers::AddFavoriteTraveler(int travelerId) {
    int most = CSVDataManager::Instance().constantData().favorite_traveler_max_count;
    // The limit is checked before the duplicate: with a full list even a traveler who is already a
    // favourite gets false. Below the limit a duplicate gives true and is not added twice.
    if (int(Traveler.FavoritTravelerIdList.size()) >= most) return false;
    addOnce(Traveler.FavoritTravelerIdList, travelerId);
    SaveTravelerData(false);
    MessageSender::Instance().TravelerFavoriteChangeUpdate();
    return true;
}
void SavedTravelers::RemoveFavoriteTraveler(int travelerId) {
    std::erase(Traveler.FavoritTravelerIdList, travelerId);
    SaveTravelerData(false);
    MessageSender::Instance().TravelerFavoriteChangeUpdate();
}

// Changes

void SavedTravelers::UseSkillTraveler(int id, double lastUseSkillTime) {
    auto traveler = GetLocalTravelerData(id);
    if (!traveler) return;
    traveler->ctime = lastUseSkillTime;
    // The one change here that asks for an immediate save; the others pass false.
    SaveTravelerData(true);
}
void SavedTravelers::SaveLocalTravelerChangeCostume(int travelerId, int costumeId) {
    auto traveler = GetLocalTravelerData(travelerId);
    if (!traveler) return;
    // The id is stored as given. With 0, the next CheckTravelerLocalData can put the basic costume
    // on again.
    traveler->costumeId = costumeId;
    SaveTravelerData(false);
}

void SavedTravelers::SaveMultipleMaterialType(int multipleMaterialType) {
    Traveler.MultipleMaterialType = multipleMaterialType;
    SaveTravelerData(false);
}
// Goes round through 0, 1, 2, 3 and back to 0, since (3 + 1) % 4 is 0.
void SavedTravelers::SaveMultipleMaterialTypeNext() { SaveMultipleMaterialType((GetMultipleMaterialType() + 1) % 4); }
int SavedTravelers::GetMultipleMaterialType() const {
    // A stored value outside 0 to 3 is read as 0 and not corrected in the record. After a stored 7
    // the next type is therefore 1.
    int type = Traveler.MultipleMaterialType;
    return type >= 0 && type < 4 ? type : 0;
}
