#pragma once

#include "game/ui/effects/EffectLayer.h"
#include "game/ui/effects/UIObjectPool.h"

/// The base of a layer that marks things of the world, each with a WorldPositionFollow from its pool.
class BaseWorldPositionUI : public EffectLayer {
public:
    FIELDS(BaseWorldPositionUI, _graphicContainer, _graphicPool)

    void Execute(float fElapsed) override;

protected:
    void onStart() override;
    void onDestroy() override;

    // At its start and at its end, in this order
    virtual void _Init() = 0;
    virtual void _InitEvent() = 0;
    virtual void _Remove() = 0;
    virtual void _RemoveEvent() = 0;

    template <class T> T& _GetGraphicSlot() { return _graphicPool->GetObject<T>(_graphicContainer); }
    void _ReturnGraphicSlot(IPoolObject& slot) { _graphicPool->ReturnObject(slot); }

    OptionalRef<Object> _graphicContainer; ///< without one the marks stand below the pool
    OptionalRef<UIObjectPool> _graphicPool;
};
