/*
 * A small state machine driven by Execute, which reports what the owner has to do next. Each
 * change of state sets the time back to zero, so every limit counts from the start of its state.
 */
#include "game/economy/production/ProductUnit.h"

#include "engine/math/Random.h"

void ProductUnit::_Enter(E_State state, Ref<Object> target) {
    _eState = state;
    _target = target;
    _isUnseen = false;
    _fProductTime = 0;
}

void ProductUnit::WorkUnseen() {
    _Enter(E_State::InProduct, nullptr);
    _isUnseen = true;
}

ProductUnit::Outcome ProductUnit::Execute(float elapsed) {
    constexpr float searchAgainAfter = 3;
    _fProductTime += elapsed;
    bool isTargetThere = _isUnseen || (_target && _target->active()); // they leave or rest, and the world is built anew
    switch (_eState) {
    case E_State::None: break;
    case E_State::Wait: return _fProductTime >= searchAgainAfter ? Outcome::NeedsTarget : Outcome::Nothing;
    case E_State::InProduct:
        if (_fProductTime < terms.productTerm) break;
        // A lost roll asks for a new target, too.
        if (!isTargetThere || dice().below(100) > terms.productRate) return Outcome::NeedsTarget;
        // Set without _Enter, which would clear the target and the unseen mark.
        _eState = E_State::CompleteProduct;
        _fProductTime = 0;
        return Outcome::Produced;
    case E_State::CompleteProduct:
        if (!isTargetThere || _fProductTime >= terms.livingTime) return Outcome::Expired;
    }
    return Outcome::Nothing;
}
