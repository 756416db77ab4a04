/*
 * Declares the dressing screen, whose state is the traveler, the part being listed and the
 * selection in each part. The actor is looked up by id whenever it is needed, so a traveler who
 * has gone gives null and not a stale reference. List, details and mirror are widgets of their
 * own, which the private methods keep in step.
 */
#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/messages/ItemMessages.h"
#include "game/ui/UIBase.h"

#include <map>

class InventoryList;
class ItemDetailInfo;
class SkillRemainTimeObject;
class TargetViewDetailUI_Acc;
class TravelerModelView;
class TravelerSwitch;
namespace Pebblestone::Actor {
class BaseActor;
}

/// Dresses the traveler whom the camera looks at. That one also tries on what the player doesn't have; the mirror shows
/// what it really wears.
class ItemAccessoryUI : public UIBase {
public:
    FIELDS(ItemAccessoryUI, accBtns, accessoryList, accTitleTxt, accCountTxt, itemDetailInfo, noAccNotiTextObj,
           nameText, ratingIcon, skillRemainTime, favoriteCheckMarkObj, wardrobeUIBtnObj, travelerSwitch, modelView)
    OPERATIONS(ItemAccessoryUI, OnClickFavoriteCheck, OnClickWardrobe)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    // Sets the screen up again for the same traveler, or closes it if that one is gone.
    void OnUpdateUI(const UI::UIData& data) override;
    void OnCloseStart(bool bForceHide) override;
    void Close() override;

    void OnSelectMainMenu(AttachPivotType part);
    void OnClickFavoriteCheck();
    void OnClickWardrobe();

private:
    // Null when no traveler has this id any more; check it wherever that can happen.
    Ref<Pebblestone::Actor::BaseActor> _Actor() const;
    void _OpenInit(int actorId);
    void _ShowTraveler();
    void _ShowMirror();
    void _ShowList();
    // Takes 0 for none. List, details and memory change together here, so selections should go
    // through it.
    void _Select(int accessoryId);
    void _ChangeTarget(int actorId);
    void _OnLockedSlot(AttachPivotType part, int unlockLevel);
    void _OnAccessoryItemEquip(const Message::AccessoryItemEquip& change);
    void _OnAccessoryUISelectSlot(const Message::AccessoryUISelectSlot& slot);

    Ref<TargetViewDetailUI_Acc> accBtns;
    Ref<InventoryList> accessoryList;
    Ref<ItemDetailInfo> itemDetailInfo;
    Ref<LocalFont> accTitleTxt, accCountTxt, nameText;
    Ref<Object> noAccNotiTextObj, favoriteCheckMarkObj, wardrobeUIBtnObj;
    Ref<Image> ratingIcon; ///< of its happiness, or else of its grade
    Ref<SkillRemainTimeObject> skillRemainTime;
    Ref<TravelerSwitch> travelerSwitch;
    Ref<TravelerModelView> modelView;

    // Must be set before _Actor() is of use; _OpenInit does that first.
    int _actorId = -1;
    AttachPivotType _currentPart = AttachPivotType::None;
    std::map<AttachPivotType, int> _dicSelectParts; ///< the accessory that is selected there
};
