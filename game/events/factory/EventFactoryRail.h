#pragma once

#include "engine/math/BigInteger.h"
#include "game/Engine.h"

class EventBaseFactoryUI;
class EventFactoryProduct;

/// The belt, from the chute on its left to the counter on its right, where all that nobody has tapped is sold.
class EventFactoryRail : public Component {
public:
    FIELDS(EventFactoryRail, originProductObj, basicSpeedValue, spacing)

    void Init(EventBaseFactoryUI& ui);
    void SetSpeed(float factor);
    /// Puts a product at the left end of the belt, or behind the last one when it is full.
    void AddProduct(int slotIdx, const BigInteger& price);
    void MoveProduct(float dt);
    void ForceMoveProductRail(int steps); ///< all of them, at once
    Ref<EventFactoryProduct> GetFirstProductOnRail() const;

private:
    void _MoveSlats(float way);

    Ref<EventFactoryProduct> originProductObj;
    float basicSpeedValue = 10, spacing = 120;

    Ref<EventBaseFactoryUI> _ui;
    std::vector<Ref<EventFactoryProduct>> _products, _free; ///< on the belt from right to left
    float _currentSpeed = 0, _slatsMoved = 0;
};
