#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/params/TravelerParams.h"

/// What the traveler would like, to be given piece by piece or many at once.
class TargetViewDetailUI_Materials : public Component {
public:
    FIELDS(TargetViewDetailUI_Materials, materialItemSlot, multipleButtonObj, multipleText, emptyDescObj, emptyDescText,
           happyLevelUpDescObj)
    OPERATIONS(TargetViewDetailUI_Materials, OnClickBtnInventory, OnClickBtnMaterialTooltipOpen, OnClcikBtnShop,
               OnClickBtnMax)

    /// How many pieces make a gift, as the player has chosen.
    static int PiecesOfAGift();

    void Init(Pebblestone::Actor::BaseActor& traveler, TargetViewPathInType pathInType);
    void MaterialAmountUpdate();
    void HideDescriptions();

    void OnClickBtnEmptyDesc(int id);
    void OnClickBtnInventory();
    void OnClickBtnMaterialTooltipOpen();
    void OnClcikBtnShop();
    void OnClickBtnMax();

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    Routine _OfferSpecialMaterial();

    Ref<Object> materialItemSlot; ///< the first, of which the others are copies
    Ref<Object> multipleButtonObj, emptyDescObj, happyLevelUpDescObj;
    Ref<LocalFont> multipleText, emptyDescText;

    Ref<Pebblestone::Actor::BaseActor> _baseActor;
    bool _isSpecialMaterial = false; ///< is what lacks
    bool _hadSpecial = false;        ///< when the amounts were last shown
    Routine _offering;
    MessageListeners _messages;
};
