#pragma once

#include "engine/math/BigInteger.h"
#include "engine/ui/Image.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"

/// How an upgrade button looks while the player can pay, or while the player can't.
struct UpgradeButtonStateInfo {
    Color color, fontColor, fontDescColor;
    Asset<Sprite> sprite;                      ///< of a background that is an image
    std::string style;                         ///< of one that is a panel
    std::vector<Ref<Object>> listEnableObject; ///< seen in this look alone
    FIELDS(UpgradeButtonStateInfo, color, fontColor, fontDescColor, sprite, style, listEnableObject)
};

/// The price on an upgrade button. It follows the gold, hearts, rubies and materials that the player owns, and shows
/// whether they are enough.
class BaseUpgradeButtonState : public Component {
public:
    FIELDS(BaseUpgradeButtonState, _ableInfo, _disableInfo, _bg, _moneyIcon, _tfValue, _materialIconImg,
           _materialNeedCntTxt, _tfDescValue)

    /// With a `materialId` it takes so much of that too.
    void Init(DefsValue::E_MoneyType moneyType, int materialId = 0, int needCount = 0);
    void Release() { _messages.StopListening(); }

    void SetValue(const BigInteger& value); ///< reads "4.20B"
    void SetValue(int value);               ///< reads "4200"
    /// Nothing is left to buy.
    void SetMaxLevel(bool bMaxLevel);

    bool IsUpgradeAble() const { return _upgradeAble; }
    DefsValue::E_MoneyType MoneyType() const { return _moneyType; }
    const BigInteger& Price() const { return _biValue; }
    void UpdateState();

private:
    void _SetPrice(const BigInteger& value, const Phrase& text);
    bool _CanPay() const;
    void _ShowLook(bool upgradeAble);

    UpgradeButtonStateInfo _ableInfo, _disableInfo;
    Ref<Graphic> _bg;
    OptionalRef<Image> _moneyIcon, _materialIconImg;
    OptionalRef<LocalFont> _tfValue, _materialNeedCntTxt, _tfDescValue;

    DefsValue::E_MoneyType _moneyType{};
    BigInteger _biValue;
    int _needMaterial = 0, _needAnotherMaterialCount = 0;
    bool _upgradeAble = true, _bMaxLevel = false;
    MessageListeners _messages;
};
