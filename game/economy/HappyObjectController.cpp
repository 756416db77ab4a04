/*
 * Keeps track of the heart-giving objects in the world and sells the next one to the player. One
 * list holds all that were added, the other those that are open and may be handed to travelers.
 * The next object and its fee are kept ready: a purchase or a newly opened later area picks the
 * object anew, while changes of camp or talents only renew the fee. What is open is read from the
 * save, not from the lists.
 */
#include "game/economy/HappyObjectController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/HeartObjectData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/Formulas.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/world/HappyProductObject.h"
#include "game/framework/Lists.h"
#include "game/framework/MessageSender.h"
#include "game/framework/Util.h"
#include "game/rewards/Price.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

COMPONENT(HappyObjectController)

void HappyObjectController::Init() {
    _SetNextHeartObjectData();
    _messages.Listen(this, &HappyObjectController::_OnTravelOpen);
    _messages.Listen(this, &HappyObjectController::_OnAppear);
    // The fee contains a talent's discount, so it has to be worked out again after these.
    for (auto code : {eMESSAGE_CODE::BaseCampEnvLevelUp, eMESSAGE_CODE::BaseCampTalentLevelUp})
        _messages.Listen(code, this, &HappyObjectController::_CalcMakeFormula);
}

void HappyObjectController::AddHappyProductObject(HappyProductObject& object) { addOnce(_happyProductList, &object); }
void HappyObjectController::AddOpenHappyProductObject(HappyProductObject& object) {
    addOnce(_openedHappyProductList, &object);
}

Ref<HappyProductObject> HappyObjectController::GetHappyProductObj(int dataId) const {
    // Entries can be null, so each loop over this list tests them before use.
    for (const auto& object : _happyProductList)
        if (object && object->dataId == dataId) return object;
    return nullptr;
}

void HappyObjectController::InitHappyProductObjects() {
    for (const auto& object : _happyProductList)
        if (object) object->Init();
}

void HappyObjectController::ShowHappyProductObjects(const std::vector<int>& openIds) {
    for (const auto& object : _happyProductList)
        if (object) object->ShowLook(contains(openIds, object->dataId));
}

int HappyObjectController::GetOpenHappyProductObjectCount() {
    return int(LocalUserInfo::Instance()->HappyProductObject.OpenedHeartObjectDataIdList.size());
}

void HappyObjectController::_OnTravelOpen(const Message::TravelOpen& opened) {
    if (opened.id >= FIRST_AREA_ID) return _SetNextHeartObjectData();
    // While the earlier areas are being opened nothing is for sale: CanShowReadyUI then says no
    // for every id.
    _nextHeartObejctData = nullptr;
}

/// What grows in a place that has just come up is for sale at once.
void HappyObjectController::_OnAppear(const Message::TravelObjectAppear& appeared) {
    if (appeared.appearMotion) InitHappyProductObjects();
}

void HappyObjectController::_SetNextHeartObjectData() {
    // The id comes from the save, so a purchase must be recorded there before this is called.
    _nextHeartObejctData =
        CSVDataManager::Instance().GetHeartObjectData(LocalUserInfo::Instance()->GetNextOpenHappyProductObjectId());
    _CalcMakeFormula();
}

void HappyObjectController::_CalcMakeFormula() {
    // Without a next object the old fee stays, but DoOpenHappyProductObject refuses before it
    // would charge it.
    if (!_nextHeartObejctData) return;
    double discount = BaseCampController::TalentFactor(DefsValue::E_BaseCampTalentType::DiscountHeartObjectFee);
    _objectMakeFee = Formulas::heartObjectFee(*_nextHeartObejctData, discount);
}

bool HappyObjectController::CanShowReadyUI(int dataId) const {
    return _nextHeartObejctData && _nextHeartObejctData->id == dataId;
}

bool HappyObjectController::DoOpenHappyProductObject(int dataId) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (player.IsOpenedHappyProductObject(dataId) || !CanShowReadyUI(dataId)) return false;
    // The last step that can fail; until here nothing has changed, so a refusal needs no undoing.
    if (!pay({DefsValue::E_MoneyType::Gold, _objectMakeFee})) return false;
    player.OpenHappyProductObject(dataId);
    // Moves on before the object is set up again, so that CanShowReadyUI no longer names the one
    // just bought.
    _SetNextHeartObjectData();
    // The object need not be in the world; the purchase counts all the same.
    if (auto object = GetHappyProductObj(dataId)) {
        MessageSender::Instance().HeartTouchEffect(object->transform().position() + Vec3{0, 2.5f, 0}, 1);
        object->Init();
    }
    TravelerController::Instance()->UpdateTravelerData();
    MoneyDataController::Instance()->CalcBaseHeartProduct();
    player.DoImmediatelyUpdateUserData();
    return true;
}

/// Only half of them are looked at, so the travelers keep most of the hearts while there are few.
Ref<Object> HappyObjectController::GetEmptyHappyProductObject(const std::vector<Ref<Object>>& busy) {
    auto& opened = _openedHappyProductList;
    // Null entries go first, as they would count toward the half and be dereferenced below.
    std::erase(opened, nullptr);
    if (opened.empty()) return nullptr;
    // Reorders the member list itself, whose order has no meaning, so that the half looked at is a
    // different one each time.
    Pebblestone::Util::Shuffle(opened);
    std::vector<Ref<Object>> free;
    // Of five open ones two are looked at, of a single one that one. If both of the two are busy
    // the result is null, even if the other three are free.
    for (size_t i = 0; i < std::max<size_t>(opened.size() / 2, 1); i++)
        if (Ref<Object> object = &opened[i]->object(); !std::ranges::count(busy, object)) free.push_back(object);
    return free.empty() ? nullptr : free[size_t(dice().below(int(free.size())))];
}
