#pragma once

#include "engine/fields/Found.h"
#include "game/economy/production/ProductUnit.h"
#include "game/framework/MessageListeners.h"

#include <map>
#include <set>

/// What the productions of hearts and of tokens share: units by their keys, no two of them at the same target. Who
/// rests or is away while the player decorates produces as much as one whom nobody taps.
class ProductFactory : public Mortal {
public:
    Found<ProductUnit> GetProductUnit(int key);
    /// Gives the unit a new target.
    void ReadyProduct(ProductUnit& unit);
    /// Forgets the units, and hears nothing any more.
    void Remove();

protected:
    using Targets = std::vector<Ref<Object>>;
    virtual ProductUnit::Terms _TermsOf(int key) const = 0;
    virtual Ref<Object> _FindTarget(const Targets& busy) const = 0;
    virtual int _DrawScale() const = 0;
    virtual void _Appear(int key, Ref<Object> target, int scale, bool bAutoCollect) = 0;
    virtual void _Collect(int key, int scale) = 0; ///< of one that never appeared
    virtual void _Disappear(int key, Ref<Object> target) = 0;

    /// Nothing is produced before the first area is open.
    static bool _IsFirstAreaOpen();
    static bool _IsTutorialRunning();
    static float _Chance(); ///< 0 to below 1

    void _SetUnits(const std::set<int>& keys); ///< those that are there go on
    void _UpdateProductInfos();
    void _ExecuteUnits(float elapsed);
    void _Produce(int key, Ref<Object> target, bool bAutoCollect);
    void _ResetUnit(int key);

    std::map<int, ProductUnit> _dicProductUnit;
    MessageListeners _messages;
};
