/*
 * Keeps a map of units and moves each through its cycle. ReadyProduct looks for a target that no
 * other unit has, _ExecuteUnits lets time pass and acts on the outcome, and the derived class
 * supplies terms, targets and the ways to show, collect and remove a product. A produced unit
 * rests in its state until it is reset after collection or expires.
 */
#include "game/economy/production/ProductFactory.h"

#include "engine/math/Random.h"
#include "game/economy/TravelAreaController.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

bool ProductFactory::_IsFirstAreaOpen() {
    auto areas = TravelAreaController::Instance();
    return areas && areas->LastOpenId() >= 1;
}

bool ProductFactory::_IsTutorialRunning() { return UIManager::CheckInstance() && UIManager::Instance().IsTutorialOn; }

float ProductFactory::_Chance() {
    constexpr int steps = 1 << 24; // all that a float can tell apart
    return float(dice().below(steps)) / steps;
}

Found<ProductUnit> ProductFactory::GetProductUnit(int key) {
    auto found = _dicProductUnit.find(key);
    return found == _dicProductUnit.end() ? nullptr : &found->second;
}

void ProductFactory::_SetUnits(const std::set<int>& keys) {
    // Goes through a copy, because erasing from the map itself would invalidate the iterator of
    // the loop.
    for (const auto& [key, unit] : std::map(_dicProductUnit)) {
        if (keys.contains(key)) continue;
        _dicProductUnit.erase(key);
        if (unit.Target()) _Disappear(key, unit.Target());
    }
    for (int key : keys) {
        auto [entry, isNew] = _dicProductUnit.try_emplace(key);
        // A unit that exists keeps its progress, target and terms.
        if (!isNew) continue;
        entry->second.terms = _TermsOf(key);
        if (_IsFirstAreaOpen()) ReadyProduct(entry->second);
    }
}

void ProductFactory::_UpdateProductInfos() {
    for (auto& [key, unit] : _dicProductUnit) unit.terms = _TermsOf(key);
}

void ProductFactory::ReadyProduct(ProductUnit& unit) {
    Targets busy;
    int unseen = 0;
    // Comes before the count, so that the unit's own former target is free again and it does not
    // count itself as unseen.
    unit.SetWait();
    for (auto& [key, other] : _dicProductUnit) {
        if (other.Target()) busy.push_back(other.Target());
        unseen += other.IsUnseen();
    }
    if (auto target = _FindTarget(busy))
        unit.SetReadyProduct(target);
    else if (unseen < TravelerController::Instance()->UnseenCarrierCount())
        unit.WorkUnseen();
}

void ProductFactory::_ResetUnit(int key) {
    if (auto unit = GetProductUnit(key)) ReadyProduct(*unit);
}

void ProductFactory::_ExecuteUnits(float elapsed) {
    for (auto& [key, unit] : _dicProductUnit) {
        // One that was made before the first area opened would otherwise rest until the next start.
        if (unit.State() == ProductUnit::E_State::None) ReadyProduct(unit);
        // Kept because ReadyProduct may give the unit another target before _Disappear is called
        // for the old one.
        Ref<Object> target = unit.Target();
        switch (unit.Execute(elapsed)) {
        case ProductUnit::Outcome::Nothing: break;
        case ProductUnit::Outcome::NeedsTarget: ReadyProduct(unit); break;
        case ProductUnit::Outcome::Produced: _Produce(key, target, _Chance() <= unit.terms.autoCollectionRate); break;
        case ProductUnit::Outcome::Expired: ReadyProduct(unit); _Disappear(key, target);
        }
    }
}

void ProductFactory::_Produce(int key, Ref<Object> target, bool bAutoCollect) {
    if (target)
        _Appear(key, target, _DrawScale(), bAutoCollect);
    else if (bAutoCollect)
        _Collect(key, _DrawScale());
}

void ProductFactory::Remove() {
    _messages.StopListening();
    _dicProductUnit.clear();
}
