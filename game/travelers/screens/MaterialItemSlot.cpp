/*
 * Draws one gift material and turns a press into gifts. A press that is allowed starts the _Hold
 * routine, which gives at once and then repeats with shorter pauses. Letting go, leaving the slot,
 * a pause, or another material or traveler ends it. Each gift goes to the traveler's happiness
 * level and sets off the flying pictures of the panel above.
 */
#include "game/travelers/screens/MaterialItemSlot.h"

#include "engine/store/Store.h"
#include "engine/ui/CanvasGroup.h"
#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/MaterialData.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/screens/TargetViewDetailUI.h"
#include "game/travelers/screens/TargetViewDetailUI_Materials.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/buttons/CustomButtonScale.h"
#include "game/ui/widgets/buttons/CustomButtonSound.h"

COMPONENT(MaterialItemSlot)

void MaterialItemSlot::Init(int id, Pebblestone::Actor::BaseActor& traveler) {
    auto material = CSVDataManager::Instance().GetMaterialData(id);
    // Compared before the fields are overwritten, so that only a real change breaks off a hold.
    if (material != materialData || _baseActor.get() != &traveler) OnPointRelease();
    materialData = material;
    _baseActor = &traveler;
    object().setName("gift" + std::to_string(id));
    icon->setSprite(material->GetIcon());
    cooltimeIcon->setSprite(material->GetIcon());
    pointText->setText(std::to_string(material->gain_happy_point));
    amountText->setText(Phrase::count(_Owned()).text());
    ownObj->setShown(_Owned() > 0);
    onFrame();
}

/// What fills a traveler up grows back in the slot while it rests.
void MaterialItemSlot::onFrame() {
    if (!_baseActor) return;
    const bool fillsUp = materialData->gift_cooltime != 0;
    // The rest of the wait as a share: with 0.25 left the icon is filled to 0.75 and the slot is
    // dimmed. A material without a cooltime counts as not waiting.
    const auto waiting = float(fillsUp ? _baseActor->HappinessLevel().FillValueRemainCoolTime() : 0);
    cooltimeIcon->setFillAmount(ownObj->shown() ? 1 - waiting : 0);
    get<CanvasGroup>()->setAlpha(waiting > 0 ? 0.6f : 1);
    notAniObj->setShown(fillsUp && !_baseActor->IsWanadering());
}

int MaterialItemSlot::_Owned() const { return InventoryController::Instance()->GetItemCount(materialData->id); }

int MaterialItemSlot::_MaterialCount() const {
    // Owning 3 where a gift takes 10 gives 3. Owning none still gives 1, so that the question
    // whether it can be given is about a real amount. The upper bound must not be below 1, or
    // std::clamp is undefined.
    return std::clamp(_Owned(), 1, TargetViewDetailUI_Materials::PiecesOfAGift());
}

void MaterialItemSlot::onPointerDown(const Pointer&) {
    // A second finger can't start another hold while one runs.
    if (!_baseActor || _holding.running()) return;
    get<CustomButtonScale>()->PlayEndTween();
    // This doesn't return: the check below still decides about the gift.
    if (_Owned() < 1) object().findAbove<TargetViewDetailUI_Materials>()->OnClickBtnEmptyDesc(materialData->id);
    if (!_baseActor->HappinessLevel().IsGiftable(materialData->id, _MaterialCount())) return _TellWait();
    _CountPress();
    _holding = _Hold();
}

void MaterialItemSlot::_TellWait() const {
    // Rounded up, so 0.2 seconds left is told as 1 and not as 0.
    const auto seconds = int64_t(std::ceil(_baseActor->HappinessLevel().RemainCoolTime()));
    if (_Owned() > 0 && seconds > 0)
        toast("local_system_active_skill_desc", Phrase::time(seconds, TimeStyle::TwoUnits));
}

void MaterialItemSlot::onPointerUp(const Pointer&) { OnPointRelease(); }

// Also called when nothing is held, so it must not count on a running routine.
void MaterialItemSlot::OnPointRelease() {
    _holding.stop();
    get<CustomButtonScale>()->PlayStartTween();
}

/// It ends where less is left than the last gift was: the rest takes a press of its own.
Routine MaterialItemSlot::_Hold() {
    // With the default speeds the pause goes 0.1, 0.09 and so on, and stays at 0.04 from the
    // seventh gift. Each round waits twice, so it shrinks from 0.2 to 0.08 seconds.
    for (float pause = maxSpeed;; pause = std::max(pause - 0.01f, minSpeed)) {
        // Fixed before the gift, so that the check at the end asks for the same number and not for
        // a smaller, clamped one.
        const int count = _MaterialCount();
        get<CustomButtonScale>()->PlayEndTween();
        _OnGiftMaterial(count);
        co_await gameSeconds(pause);
        get<CustomButtonScale>()->PlayStartTween();
        co_await gameSeconds(pause);
        // The traveler may have gone during the waits, so it is checked before it is used again.
        if (!_baseActor || !_baseActor->HappinessLevel().IsGiftable(materialData->id, count)) co_return;
    }
}

void MaterialItemSlot::_OnGiftMaterial(int count) {
    using DefsValue::ConstantValue::TARGET_VIEW_MATERIAL_TOOLTIP;
    TargetViewDetailUI_Materials& row = *object().findAbove<TargetViewDetailUI_Materials>();
    TargetViewDetailUI& panel = *object().findAbove<TargetViewDetailUI>();
    // Taken before the gift is given, so it tells how the gift found the traveler.
    const bool isTooBusyToEat = materialData->gift_cooltime != 0 && !_baseActor->IsInteractable();
    row.HideDescriptions();
    panel.FlyMaterialItem(materialData->GetIcon(), transform().toWorld({0, 30, 0})); // clear of its count
    get<CustomButtonSound>()->PlaySound();
    _baseActor->HappinessLevel().GiftMaterial(materialData->id, count, {},
                                              {&panel, &TargetViewDetailUI::FlyHairBallItem});
    // The setting remembers that the tooltip was opened, so later gifts don't open it again.
    if (!isTooBusyToEat || settings().has(TARGET_VIEW_MATERIAL_TOOLTIP)) return;
    settings().set(TARGET_VIEW_MATERIAL_TOOLTIP, std::string("true"));
    row.OnClickBtnMaterialTooltipOpen();
}

/// A new player who taps and taps is told once that it can be held.
void MaterialItemSlot::_CountPress() {
    using namespace DefsValue::TutorialValue;
    constexpr const char* tipTextTypeHappyLevel = "TipTextTypeHappyLevel";
    constexpr int told = 99, presses = 5;
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    // The count comes last, so a press counts only while the tip is still to be told. The fifth
    // such press on this slot shows it.
    if (settings().integer(tipTextTypeHappyLevel) == told || !player.KnowsTheCamp() ||
        player.IsClearedTutorial(TUTORIAL_DECO_END) || ++_clickCount < presses)
        return;
    settings().set(tipTextTypeHappyLevel, told);
    MessageSender::Instance().MenuTipTextShow("local_press_button_tip_desc",
                                              transform().position().y + 0.7f * transform().screenArea().size.y);
}
