#pragma once

#include "engine/motion/Motion.h"
#include "game/economy/production/ProductFactory.h"

/// Lets hearts appear over travelers and heart objects: one at a time for each row of HeartProductData that the number
/// of travelers has unlocked.
class HeartProductFactory : public ProductFactory {
public:
    void Init();
    void Execute(float elapsed);

    /// Begins again with a unit whose heart was collected.
    void ResetHeartUnit(int productId);
    void ShowDoubleHeartEffect(int productId);

    // In the tutorial nothing is produced, but for one heart that keeps coming back.
    void SetTutorial(bool bActive);
    void ProductHeartTutorial();
    void ResetProductTutorial();

private:
    ProductUnit::Terms _TermsOf(int productId) const override;
    Ref<Object> _FindTarget(const Targets& busy) const override;
    int _DrawScale() const override;
    void _Appear(int productId, Ref<Object> target, int scale, bool bAutoCollect) override;
    void _Collect(int productId, int scale) override;
    void _Disappear(int productId, Ref<Object> target) override;

    void _UpdateHeartProductUnits();
    void _OnTravelersChange();
    void _OnBoostingStart();
    void _OnBoostingStop() { _UpdateProductInfos(); }

    bool _isTutorial = false;
    Motion _nextTutorialHeart;
};
