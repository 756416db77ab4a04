#pragma once

#include "engine/math/BigInteger.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"

/// Buys something again and again, such as the next level, with each click. It shows the price, follows what the player
/// owns, and is grey while that is too little. `upgrade-button` of the kit has it:
///     levelUpBtn->Init(E_MoneyType::Gold, {this, &TravelUI::LevelUp});
///     levelUpBtn->SetValue(area.Price()); // whenever it has changed
class BaseUpgradeButton : public Button {
public:
    FIELDS(BaseUpgradeButton, _moneyIcon, _tfValue, _materialIconImg, _materialNeedCntTxt)

    /// The button spends nothing itself.
    void Init(DefsValue::E_MoneyType moneyType, Callback<void()> onUpgrade);
    /// Takes so much of a material too.
    void Init(DefsValue::E_MoneyType moneyType, int materialId, int needCount, Callback<void()> onUpgrade);
    void SetValue(const BigInteger& price);

    /// Whether the player has enough.
    bool IsUpgradeAble() const { return _upgradeAble; }
    bool usable() const override { return _upgradeAble && Button::usable(); }

private:
    void UpdateState();

    Ref<Image> _moneyIcon;
    Ref<Text> _tfValue;
    OptionalRef<Image> _materialIconImg;
    OptionalRef<Text> _materialNeedCntTxt;

    DefsValue::E_MoneyType _moneyType{};
    BigInteger _biValue;
    int _needMaterial = 0, _needAnotherMaterialCount = 0;
    bool _upgradeAble = true;
    MessageListeners _messages;
};
