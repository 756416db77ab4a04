/*
 * A view on a DecoMakingHandler that is bound from Open to Close. The handler answers for the
 * state, the materials and the time; the card remembers only what it last showed, when that
 * changed and which material is picked. Its click operations act on the handler that is bound at
 * the moment of the tap.
 */
#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"
#include "game/rewards/Price.h"

class DecoGradeUI;
class DecoMakingHandler;
class DecoObjectPreviewerButton;
class LocalFont;
class PayButton;
namespace engine {
class Image;
class Panel;
class Slider;
} // namespace engine

/// The card of one recipe, with a view for each of its states.
class DecoMakingSlot : public Component {
public:
    FIELDS(DecoMakingSlot, stateBases, decoIcon, decoGradeUI, _previewButton, decoNameText, itemCountText,
           makingTimeText, buyRecipeBtn, quickShopObj, materialObj, buyBox, needTxt, buyMaterialBtn, startBtn, tipText,
           remainBar, remainTimeText, finishBtn, adButtonObj)
    OPERATIONS(DecoMakingSlot, OnClickBuyRecipe, OnClickBtnGoShop, OnClickBuyMaterial, OnClickGoGachaShop,
               OnClickBtnInProduction, OnClickBtnRubyComplete, OnClickBtnAdComplete, OnClickBtnComplete)

    void Open(DecoMakingHandler& handler);
    void Close();
    Found<DecoMakingHandler> Handler() const { return _handler; }
    // The handler's state as a number, or 0 when none is bound; DecoModeUI passes it on.
    int GetCurrentState() const;

    void OnClickBuyRecipe();
    void OnClickBtnGoShop();
    void OnClickBuyMaterial();
    void OnClickGoGachaShop();
    void OnClickBtnInProduction();
    void OnClickBtnRubyComplete();
    Routine OnClickBtnAdComplete();
    void OnClickBtnComplete();

private:
    void onFrame() override;
    void _Refresh();
    void _ShowMaterials();
    void _ShowProgress();
    Price _RecipePrice() const;
    int _MissingCount() const;
    Price _MaterialPrice() const;
    /// The buttons of the views lie upon each other, and a double tap is not meant for the next.
    bool _HasSettled() const;

    std::vector<Ref<Object>> stateBases;
    Ref<Image> decoIcon;
    Ref<DecoGradeUI> decoGradeUI;
    Ref<DecoObjectPreviewerButton> _previewButton;
    Ref<LocalFont> decoNameText, itemCountText, makingTimeText, needTxt, tipText, remainTimeText;
    Ref<PayButton> buyRecipeBtn, buyMaterialBtn, finishBtn;
    Ref<Object> quickShopObj, materialObj, buyBox, adButtonObj;
    Ref<Panel> startBtn;
    Ref<Slider> remainBar;

    Found<DecoMakingHandler> _handler;
    int _matId = 0; ///< what the buy box offers
    // The second and the state last drawn, compared to skip needless redraws and to notice a
    // change; -1 stands for nothing drawn yet.
    int _shownSeconds = -1, _shownState = -1;
    // Engine time of the last change of state or purchase of material, from which _HasSettled
    // counts.
    double _changedAt = 0;
    MessageListeners _messages;
};
