#pragma once

#include "game/ui/effects/IPoolObject.h"

/// Lends out copies of one part of a screen, and makes another only when none is left. Its owner ticks it.
class UIObjectPool : public Component {
public:
    FIELDS(UIObjectPool, _originObject)

    /// The one that was returned the longest ago, shown as the last child of `parent`, or else of the pool.
    template <class T> T& GetObject(Ref<Object> parent = {}) { return dynamic_cast<T&>(_Take(parent)); }
    void ReturnObject(IPoolObject& used);
    void ReturnAll();
    void RemoveAll();
    /// Objects may return themselves or each other meanwhile.
    void Execute(float fElapsed);

    const std::vector<Ref<IPoolObject>>& GetActiveList() const { return _activeList; }

protected:
    void onCreate() override;
    void onDestroy() override { RemoveAll(); }

private:
    IPoolObject& _Take(Ref<Object> parent);

    OptionalRef<Object> _originObject;
    std::vector<Ref<IPoolObject>> _activeList, _deactiveList;
};
