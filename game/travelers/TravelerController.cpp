#include "game/travelers/TravelerController.h"

COMPONENT(TravelerController)

using Pebblestone::Actor::BaseActor;

// unbuilt
Ref<BaseActor> TravelerController::GetFirstActor() const { return GetActor(1); }
std::vector<Ref<BaseActor>> TravelerController::GetNormalActor(int, int) const { return {}; }
bool TravelerController::IsCanNotCallActor(int) const { return false; }
Ref<BaseActor> TravelerController::GetEmptyTraveler(const std::vector<Ref<Object>>&) const { return nullptr; }
Ref<BaseActor> TravelerController::AddTraveler(DataObject::LocalTravelerData&, const CSVData::TravelerData&, bool) {
    return nullptr;
}
void TravelerController::RemoveTraveler(int) {}
Ref<BaseActor> TravelerController::ChangeTravelerByCostume(int, bool) { return nullptr; }
Ref<MiniGameActor> TravelerController::MakeMiniGameActor(const CSVData::TravelerData&) { return nullptr; }
void TravelerController::ReturnTraveler() {}
void TravelerController::LoadHomeTraveler() {}
void TravelerController::LoadFriendTraveler(bool, DataObject::LocalTravelerDataList&) {}
void TravelerController::InviteRandomTravler() {}
void TravelerController::InviteFixedTraveler(int) {}
void TravelerController::InviteNormalTravelerFree(int) {}
void TravelerController::InviteVipTravler(const CSVData::TravelerData&, bool, bool) {}
void TravelerController::UpdateTravelerData() {}
void TravelerController::UpdateInviteAbleList() {}
int TravelerController::NormalTravelerInviteMaxCount() const { return 0; }
bool TravelerController::CanInviteVipTravelerByArea() const { return false; }
bool TravelerController::IsAbleNormalInviteCostAll() const { return false; }
bool TravelerController::CanInviteRandomNormalTraveler() const { return false; }
bool TravelerController::CanInviteFixedNormalTraveler() const { return false; }
bool TravelerController::IsMaxInviteTraveler() const { return false; }
bool TravelerController::IsHaveTravelerAndTicket(int) const { return false; }
double TravelerController::NextIncreaseVisitValue() const { return 0; }
double TravelerController::GetHappinessBonus() const { return 1; }
int TravelerController::GetAchieveSpecificHappyLevelTravelerCount(int) const { return 0; }
int TravelerController::GetAchieveSpecificHappyLevelTravelerTotalLevel() const { return 0; }
Asset<Sprite> TravelerController::GetGradeMarkImage(DefsValue::E_TravelerGrade) { return {}; }
bool TravelerController::EquipItem(BaseActor&) const { return false; }
bool TravelerController::IsTravelerLetterAlarm(BaseActor&) const { return false; }
Found<CSVData::MaterialData> TravelerController::GetTravelerMaterialAlarmItem(BaseActor&) const { return nullptr; }
void TravelerController::CheckAllTravelerHappyLevelRewardIcon() {}
void TravelerController::CheckTravelerHappyLevelRewardIconShow(BaseActor&) {}
void TravelerController::CheckTravelerHappyLevelRewardIconRemove(BaseActor&) {}
void TravelerController::CheckSpecialTravelers() {}
void TravelerController::CheckHappyLevelAlarm() {}
