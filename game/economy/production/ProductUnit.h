#pragma once

#include "game/Engine.h"

/// One slot of a production: it works at a target for a term, and with luck something appears there for a while.
class ProductUnit {
public:
    enum class E_State { None, Wait, InProduct, CompleteProduct };
    struct Terms {
        float productTerm = 0;        ///< seconds until the next roll
        int productRate = 0;          ///< the highest roll, of 0 to 99, that still wins
        float autoCollectionRate = 0; ///< share of the products that need no tap
        float livingTime = 0;         ///< seconds until an uncollected one is gone
    };
    enum class Outcome { Nothing, NeedsTarget, Produced, Expired };

    Terms terms;

    Outcome Execute(float elapsed);
    /// Without a target it waits a while, and then asks for one again.
    void SetReadyProduct(Ref<Object> target) { _Enter(target ? E_State::InProduct : E_State::Wait, target); }
    void SetWait() { SetReadyProduct(nullptr); }
    /// Works for somebody who is not in the world that is shown.
    void WorkUnseen();

    E_State State() const { return _eState; }
    Ref<Object> Target() const { return _target; }
    bool IsUnseen() const { return _isUnseen; }

private:
    void _Enter(E_State state, Ref<Object> target);

    Ref<Object> _target;
    bool _isUnseen = false;
    E_State _eState = E_State::None;
    float _fProductTime = 0; ///< in this state
};
