/*
 * Builds the travel areas from the tables and the save, lets them earn, and keeps three results
 * over all of them: the gold per second, the cheapest next level and the number on the alarm.
 * Messages drive the upkeep. A change of factors makes each area reckon anew before the sum is
 * taken, an opening or a level needs just the sum, and a change of gold touches just the alarm.
 * Listening starts in Init() and ends in Release().
 */
#include "game/economy/TravelAreaController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(TravelAreaController)

void TravelAreaController::Init() {
    CSVDataManager& tables = CSVDataManager::Instance();
    for (const auto& [id, place] : tables.TravelPlaceDataDic()) _LoadTravelPlace(*place);
    _OpenTravelPlace(1, false);
    for (const auto& [id, row] : tables.TravelAreaDataDic()) {
        // Id 0 is the player's own island, which has no level or fee here.
        if (id == 0) continue;
        TravelElement& area = _travelList.emplace_back();
        area.SetData(*row, LocalUserInfo::Instance()->GetLocalTravelData(id));
        if (!area.IsOpen()) continue;
        _OpenTravelPlace(row->place_id, false);
        _OpenTravelArea(id, false);
        // IsOpenedTravelArea() takes every id from 1 up to this one for open, so areas must be
        // opened without gaps.
        _lastOpenId = id;
    }
    _InitEvent();
    CurrentPlaceInitData();
}

void TravelAreaController::_InitEvent() {
    using enum eMESSAGE_CODE;
    _messages.Listen(this, &TravelAreaController::_OnTravelOpen);
    _messages.Listen(this, &TravelAreaController::_OnBaseCampTalentLevelUp);
    _messages.Listen(TravelUpgradeLevel, this, &TravelAreaController::_OnTravelUpgradeLevel);
    // Gold alters neither products nor fees, only what the player can afford, so counting again is
    // enough.
    _messages.Listen(ChangeGold, this, &TravelAreaController::_UpdateAlarm);
    for (auto code : {TravelersChange, BaseCampEnvLevelUp, TravelerHappinessLevelUp})
        _messages.Listen(code, this, &TravelAreaController::UpdateTravelAreaCalcInfo);
}

void TravelAreaController::SyncData() {
    UpdateTravelAreaCalcInfo();
    _CreatePreviewAreas();
    CreateTravelAreaPreview();
}

void TravelAreaController::Release() {
    _messages.StopListening();
    RemoveTravelAreaPreview();
}

void TravelAreaController::Execute(float elapsed) {
    // During a visit to a friend the terms stand still and no gold comes in.
    if (GamePlayManager::Instance()->PlayMode() == GamePlayMode::VisitFriend) return;
    for (TravelElement& area : _travelList) area.Update(elapsed);
}

Found<TravelElement> TravelAreaController::GetTravelElement(int id) {
    // An unknown id gives null, which _OnTravelOpen() relies on after the last area, where no next
    // one exists.
    auto found = std::ranges::find(_travelList, id, &TravelElement::GetAreaId);
    return found == _travelList.end() ? nullptr : &*found;
}

Phrase TravelAreaController::GetTravelAreaName(int areaId) {
    if (areaId == 0) return "tutorial_custom_home_title";
    auto row = CSVDataManager::Instance().GetTravelAreaData(areaId);
    return row ? row->GetLocalName() : "";
}

void TravelAreaController::_OnTravelOpen(const Message::TravelOpen& opened) {
    if (auto next = GetTravelElement(opened.id + 1)) next->UpdateLockState(true);
    // The opened area has already set its own state and level before it sent the message, so the
    // sum below includes it.
    _lastOpenId = opened.id;
    _OpenTravelArea(opened.id, true);
    _UpdateTravelAreaGold();
    CreateTravelAreaPreview();
}

void TravelAreaController::_OnBaseCampTalentLevelUp(const Message::BaseCampTalentLevelUp& raised) {
    using enum DefsValue::E_BaseCampTalentType;
    if (raised.talentType == IncreaseProductGold || raised.talentType == DiscountAreaUpgradeFee)
        UpdateTravelAreaCalcInfo();
}

/// The gold went while the fee was still the old one, so the count of that moment is too high.
void TravelAreaController::_OnTravelUpgradeLevel() {
    _UpdateTravelAreaGold();
    _UpdateAlarm();
}

void TravelAreaController::UpdateTravelAreaCalcInfo() {
    // The areas go first, because the sum, the cheapest level and the alarm all read the figures
    // that they store.
    for (TravelElement& area : _travelList) area.CalcTravel();
    _UpdateTravelAreaGold();
    _UpdateAlarm();
}

void TravelAreaController::_UpdateTravelAreaGold() {
    _perSecondGoldProduct = 0;
    for (const TravelElement& area : _travelList)
        if (area.IsOpen()) _perSecondGoldProduct += area.GetGoldPerSecond();
    // The rate becomes whole percents to multiply a BigInteger with: 0.25 gives 25, and 1000 gold
    // turn into 1250.
    int percentMore = int(CSVDataManager::Instance().constantData().adj_gold_second_rate * 100);
    _perSecondGoldProduct += _perSecondGoldProduct * percentMore / 100;
    MoneyDataController::Instance()->CalcGoldPerSecond();
    // Chosen before the message goes out, so that listeners find the total and the cheapest area
    // both up to date.
    _CheckLeastCostTravelArea();
    MessageSender::Instance().TravelUpdateTotalProductGold();
}

void TravelAreaController::_CheckLeastCostTravelArea() {
    _leastCostTravel = nullptr;
    for (TravelElement& area : _travelList) {
        if (!area.IsOpen() || area.IsMaxLevel()) continue;
        // On equal fees the earlier area stays: of 500, 300 and 300 the second is taken. Without
        // an open area below the highest level the result is null.
        if (!_leastCostTravel || area.GetLevelUpgradeFee() < _leastCostTravel->GetLevelUpgradeFee())
            _leastCostTravel = &area;
    }
}

void TravelAreaController::_UpdateAlarm() {
    auto canRise = [](const TravelElement& area) {
        // IsUpgradeAble() is also true for a closed area whose opening can be paid, and it doesn't
        // look at the highest level, hence the two tests before it.
        return area.IsOpen() && !area.IsMaxLevel() && area.IsUpgradeAble();
    };
    if (auto game = GamePlayManager::Instance())
        game->GameAlarmController().UpdateAlarm(
            E_AlarmType::TravelArea, int(std::ranges::count_if(_travelList, canRise)), E_AlarmActiveInfo::Red);
}
