/*
 * Keeps floating buttons above the built decorations that have a function, and a price tag above
 * the next place to open. Most messages only mark the buttons stale; Execute rebuilds them the
 * next time it runs at home, then moves the followers. A change of hearts skips the rebuild and
 * redraws just the price tag. Each button takes its look and its action from funcButtonOf.
 */
#include "game/deco/screens/DecoHudUI.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "game/data/definitions/DefsIcon.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObjectController.h"
#include "game/deco/DecoPlaceObject.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/Price.h"
#include "game/social/HealingPointController.h"
#include "game/social/HealingPointElement.h"
#include "game/state/DecoDataInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/effects/WorldPositionFollow.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DecoHudUI)

namespace {

// What one slot needs to show and do; height is added to the decoration's position to place the
// button above it.
struct FuncButton {
    const char *tag, *icon;
    float height;
    bool hasNews;
    Callback<void()> press;
};

FuncButton funcButtonOf(const DecoObjectElement& element) {
    using namespace DefsIcon;
    const DecoDataInfo& saved = *DecoDataInfo::Instance();
    switch (element.TableData().func_type) {
    case DecoObjectFuncType::MakeAnvil:
        return {"Tag_DecoMakeBtn", saved.IsInProductionMaking() ? ICON_DECO_MAKING_IN_PRODUCTION : ICON_DECO_MAKING,
                1.8f, saved.IsCompleteMaking(),
                [] { DecoModeController::Instance()->EnterDecoMode({}, UI::DecoMakingUIData{}); }};
    case DecoObjectFuncType::VisitDoor:
        return {"Tag_DecoInviteBtn", ICON_DECO_INVITE, 3.5f, false,
                [] { UIManager::Instance().Show(E_UIType::TravelerInviteUI); }};
    default:
        // Each func_type without a case of its own lands here, so _Refresh has to drop the Deco
        // type before. Without data for the id the state counts as None, which gives the plain
        // icon at height 2.5 and no news.
        auto point = HealingPointController::Instance()->GetHealingPointElementData(element.Id());
        const HealingPointState state = point ? point->localObjectData.currentState : HealingPointState::None;
        const bool grows = state == HealingPointState::InProduction;
        // The callback outlives this call, so it captures the id by value and not the element.
        return {"Tag_DecoHealingPointBtn", grows ? ICON_HEALING_POINT_IN_PRODUCTION : ICON_HEALING_POINT,
                grows ? 1.5f : 2.5f, state == HealingPointState::Complete,
                [id = element.Id()] { HealingPointController::Instance()->OpenHealingPointRecoveryUI(id); }};
    }
}

} // namespace

void DecoHudUI::onStart() {
    using enum eMESSAGE_CODE;
    for (auto code : {BuildDecoObject, UnBuildDecoObject, OpenCustomizePlace, GameModeChange, UpdateDecoMakingState,
                      UpdateHealingPointState})
        _messages.Listen(code, this, [this] { _isStale = true; });
    _messages.Listen(ChangeHeart, this, &DecoHudUI::_ShowNextPlace);
}

void DecoHudUI::Execute(float deltaTime) {
    const bool isAtHome = GamePlayManager::Instance()->PlayMode() == GamePlayMode::Normal;
    atHome->setShown(isAtHome);
    if (!isAtHome || !DecoObjectController::Instance()) return;
    // Tested after the return above, so a change that comes while the player is away stays marked
    // until the island is shown again.
    if (std::exchange(_isStale, false)) _Refresh();
    for (const auto& follower : _shown) follower->Execute(deltaTime);
    if (_decoPlaceOpenUI->object().shown()) _decoPlaceOpenUI->Execute(deltaTime);
}

void DecoHudUI::_Refresh() {
    auto working = DecoObjectController::Instance()->DecoObjectInventory().Built();
    std::erase_if(working, [](auto& element) {
        return element->TableData().parts != DecoObjectType::Npc ||
               element->TableData().func_type == DecoObjectFuncType::Deco;
    });
    // Emptied before the slots are filled, so that followers of decorations no longer listed get
    // no more updates from Execute.
    _shown.clear();
    showSlots(*_originSlot, int(working.size()), [&](Object& slot, int index) {
        const DecoObjectElement& element = *working[size_t(index)];
        const FuncButton look = funcButtonOf(element);
        Button& button = *slot.find<Button>();
        button.object().setTag(look.tag);
        button.object().setName("funcBtn" + std::to_string(element.Id()));
        button.click.set(look.press);
        slot.find("icon")->get<Image>()->setSprite(ResourceManager::LoadSpriteFromAtlas("lobby", look.icon));
        slot.find("news")->setShown(look.hasNews);
        _shown.push_back(slot.get<WorldPositionFollow>());
        _shown.back()->SetTargetPosition(element.Position() + Vec3{0, look.height, 0});
    });
    _ShowNextPlace();
}

void DecoHudUI::_ShowNextPlace() {
    auto island = DecoObjectController::Instance();
    // A change of hearts can lead here outside of Execute and its tests, so the controller is
    // tested again. No controller, closed customizing and no place left all end in a hidden tag.
    auto next = island && island->IsCustomOpen() ? island->GetNextPlaceData() : nullptr;
    _decoPlaceOpenUI->object().setShown(bool(next));
    if (!next) return;
    const BigInteger fee(next->open_fee);
    _tfPrice->showPlain("{0}", fee);
    // Too few hearts change only the style; the tag stays up with its price.
    _decoPlaceOpenUI->object().find<Panel>()->setStyle(canPay({DefsValue::E_MoneyType::Heart, fee}) ? "slot-worn"
                                                                                                    : "pill");
    _decoPlaceOpenUI->SetTargetPosition(island->GetDecoPlaceObject(next->id)->UIPivotPosition());
}

void DecoHudUI::OnClickOpenPlaceUI() { DecoObjectController::Instance()->ShowPreviewNextPlace(); }
