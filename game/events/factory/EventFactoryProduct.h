#pragma once

#include "engine/math/BigInteger.h"
#include "engine/ui/Text.h"
#include "game/Engine.h"

class EventBaseFactoryUI;

/// A tray on the belt. It goes on empty when its product was sold on the way.
class EventFactoryProduct : public Component {
public:
    FIELDS(EventFactoryProduct, productInfoObj, priceTxt, bonusTxt)
    OPERATIONS(EventFactoryProduct, OnClickSellProductByTouch)

    void Init(EventBaseFactoryUI& ui, int slotIdx, const BigInteger& price);
    bool IsCarrying() const { return productInfoObj->shown(); }
    /// Answers what it brought: nothing when it was empty. A product that is tapped may bring more.
    BigInteger DoSell(bool isAuto);

    float X() const; ///< 0 at the end of the belt, below 0 before it
    void MoveTo(float x);

private:
    void OnClickSellProductByTouch() { DoSell(false); }
    void onDisable() override;
    Object& _Tray();

    Ref<Object> productInfoObj;
    Ref<Text> priceTxt, bonusTxt;

    Ref<EventBaseFactoryUI> _ui;
    Ref<Object> _tray; ///< on the stage, which is made anew whenever the screen is shown
    int _slotIdx = 0, _slotStep = 0;
    BigInteger _productPrice;
};
