#pragma once

#include "game/shell/GameRoutine.h"
#include "game/ui/effects/IPoolObject.h"

/// Lends out copies of one part of a screen, and makes another only when none is left. They stand below it.
class UIObjectPool : public GameRoutine<> {
public:
    FIELDS(UIObjectPool, _originObject)

    /// The one that was returned the longest ago, shown as the last of all.
    template <class T> T& GetObject() { return dynamic_cast<T&>(_Take()); }
    void ReturnObject(IPoolObject& used);
    void ReturnAll();
    /// Objects may return themselves or each other meanwhile.
    void Execute(float fElapsed) override;

    const std::vector<Ref<IPoolObject>>& GetActiveList() const { return _activeList; }

protected:
    void onCreate() override { _originObject->hide(); }

private:
    IPoolObject& _Take();

    Ref<Object> _originObject;
    std::vector<Ref<IPoolObject>> _activeList, _deactiveList;
};
