/*
 * Binds the widgets of a slot to a bench and its state. SetData supplies the bench and draws it;
 * later changes arrive through the click handlers or through onFrame, and lead back to Refresh.
 * What is drawn is worked out anew from the bench, so the slot itself stores little.
 */
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"
#include "game/items/CraftBench.h"

class PayButton;

/// Shows one bench of the workshop, with the buttons for its next step.
class CraftSlot : public Component {
public:
    FIELDS(CraftSlot, titleTxt, craftTypeImg, lockImg, lockInfoTxt, lockSlotOpenBtn, elementBox, craftBtn, aniBox,
           craftingBox, remainBar, remainTimeTxt, finishBox, rubyCompleteBtn, adCompleteBtn, completeGlow, completeTxt,
           completeBtn)
    OPERATIONS(CraftSlot, OnClickUnlockSlot, OnClickCraft, OnClickRubyComplete, OnClickAdComplete, OnClickComplete)

    void SetData(CraftBench bench);

    void OnClickUnlockSlot();
    void OnClickCraft();
    void OnClickRubyComplete();
    // A coroutine, because it has to wait for the ad to end before it finishes the bench.
    Routine OnClickAdComplete();
    void OnClickComplete();

private:
    void onFrame() override;
    void Refresh();
    void ShowNextStep();
    Phrase RecipeName() const;
    void ShowRecipe(CraftSlotState state);
    void ShowLock();
    void ShowMaterials(const std::vector<Price>& materials);
    void ShowTime();

    Ref<LocalFont> titleTxt, lockInfoTxt, remainTimeTxt;
    Ref<Image> craftTypeImg;
    Ref<Object> lockImg, elementBox, aniBox, craftingBox, finishBox, adCompleteBtn, completeGlow, completeTxt,
        completeBtn;
    Ref<Button> lockSlotOpenBtn, craftBtn;
    Ref<Slider> remainBar;
    Ref<PayButton> rubyCompleteBtn;

    // Holds bench 0 until SetData replaces it.
    CraftBench _bench{0};
    // The whole second drawn last, which onFrame compares so that the text is not set every frame.
    int _shownSeconds = 0;
};
