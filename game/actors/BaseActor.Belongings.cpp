/*
 * Puts on accessories by item id, and gives the actor a skill element whose effect follows its
 * level.
 */
#include "game/actors/BaseActor.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/SkillLevelData.h"
#include "game/data/tables/VipTravelerLevelData.h"
#include "game/economy/SkillController.h"
#include "game/economy/SkillElement.h"
#include "game/items/InventoryController.h"

void BaseActor::AttachAccessoryParts(const std::vector<int>& listAccessory) {
    auto inventory = InventoryController::Instance();
    for (int id : listAccessory)
        if (auto item = inventory->GetAccessoryItem(id)) inventory->AccessoryHandler().ActorAttachParts(*this, *item);
}

void BaseActor::InitSkillData(bool forceToInit, double skillStartTime) {
    const int skillId = _privateData.tableData->skill_effect_type_id;
    // An existing element is kept, so a second call neither registers another nor sets the level
    // back to 1.
    if (skillId < 1 || _skillElement) return;
    _skillElement = SkillController::MakeSkillElement(skillId);
    _skillElement->SetOwner(DefsValue::E_SkillOwner::Actor, actorId);
    SkillController::Instance()->AddSkillEffect(_skillElement);
    SetLevel(1);
    if (forceToInit) _skillElement->Init(skillStartTime);
}

void BaseActor::SetLevel(int level) {
    auto& tables = CSVDataManager::Instance();
    // The level is stored even if there is no row for it or no element yet.
    auto row = tables.GetSkillLevelData(_privateData.tableData->skill_group_id, _level = level);
    if (!row || !_skillElement) return;
    _skillElement->effectValue = row->effect_value;
    _skillElement->Update();
    // The maximum is found by looking one level ahead: at level 5 without a row for 6, _maxLevel
    // turns true and nextEffectValue keeps its last value.
    auto next = tables.GetVipTravelerLevelData(actorId, level + 1);
    _maxLevel = !next;
    if (next) _skillElement->nextEffectValue = next->effect_value;
}
