/*
 * Declares a screen that holds on to its plant and a list of helpers, both of which its private
 * methods read whenever they draw.
 */
#pragma once

#include "engine/ui/ListView.h"
#include "game/framework/localization/LocalFont.h"
#include "game/social/SocialUserData.h"
#include "game/ui/UIBase.h"

class HealingPointElement;
namespace Message {
struct UpdateHealingPointState;
}

/// One of the player's plants: how long it has yet to grow or what its harvest brings, and who has helped.
class HealingPointRecoveryUI : public UIBase {
public:
    FIELDS(HealingPointRecoveryUI, helpers, friendDescText, inProductionObj, inProductionRemainTimeText, completeObj,
           harvestBtn, completeProductionText, completeProductionDetailText1, completeProductionDetailText2)
    OPERATIONS(HealingPointRecoveryUI, OnClickBtnHealingPointRecovery, OnClickBtnGuide)

    void OnOpenStart(const UI::UIParam& param) override;
    Routine OnClickBtnHealingPointRecovery();
    void OnClickBtnGuide();

private:
    // Can run repeatedly while the screen is open; it needs _healingPointElement to be set.
    void _Init();
    void _FillRow(Object& row, int index);
    void _OnUpdateHealingPointState(const Message::UpdateHealingPointState& update);

    Ref<ListView> helpers;
    Ref<Object> inProductionObj, completeObj, harvestBtn;
    Ref<LocalFont> friendDescText, inProductionRemainTimeText, completeProductionText, completeProductionDetailText1,
        completeProductionDetailText2;
    // Shared ownership keeps the element alive while the screen refers to it. It is null when the
    // plant was not found.
    std::shared_ptr<HealingPointElement> _healingPointElement;
    // The rows' source: its size and order must match what the list view was last told.
    SocialUsers _helpers;
};
