/*
 * Draws one recipe's card and turns its buttons into payments, items and calls on the
 * DecoMakingHandler. Messages about making and materials run _Refresh, which shows the view of the
 * current state and redraws its contents. While a making runs, onFrame moves the countdown on
 * between messages. The click methods don't switch the view themselves: that waits for the next
 * _Refresh, after which _HasSettled ignores taps for a moment.
 */
#include "game/deco/screens/DecoMakingSlot.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/MaterialData.h"
#include "game/deco/DecoMakingHandler.h"
#include "game/deco/DecoObjectController.h"
#include "game/deco/screens/DecoObjectPreviewerButton.h"
#include "game/framework/localization/LocalFont.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Ads.h"
#include "game/rewards/screens/PayButton.h"
#include "game/shop/Shop.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/DecoRecords.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/DecoGradeUI.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DecoMakingSlot)

using DefsValue::E_MoneyType;
using DefsValue::E_RewardType;

void DecoMakingSlot::Open(DecoMakingHandler& handler) {
    Close();
    _handler = &handler;
    _matId = 0;
    // Taken before _Refresh, so that opening a card doesn't count as a change of state, which
    // would make its buttons wait.
    _shownState = GetCurrentState();
    object().show();
    const CSVData::DecoObjectData& made = handler.decoObjectData;
    decoIcon->setSprite(DefsFunc::GetRewardIcon(E_RewardType::Deco, made.id));
    decoGradeUI->SetGrade(made.grade);
    _previewButton->SetDecoId(made.id);
    for (auto code : {eMESSAGE_CODE::UpdateDecoMakingState, eMESSAGE_CODE::MaterialChange})
        _messages.Listen(code, this, &DecoMakingSlot::_Refresh);
    _Refresh();
    play(object(), "Open");
}

void DecoMakingSlot::Close() {
    _messages.StopListening();
    _handler = nullptr;
    object().hide();
}

int DecoMakingSlot::GetCurrentState() const { return _handler ? int(_handler->State()) : 0; }

// Also false without a handler, so a click method that tests this first may use _handler.
bool DecoMakingSlot::_HasSettled() const { return _handler && clocks().engine() - _changedAt > 0.3; }

void DecoMakingSlot::_Refresh() {
    if (std::exchange(_shownState, GetCurrentState()) != GetCurrentState()) _changedAt = clocks().engine();
    // The index in stateBases is the number of the state, so the list has to follow the order of
    // DecoMakingSlotState.
    for (size_t state = 0; state < stateBases.size(); state++) stateBases[state]->setShown(int(state) == _shownState);
    const CSVData::DecoObjectData& made = _handler->decoObjectData;
    const bool isKnown = _handler->State() != DecoMakingSlotState::NotOpen;
    decoNameText->showPhrase(isKnown ? Phrase(made.local_name) : _handler->decoRecipeData.GetLocalName());
    if (int owned = DecoObjectController::Instance()->GetDecoObjectCount(made.id); owned < made.stack_limit)
        itemCountText->showPlain("({0} / {1})", owned, made.stack_limit);
    else
        itemCountText->showPlain("<color=#c9503f>({0})</color>", Phrase("local_common_max"));
    makingTimeText->showPhrase(Phrase::time(int64_t(_handler->decoMakingData.MakingTime())));

    buyRecipeBtn->object().setShown(DefsFunc::GetDecoGradePrice(made.grade) >= 0);
    buyRecipeBtn->show(_RecipePrice());
    quickShopObj->setShown(LocalUserInfo::Instance()->IsRecipeItemInRandomRecipeBox(_handler->decoRecipeData.id));
    _ShowMaterials();
    // The countdown is clamped to 0 or more and can't equal -1, so the call below redraws even if
    // the second is the same as before.
    _shownSeconds = -1;
    onFrame();
}

// Not known

Price DecoMakingSlot::_RecipePrice() const {
    return {E_MoneyType::Ruby, DefsFunc::GetDecoGradePrice(_handler->decoObjectData.grade)};
}

void DecoMakingSlot::OnClickBuyRecipe() {
    // Paying comes last in the test, so that no rubies go for a tap that is too early or a recipe
    // that is no longer NotOpen.
    if (!_HasSettled() || _handler->State() != DecoMakingSlotState::NotOpen || !payOrOffer(_RecipePrice())) return;
    InventoryController::Instance()->AddItem(_handler->decoRecipeData.id, 1, true);
    LogManager::SimpleEvent(DefsValue::LogToken::RUBY_USE_DECO_RECIPE_DIRECT);
}

static void openBoxes(ShopCategoryType kind) {
    ShopManager::Instance()->OpenShopUI(ItemShopTabType::Gacha, kind, E_UIType::MenuUI);
}

void DecoMakingSlot::OnClickBtnGoShop() { openBoxes(ShopCategoryType::RandomRecipeBox); }

// Ready

int DecoMakingSlot::_MissingCount() const {
    for (const auto& material : _handler->Materials())
        if (material.id == _matId) return material.Missing();
    return 0;
}

Price DecoMakingSlot::_MaterialPrice() const {
    // Needs a chosen material, so callers come here only with _matId set. For example, 3 missing
    // at 5 rubies each cost 15.
    return {E_MoneyType::Ruby, _MissingCount() * CSVDataManager::Instance().GetMaterialData(_matId)->need_ruby};
}

void DecoMakingSlot::_ShowMaterials() {
    const auto materials = _handler->Materials();
    // The chosen material stays chosen while it is short. Once it is covered, or if none is
    // chosen, the first short one takes its place; 0 means that nothing is missing.
    if (_MissingCount() == 0) {
        auto firstShort = std::ranges::find_if(materials, &DecoMakingHandler::Material::Missing);
        _matId = firstShort == materials.end() ? 0 : firstShort->id;
    }
    showSlots(*materialObj, int(materials.size()), [&](Object& slot, int index) {
        const DecoMakingHandler::Material& material = materials[size_t(index)];
        slot.get<Panel>()->setStyle(material.id == _matId ? "field-on" : "field");
        slot.find("materialIcon")->get<Image>()->setSprite(DefsFunc::GetRewardIcon(E_RewardType::Item, material.id));
        slot.find<LocalFont>()->showPlain(material.Missing() ? "<color=#c9503f>{0}</color> / {1}" : "{0} / {1}",
                                          InventoryController::Instance()->GetItemCount(material.id), material.amount);
        slot.get<Button>()->setInteractable(material.Missing());
        slot.get<Button>()->click.set({this, [this, id = material.id] { _matId = id, _ShowMaterials(); }});
    });
    buyBox->setShown(_matId != 0);
    needTxt->object().setShown(_matId != 0);
    if (_matId != 0) {
        needTxt->show("local_warning_need_item_count", _MissingCount(),
                      DefsFunc::GetRewardName(E_RewardType::Item, _matId));
        buyMaterialBtn->object().setShown(_MaterialPrice().amount > 0);
        buyMaterialBtn->show(_MaterialPrice());
    }
    // Only the style changes, so a tap on the dull button can still explain what is in the way.
    const std::string look = _handler->IsPossibleMaking() ? "button" : "button-off";
    startBtn->setStyle(look);
    startBtn->object().find<Text>()->setStyle("big-" + look);
    tipText->object().hide();
}

void DecoMakingSlot::OnClickBuyMaterial() {
    // Copied first, because a redraw on the way can move _matId on to the next short material.
    const int id = _matId, count = _HasSettled() ? _MissingCount() : 0;
    if (count == 0 || !payOrOffer(_MaterialPrice())) return;
    // Buying need not change the state, so the wait is started by hand; a quick second tap could
    // otherwise pay for the next material.
    _changedAt = clocks().engine();
    InventoryController::Instance()->AddItem(id, count, true);
    LogManager::SimpleEvent(DefsValue::LogToken::RUBY_USE_DECO_MATERIAL_DIRECT);
}

void DecoMakingSlot::OnClickGoGachaShop() { openBoxes(ShopCategoryType::RandomItemBox); }

void DecoMakingSlot::OnClickBtnInProduction() {
    // Stops after a successful start or when there is no reason to give; only a refusal with a
    // reason swaps the need line for the tip.
    if (!_HasSettled() || _handler->Start() || !_handler->Refusal()) return;
    needTxt->object().hide();
    tipText->object().show();
    tipText->show(_handler->Refusal(), _matId ? DefsFunc::GetRewardName(E_RewardType::Item, _matId) : "");
}

// In production

void DecoMakingSlot::onFrame() {
    if (GetCurrentState() != int(DecoMakingSlotState::InProduction)) return;
    const int seconds = std::max(int(_handler->Remaining()), 0);
    // Goes on only when the whole second has changed or _Refresh has reset it. 125 seconds show as
    // 2 and 5, and 30 of 120 left put the bar at 1 - 30 / 120 = 0.75.
    if (std::exchange(_shownSeconds, seconds) == seconds) return;
    remainBar->setValue(1 - _handler->Remaining() / _handler->decoMakingData.MakingTime());
    remainTimeText->show("local_craft_remaintime_min_sec", seconds / 60, seconds % 60);
    finishBtn->show({E_MoneyType::Ruby, _handler->RubyCost()});
    adButtonObj->setShown(_handler->IsAdOffered());
}

void DecoMakingSlot::OnClickBtnRubyComplete() {
    if (!_HasSettled()) return;
    const int rubies = _handler->RubyCost();
    if (canPayOrOffer({E_MoneyType::Ruby, rubies})) _handler->FinishEarly(rubies);
}

Routine DecoMakingSlot::OnClickBtnAdComplete() {
    // Held here because the card can be closed or given another recipe during the ad, which
    // changes _handler.
    Found<DecoMakingHandler> making = _handler;
    if (_HasSettled() && co_await watchAd()) making->FinishEarly(0);
}

void DecoMakingSlot::OnClickBtnComplete() {
    if (_HasSettled()) _handler->Collect();
}
