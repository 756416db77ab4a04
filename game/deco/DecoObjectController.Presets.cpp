/*
 * Keeps arrangements of decorations in numbered slots, with a local copy in DecoDataInfo and
 * another on the server. Saving writes the local slot and marks it in SavedParts as a part to
 * send. Entering deco mode fetches the server's slots once a connection exists, passing over slots
 * whose local changes are still unsent. Applying a slot clears the island, changes the theme and
 * builds the stored pieces again from the inventory, as far as areas and the build limit allow.
 */
#include "game/deco/DecoObjectController.h"

#include "engine/text/Characters.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/DecoPresetData.h"
#include "game/deco/DecoObject.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/DecoGetPreset.h"
#include "game/quests/QuestController.h"
#include "game/rewards/AskPrice.h"
#include "game/social/HealingPointController.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedParts.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

// Arrangements to go back to. The server keeps them.

using DataObject::LocalDecoPresetData;
using DefsValue::ConstantValue::DECO_PRESET_COUNT;

// Does no range check, so the caller must pass a slot from 0 to DECO_PRESET_COUNT - 1.
static LocalDecoPresetData& presetIn(int slot) { return DecoDataInfo::Instance()->DecoPresetList.slots[size_t(slot)]; }
// Asks for the same part and slot that _SaveDecoPresetToServer marks.
static bool isUnsent(int slot) { return SavedParts::Instance().IsPartUnsent(WAS::ServerAPI::DECO_INSERT_PRESET, slot); }

bool DecoObjectController::IsPresetSaved(int id) const {
    if (id < 0 || id >= DECO_PRESET_COUNT) return false;
    // The mark comes with the decorations, the arrangement does not: on a new device the slot is blank until it is
    // fetched.
    const bool isBlank = presetIn(id).IsEmpty() && presetIn(id).theme == 0 && presetIn(id).decos.empty();
    return !isBlank && DecoDataInfo::Instance()->DecoObjectInventory.savePreset[size_t(id)] != 0;
}

Phrase DecoObjectController::PresetName(int id) const {
    const std::string& given = presetIn(id).name;
    // A name the player gave is shown as it stands; without one, the text key of a default title
    // is used.
    return isBlank(given) ? Phrase("tutorial_custom_home_title") : Phrase::plain(given);
}

void DecoObjectController::_InitDecoPresetData() {
    for (const auto* fee : CSVDataManager::Instance().DecoPresetData())
        if (fee->fee_type == DefsValue::E_MoneyType::Free) DecoDataInfo::Instance()->OpenDecoPreset(fee->id - 1);
    DecoDataInfo::Instance()->OpenPaidPresets();
}

Routine DecoObjectController::OpenDecoPreset(int id) {
    // Here id is the slot, hence the step up to the table's id: slot 2 reads row 3.
    auto fee = CSVDataManager::Instance().GetDecoPresetData(id + 1);
    if (!fee || !DecoDataInfo::Instance()->IsDecoOpenCheck(id)) co_return;
    const Price price{fee->fee_type, fee->fee_amount};
    // The price is checked before the question, so a player who can't afford the slot isn't asked
    // to confirm it.
    if (!canPayOrOffer(price) || !co_await ask("local_deco_preset_open_title", "local_deco_preset_open_desc", price))
        co_return;
    // The slot may have been opened while the question was on screen, so its state is checked
    // again before paying.
    if (!DecoDataInfo::Instance()->IsDecoOpenCheck(id) || !pay(price)) co_return;
    DecoDataInfo::Instance()->OpenDecoPreset(id);
    MessageSender::Instance().DecoInfoPresetUpdate();
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::DecoPreset, DefsValue::E_RewardType::None, id, 1,
                                                    price.logged(), "0");
}

// The server's

void DecoObjectController::StartDecoMode() {
    // The flag is touched only when connected, because the && stops before the exchange otherwise.
    // Going in offline therefore leaves the fetch for a later visit.
    if (WASServerClient::Instance().IsConnectNetwork() && !std::exchange(_bMatchServerData, true))
        _LoadDecoPresetDataToServer();
}

Routine DecoObjectController::_LoadDecoPresetDataToServer() {
    const WAS::Object::DecoGetPreset request;
    const Reply reply = co_await askServer(WAS::ServerAPI::DECO_GET_PRESET, request);
    if (!reply || SavedParts::Instance().Parts.leads) co_return;

    DecoDataInfo& saved = *DecoDataInfo::Instance();
    // Server indices go back to 0 first, so a slot the reply doesn't mention ends up without one.
    // Both loops skip unsent slots; otherwise the server's older copy would replace an arrangement
    // the player has just saved.
    for (int slot = 0; slot < DECO_PRESET_COUNT; slot++)
        if (!isUnsent(slot)) saved.SaveDecoPresetServerIdx(slot, 0);
    for (const Json& row : reply["preset"].items())
        if (!isUnsent(int(row["slot_idx"].integer()))) saved.TakePreset(row);
    MessageSender::Instance().DecoInfoPresetUpdate();
}

void DecoObjectController::_SaveDecoPresetToServer(int id) {
    // Marked before the update, so that the update can find the slot among the changed parts.
    SavedParts::Instance().ChangePart(WAS::ServerAPI::DECO_INSERT_PRESET, id);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}

// Keeping and applying

void DecoObjectController::SaveDecoPresetData(int id, const std::string& name) {
    if (id < 0 || id >= DECO_PRESET_COUNT || !presetIn(id).isOpen) return;
    DecoDataInfo& saved = *DecoDataInfo::Instance();
    // Worked on as a copy, so the stored slot still holds the old arrangement for the comparison
    // further down.
    LocalDecoPresetData preset = presetIn(id);
    preset.name = name;
    preset.theme = _currentTheme;
    preset.Reset();
    for (const auto& one : _inventory.Built())
        preset.AddInfo(one->Idx(), one->BuildAreaId(), one->Position(), int(one->Rotation()), one->IsInteractive());

    // Has to be asked before the slot is overwritten. The insert runs every time, so it also
    // remembers the slot; the first save of a slot it doesn't yet hold counts as a change even if
    // the arrangement is the same.
    const bool isFirst = _saveTodayDecoPreset.insert(id).second || !IsPresetSaved(id);
    const bool isChanged = isFirst || toJson(preset) != toJson(presetIn(id));
    saved.SaveDecoPresetServerData(id, preset);
    if (isChanged) _SaveDecoPresetToServer(id);
    MessageSender::Instance().DecoInfoPresetUpdate();
}

/// Only the island was cleared. Elsewhere something else may stand there by now.
void DecoObjectController::_PutAwayInWayOf(const DecoObjectElement& element) {
    // Pieces in the area that have no body in the scene are passed over, as there is nothing to
    // overlap with.
    for (const auto& other : _inventory.Built(element.BuildAreaId()))
        if (other->Object() && element.Object()->Overlaps(*other->Object())) _UnBuild(*other);
}

void DecoObjectController::ApplyDecoPresetData(int id) {
    if (!IsPresetSaved(id)) return;
    // A copy, so that nothing done below can alter the lists while they are walked.
    const LocalDecoPresetData preset = presetIn(id);
    // Clearing area 0 first also frees its share of the build limit for the pieces that follow.
    UnBuildAllAreaObject(0, true);
    ChangeThemeData(preset.theme);

    // The lists run in parallel, so the shortest one sets the end: 5 ids, 5 positions and 4
    // rotations build 4 pieces.
    const size_t count = std::min({preset.decos.size(), preset.pos.size(), preset.rot.size()});
    for (size_t i = 0; i < count; i++) {
        Ref<DecoObjectElement> element = _inventory.GetDecoObjectElement(preset.decos[i]);
        const Vec3 position{preset.pos[i].x, preset.pos[i].y, preset.pos[i].z};
        // Areas count only if there is one for each piece. With a list of another length, the
        // pieces all go to area 0.
        const int areaId = preset.areaIds.size() == preset.decos.size() ? preset.areaIds[i] : 0;
        const bool isSomewhere =
            length(position) < 1000 && (areaId == 0 || LocalUserInfo::Instance()->IsOpenedArea(areaId));
        if (!element || !isSomewhere) continue;
        // A piece still standing in another area is merely moved and adds nothing to the total, so
        // it may pass at the limit, as healing products do. The loop goes on because such pieces
        // may still follow.
        if (IsMaxBuild() && !element->IsBuild() && !element->IsHealingProduct()) {
            MessageSender::Instance().DecoObjectNoticeAlarm("local_deco_notice_total_build");
            continue;
        }
        // A rotation of 370 becomes 10. A piece beyond the end of the interaction list counts as
        // interactive.
        _Build(*element, areaId,
               {position, float(preset.rot[i] % 360), i >= preset.interac.size() || preset.interac[i] == 1});
        if (areaId > 0) _PutAwayInWayOf(*element);
    }
    _LetDown(); // whatever carried it may be sold
    // Waits until the pieces are placed again; done right after the clearing, it would send away
    // guests whose decoration is about to return.
    _TravelerReturnPlace();
    HealingPointController::Instance()->LoadHomeHealingPoint();
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::DecoPlacement, 0);
}
