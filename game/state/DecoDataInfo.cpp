#include "game/state/DecoDataInfo.h"

#include "engine/fields/Json.h"
#include "engine/store/StoreFile.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/net/ServerAPI.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/SavedParts.h"
#include "game/state/records/CloudRecords.h"

COMPONENT(DecoDataInfo)

using DataObject::CloudDecoDataHelper;
using WAS::ServerAPI::DECO_UPDATE_INFO;

static SavedParts& parts() { return SavedParts::Instance(); }

DecoDataInfo::DecoDataInfo() {
    buckets_.add(DECO_OBJECT, DecoObjectInventory, [this] { CheckDecoObjects(); });
    buckets_.add(DECO_MAKING, DecoMaking);
    buckets_.add(DECO_INVITE_TRAVELER, DecoInviteTraveler);
    buckets_.add(DECO_PRESET, DecoPresetList, [this] { _SetDecoPresetList(); });
}

void DecoDataInfo::onCreate() { beforeSaving().add(this, &DecoDataInfo::endFrame); }
void DecoDataInfo::onDestroy() {
    beforeSaving().remove(this, &DecoDataInfo::endFrame);
    SingletonMB::onDestroy();
}

bool DecoDataInfo::LoadDecoInfoInit() {
    // What is lost on the device follows the server, whatever that lacks of the rest.
    if (std::ranges::any_of(buckets_.load(), [](std::string_view damaged) { return damaged != DECO_PRESET; }))
        FollowServer();
    return true;
}
void DecoDataInfo::DeleteData(std::string_view Type) { buckets_.remove(Type); }
void DecoDataInfo::DeleteAll() { buckets_.removeAll(); }

/// Only while the game is played do players change anything; before, it is the tables that do.
static bool decoratesByHand() {
    auto game = GamePlayManager::Instance();
    return game && game->IsGamePlay();
}

void DecoDataInfo::AddSaveList(std::string_view Type, bool) {
    buckets_.queue(Type);
    if (decoratesByHand()) upload();
}
void DecoDataInfo::endFrame() { buckets_.writeQueued(); }

void DecoDataInfo::UpdateDecoInfo() {
    buckets_.writeAll();
    if (decoratesByHand()) upload();
}

/// With the save, which has what they have cost.
void DecoDataInfo::upload() {
    parts().ChangePart(DECO_UPDATE_INFO);
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}

CloudDecoDataHelper DecoDataInfo::GetCloudData() const { return {DecoObjectInventory, DecoMaking, DecoInviteTraveler}; }
std::string DecoDataInfo::GetLocalStringData() const { return toJson(GetCloudData()); }

void DecoDataInfo::SetCloudData(const CloudDecoDataHelper& cloudData) {
    if (parts().IsPartUnsent(DECO_UPDATE_INFO)) return upload();
    DecoObjectInventory = cloudData.DecoObjectInventory;
    DecoMaking = cloudData.DecoMaking;
    DecoInviteTraveler = cloudData.DecoInviteTraveler;
    buckets_.repair();
    buckets_.writeAll();
}
void DecoDataInfo::SetLocalStringData(const std::string& strData) {
    SetCloudData(CloudDecoDataHelper::Read(strData).value_or(GetCloudData())); // it has none before the first change
    if (AwaitsServer()) parts().MarkPart(DECO_UPDATE_INFO, PartState::Arrived);
}

void DecoDataInfo::TakeThoseOfSave() {
    // Its ledger says which slots for arrangements were paid for, unless an earlier version has written it.
    const bool isCounted = LocalUserInfo::Instance()->Ledger.layouts > 0;
    for (auto& slot : DecoPresetList.slots) slot = {.isOpen = slot.isOpen && !isCounted};
    SetCloudData({}); // the server may have none yet; those of another island must not stay in their place
    FollowServer();
}

void DecoDataInfo::FollowServer() { parts().MarkPart(DECO_UPDATE_INFO, PartState::Awaited); }
bool DecoDataInfo::AwaitsServer() const {
    auto part = parts().FindPart(DECO_UPDATE_INFO);
    return part && part->state == PartState::Awaited;
}

std::optional<CloudDecoDataHelper> DecoDataInfo::ConvertLocalStringData(const std::string& strData) {
    auto visited = CloudDecoDataHelper::Read(strData);
    if (visited) visited->Distrust();
    return visited;
}
