/*
 * Runs the wardrobe screen around two ids, the traveler shown and the costume previewed. ReOpen
 * switches the traveler and loads the costumes, OnClickBtnPreview switches the costume, and both
 * end in _Refresh, which redraws the model, the count, the slots and the offer. The offer shows a
 * note, a shop button, a price or a way to get the traveler, and the click handlers act on the
 * same two ids. Trying a costume on records the traveler's earlier state in _wornBefore, which
 * _ChangeActors compares and empties when the screen closes.
 */
#include "game/items/screens/WardrobeUI.h"

#include "game/actors/BaseActor.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/TravelerData.h"
#include "game/items/CostumeShopDisplayController.h"
#include "game/items/Costumes.h"
#include "game/items/InventoryController.h"
#include "game/items/models/TravelerModelView.h"
#include "game/items/screens/CostumeRewardInfo.h"
#include "game/items/screens/TravelerSwitch.h"
#include "game/items/screens/WardrobeCostumeSlot.h"
#include "game/items/screens/WardrobeSelectCharacterPop.h"
#include "game/rewards/screens/PayButton.h"
#include "game/shop/Shop.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/WayToTraveler.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(WardrobeUI)

static bool hasCome(int travelerId) { return LocalUserInfo::Instance()->IsHaveTraveler(travelerId); }
static bool hasCostume(int costumeId) { return InventoryController::Instance()->IsHaveItem(costumeId); }

/// Those that have come first.
static std::vector<int> travelersWithCostumes() {
    // A stable partition keeps the controller's order within both groups. With travelers 1, 2, 3,
    // 4 of whom only 2 and 4 have come, the result is 2, 4, 1, 3.
    std::vector<int> travelers = InventoryController::Instance()->CostumeTravelerIdList();
    std::ranges::stable_partition(travelers, hasCome);
    return travelers;
}

void WardrobeUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    wardrobeSelectCharacterPop->object().hide();
    // No traveler counts as shown yet, so the ReOpen below takes the preview from what the
    // traveler wears. Without this, opening the screen again on the same traveler would keep the
    // preview of the last visit.
    _travelerId = 0;

    auto opened = param.as<UI::UIParamWardrobeData>();
    // An actor in the param wins over the plain id. Without a param the value is -1, which is not
    // expected in the list, so the first traveler is opened.
    int wanted = !opened ? -1 : opened->baseActor ? opened->baseActor->actorId : opened->actorId;
    std::vector<int> travelers = travelersWithCostumes();
    ReOpen(std::ranges::count(travelers, wanted) ? wanted : travelers.front());
    // Has to follow ReOpen, since the preview accepts only costumes of the list that ReOpen has
    // just loaded.
    if (opened && opened->costumSale) OnClickBtnPreview(opened->costumId);

    Listen(&WardrobeUI::_OnAddCostumeItem);
    Costumes::NoteNew(false);
}

// Also runs for the traveler already shown, on every OnUpdateUI and from the popup. In that case
// the previewed costume stays and only the lists and the offer are read anew.
void WardrobeUI::ReOpen(int travelerId) {
    if (travelerId != _travelerId) _previewedId = Costumes::WornBy(travelerId);
    _travelerId = travelerId;
    _costumes = Costumes::OfTraveler(travelerId);

    std::vector<int> here = travelersWithCostumes();
    // The switch gets only travelers who have come, while the popup lists the others as well. The
    // traveler shown may therefore be absent from this list.
    std::erase_if(here, std::not_fn(hasCome));
    wardrobeSelectCharacter->Init(here, travelerId, {this, &WardrobeUI::ReOpen});
    titleText->find<LocalFont>()->show("local_costume_wardrobe_title",
                                       CSVDataManager::Instance().GetTravelerData(travelerId)->GetLocalName());
    _Refresh();

    // A short rail hangs in the middle.
    constexpr float slotPitch = 214, margins = 30;
    // The content is never narrower than the view. Three costumes need 214 * 3 + 30 = 672, so a
    // view 1000 wide keeps its 1000, while six need 1314 and can be scrolled.
    scrollRect->contentObject().transform().setWidth(
        std::max(scrollRect->transform().size().x, slotPitch * float(_costumes.size()) + margins));
    scrollRect->setOffset({});
}

const CSVData::CostumeData& WardrobeUI::Previewed() const {
    return *CSVDataManager::Instance().GetCostumeData(_previewedId);
}

void WardrobeUI::_Refresh() {
    modelView->ShowTraveler(_travelerId, _previewedId);
    costumeCountText->showPlain("{0} / {1}", std::ranges::count_if(_costumes, hasCostume, &CSVData::CostumeData::id),
                                _costumes.size());
    // The slots are rebuilt from _costumes each time, so the highlight follows _previewedId
    // without any slot having to be told that it lost it.
    showSlots(*costumeSlot, int(_costumes.size()), [&](Object& slot, int index) {
        const CSVData::CostumeData& costume = *_costumes[size_t(index)];
        slot.get<WardrobeCostumeSlot>()->Init(costume, costume.id == _previewedId);
    });
    _ShowOffer();
}

void WardrobeUI::_ShowOffer() {
    // Everything beside the button is hidden first, so each case below has to show only its own
    // parts. The order of the cases matters: a missing traveler comes before an owned costume,
    // that before a package, and a package before the check whether costumes are sold yet.
    for (Object* part : buyCharacterBtn->parent()->children()) part->hide();
    if (!hasCome(_travelerId)) return _SetNotHaverCharacterButton();
    if (hasCostume(_previewedId)) {
        noteTxt->object().show();
        return noteTxt->show("local_costume_turn");
    }
    if (Costumes::PackageWith(Previewed())) return packageBuyBtnObj->show();
    if (!Costumes::AreSoldYet()) {
        noteTxt->object().show();
        return noteTxt->showPhrase(
            DefsFunc::GetUnlockCondtionAreaText(DefsValue::ConstantValue::COSTUME_SHOP_OPEN_AREA_ID));
    }
    buyBtnObj->object().show();
    // Kept because OnClickDirectBuyCostume pays with this stored value. The player is charged what
    // the button showed, even if the price would be computed differently by the time of the tap.
    _shownPrice = Costumes::PriceNow(Previewed());
    buyBtnObj->show(_shownPrice);
    // The base price appears only during a sale, next to the current price on the button. Its text
    // is set either way, which does no harm while it is hidden.
    salePriceObj->setShown(CostumeShopDisplayController::Instance()->IsCurrentSaleCostume(_previewedId));
    salePriceObj->find<LocalFont>()->showPlain("{0}", Costumes::BasePrice(Previewed()).amount.toInt());
}

void WardrobeUI::_SetNotHaverCharacterButton() {
    noteTxt->object().show();
    noteTxt->show("local_costume_not_here", CSVDataManager::Instance().GetTravelerData(_travelerId)->GetLocalName());
    // Turns the one shared button into the offer for a route by giving it an icon and a text.
    auto offer = [this](const char* icon, const char* text) {
        buyCharacterBtn->show();
        buyCharacterBtn->find<Image>()->setSprite(icon);
        buyCharacterBtn->find<LocalFont>()->show(text);
    };
    switch (DefsFunc::CheckGetTravelerRoute(_travelerId)) {
    case CostumeShortcutType::TravelerInvite: return offer("lobby/icn_invite_menu", "local_traveler_invite");
    case CostumeShortcutType::TravelerPackage: return offer("lobby/Icn_Shop", "local_shop_buy_title");
    case CostumeShortcutType::PersonalPuzzleEvent: return offer("lobby/Icn_Puzzle", "local_traveler_invite");
    case CostumeShortcutType::Attendance: return offer("lobby/Icn_Attendance", "local_traveler_invite");
    // For any other route the button stays hidden and only the note above remains.
    default: return;
    }
}

void WardrobeUI::OnClickBtnPreview(int costumeId) {
    // Ignores costumes that do not belong to the traveler shown. This matters for ids from outside
    // the rail, as from the opening param or from a message about a new costume.
    if (!std::ranges::count(_costumes, costumeId, &CSVData::CostumeData::id)) return;
    _previewedId = costumeId;
    // Only a traveler with local data can wear something; for others the costume is merely
    // previewed. try_emplace copies the state at the first try and leaves it alone later: who came
    // in costume 5 and tries 7, then 9, still has 5 on record.
    if (auto traveler = LocalUserInfo::Instance()->GetLocalTravelerData(_travelerId))
        Costumes::Wear(Previewed(), _wornBefore.try_emplace(_travelerId, *traveler).first->second);
    _Refresh();
}

void WardrobeUI::OnClickDirectBuyCostume() {
    if (canPayOrOffer(_shownPrice, E_UIType::MAX, E_UIType::WardrobeUI)) Costumes::Buy(Previewed(), _shownPrice);
}

void WardrobeUI::_OnAddCostumeItem(const Message::AddCostumeItem& added) {
    // Puts the new costume on at once if it belongs to the traveler shown. The reward display
    // below appears in either case.
    OnClickBtnPreview(added.CostumeId);
    newCostume->Init({.RewardType = DefsValue::E_RewardType::Item, .RewardCount = 1, .RewardId = added.CostumeId});
    play(newCostume->object(), "New");
}

void WardrobeUI::OnClickBtnShop() {
    // The package is looked up again at the tap, and if there is none any more, nothing opens.
    if (auto package = Costumes::PackageWith(Previewed()))
        ShopManager::Instance()->OpenPackagePopupUI(PackageSubscribePathInType::Direct, package);
}

void WardrobeUI::OnClickGetTraveler() { leadToTraveler(_travelerId, *this); }

void WardrobeUI::OnClickShowCharacterSelectListPop() {
    wardrobeSelectCharacterPop->Show(travelersWithCostumes(), {this, &WardrobeUI::ReOpen});
}

void WardrobeUI::OnCloseStart(bool bForceHide) {
    // The changes reach the world here rather than in Close, so they also happen when the screen
    // is closed without going through Close.
    _ChangeActors();
    modelView->Close();
    UIBase::OnCloseStart(bForceHide);
}

void WardrobeUI::_ChangeActors() {
    // The exchange empties the record before the loop, so a second call finds nothing to do. A
    // traveler who tried 7 and went back to 5 is skipped, as nothing differs in the end. The last
    // argument is true only for the traveler on screen.
    for (auto& [travelerId, before] : std::exchange(_wornBefore, {}))
        if (Costumes::WornBy(travelerId) != before.costumeId)
            TravelerController::Instance()->ChangeTravelerByCostume(travelerId, travelerId == _travelerId);
}

/// The player who leaves goes to see the traveler, unless that one rests. A wardrobe that makes way for something else
/// leads nowhere.
void WardrobeUI::Close() {
    UIBase::Close();
    if (auto actor = TravelerController::Instance()->GetActor(_travelerId); actor && !actor->LocalData->isHide)
        UIManager::Instance().Show(E_UIType::TargetViewDetailUI,
                                   UI::UIParamTargetView{TargetViewPathInType::Direct, actor});
}
