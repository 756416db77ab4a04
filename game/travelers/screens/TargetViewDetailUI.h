/*
 * Declares the close view of one traveler, made of a happiness panel, a materials panel and
 * buttons whose clicks arrive through the methods named in OPERATIONS. The panels also reach back
 * to it: the happiness panel finds this screen above itself and asks it to fly a letter, and the
 * materials panel closes it by its E_UIType before the shop opens. Who is in view is kept in
 * _actorId, which others read through GetTargetActorId.
 */
#pragma once

#include "engine/object/Hold.h"
#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"
#include "game/travelers/screens/MaterialFlyIcon.h"
#include "game/ui/UIBase.h"
#include "game/ui/params/TravelerParams.h"

class DialogueUI;
class SkillRemainTimeObject;
class TargetViewDetailUI_HappinessLevel;
class TargetViewDetailUI_Materials;
namespace Message {
struct TravelerHappinessGiftMaterial;
}

/// Goes with the camera to a traveler: how happy it is, what can be given to it, and the ways to all else about it.
class TargetViewDetailUI : public UIBase {
public:
    // Each name here is that of a Ref member declared below, so a member that is renamed must be
    // renamed in both places. Plain state such as _actorId and _currentIds stays out of the list.
    FIELDS(TargetViewDetailUI, skillRemainTime, targetViewUI_HappinessLevel, targetViewUI_Materials, leftSlotIconImg,
           rightSlotIconImg, travelerDetailNewIcon, travelerDetailButtonTr, skillButtonObj, selectInfoBtnObj,
           accessoryDot, wardrobeBtnObj, inventoryBtnTr, objectPool, tooltipObj, tempTravelerInfoObj,
           tempTravelerInfoTxt, bubbles)
    OPERATIONS(TargetViewDetailUI, OnClickBtnPicture, OnClickBtnDetail, OnClickBtnTargetChange,
               OnClickBtnItemAccessoryUI, OnClickBtnWardrobeUI, OnClickBtnSkill, OnClickBtnTooltip)
    using BaseActor = Pebblestone::Actor::BaseActor;

    void OnOpenStart(const UI::UIParam& param) override;
    void OnUpdateUI(const UI::UIData& data) override;
    void Execute(float fElapsed) override;
    void OnCloseStart(bool bForceHide) override;

    int GetTargetActorId() const { return _actorId; } ///< -1 before it has shown anybody

    // Places are pixels of the screen.
    void FlyMaterialItem(Asset<Sprite> icon, Vec3 start);
    /// Lets a hairball rise from the traveler's head, and then drop into the bag.
    void FlyHairBallItem(int amount);
    // The happiness panel passes the place of its icon as `start`, and as `end` the method that
    // shows its letter button, so that button waits until `end` is called.
    void FlyItemByLetter(Vec3 start, Callback<void()> end);

    void OnClickBtnPicture();
    void OnClickBtnDetail();
    void OnClickBtnTargetChange(bool isPrevious);
    void OnClickBtnItemAccessoryUI();
    void OnClickBtnWardrobeUI();
    void OnClickBtnSkill();
    // Works as a switch: a second click hides the tooltip again.
    void OnClickBtnTooltip() { tooltipObj->setShown(!tooltipObj->shown()); }

private:
    void onEnable() override;
    void onDisable() override;

    void InfoInit(const UI::UIParamTargetView& opened);
    void _ShowButtons();
    void _ShowLoan();
    void _SetCharacterSlot();
    int _Neighbour(int step) const;
    void _UpdateDots();
    void _OnGift(const Message::TravelerHappinessGiftMaterial& gift);
    void _OnLevelUp();
    void _Open(E_UIType screen, UI::UIParam param);
    void _Fly(MaterialFlyIcon::Flight flight);
    Vec3 _AmongFlights(Vec3 pixel) const;

    Ref<SkillRemainTimeObject> skillRemainTime;
    // This panel looks for the screen with findAbove and uses the result at once, so its object
    // must stay somewhere beneath this one.
    Ref<TargetViewDetailUI_HappinessLevel> targetViewUI_HappinessLevel;
    Ref<TargetViewDetailUI_Materials> targetViewUI_Materials;
    Ref<Image> leftSlotIconImg, rightSlotIconImg;
    Ref<Object> travelerDetailNewIcon, accessoryDot, travelerDetailButtonTr, skillButtonObj, selectInfoBtnObj,
        wardrobeBtnObj, inventoryBtnTr, tooltipObj, tempTravelerInfoObj;
    Ref<LocalFont> tempTravelerInfoTxt;
    Ref<UIObjectPool> objectPool;
    Ref<DialogueUI> bubbles;

    Ref<BaseActor> _baseActor;
    int _actorId = -1;
    std::vector<int> _currentIds; ///< of those who don't rest
    int _currentIndex = -1;
};
