/*
 * Runs the close view of one traveler. InfoInit ties the actor to the panels, the list of
 * neighbours and the camera, and messages about gifts and levels then refresh single parts. Icons
 * in flight come from one pool, which Execute moves. The actor can be replaced while the view is
 * open, so the id is kept beside it to look it up again. OnCloseStart hands the camera back and
 * lets the rest of the travel screen know.
 */
#include "game/travelers/screens/TargetViewDetailUI.h"

#include "game/actors/AstarAI.h"
#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TargetViewCamera.h"
#include "game/camera/TouchManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/MaterialData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/TravelerTexts.h"
#include "game/travelers/icons/DialogueUI.h"
#include "game/travelers/screens/SkillRemainTimeObject.h"
#include "game/travelers/screens/TargetViewDetailUI_HappinessLevel.h"
#include "game/travelers/screens/TargetViewDetailUI_Materials.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/popups/PowerUpUI.h"

COMPONENT(TargetViewDetailUI)

static TargetViewController& closeUpView() { return *CameraManager::Instance()->targetViewController; }

void TargetViewDetailUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    UIManager& screens = UIManager::Instance();
    screens.powerUpUI->HangFrom(PowerUpUI::belowFaces);
    if (screens.IsOpen(E_UIType::TravelerDetailUI)) screens.Close(E_UIType::TravelerDetailUI, true, false);
    // Has to come before _ShowLoan, which reads the id that InfoInit sets.
    if (auto opened = param.as<UI::UIParamTargetView>(); opened && opened->baseActor) InfoInit(*opened);
    closeUpView().CurrentTargetViewCamera().FocusOnTarget();
    _ShowLoan();
    tooltipObj->hide();
    Listen(&TargetViewDetailUI::_OnGift);
    Listen(eMESSAGE_CODE::TravelerHappinessLevelUp, &TargetViewDetailUI::_OnLevelUp);
    Listen(eMESSAGE_CODE::TravelerLetterReward, &TargetViewDetailUI::_UpdateDots);
}

// Runs on opening and again when the traveler has a new actor, so it starts by clearing what it
// fills: the list, the index and the flights.
void TargetViewDetailUI::InfoInit(const UI::UIParamTargetView& opened) {
    BaseActor& actor = *opened.baseActor;
    _baseActor = &actor;
    _actorId = actor.actorId;
    TouchManager::Instance()->HitTr = &actor.object();
    _currentIds.clear();
    _currentIndex = -1;
    // Hidden travelers are left out of the round. If the one in view is hidden, the index stays at
    // -1, from which the next is the first in the list and the previous is the last.
    for (const auto& [id, other] : TravelerController::Instance()->travelerDic) {
        if (other->LocalData->isHide) continue;
        if (id == _actorId) _currentIndex = int(_currentIds.size());
        _currentIds.push_back(id);
    }
    // Needs the finished list, as it looks up both neighbours in it.
    _SetCharacterSlot();
    targetViewUI_Materials->Init(actor, opened.pathInType);
    targetViewUI_HappinessLevel->Init(actor);
    skillRemainTime->Init(actor);
    _UpdateDots();
    _ShowButtons();
    // Icons that still fly for the traveler before this one go back.
    objectPool->ReturnAll();
    bubbles->Silence();
    MessageSender::Instance().TravelOpenUIActive(false);
    actor.ForceReleaseLOD();
    if (opened.pathInType == TargetViewPathInType::Picture) return; // from there it still looks at the traveler

    // Runs later, from the camera, so callAction is copied: the parameter may be gone by then.
    // During a tutorial the small talk is left out, but the caller is told of the arrival all the
    // same.
    auto greet = [&actor, arrived = opened.callAction] {
        constexpr float seconds = 4;
        if (!UIManager::Instance().IsTutorialOn)
            MessageSender::Instance().ActorDialogue(&actor, TravelerTexts::smallTalk(actor.TableData()), seconds, {});
        arrived();
    };
    closeUpView().StartTargetView(TargetViewTargetType::Traveler, actor.object(),
                                  actor.get<AstarAI>()->targetViewOffset, {&actor, greet});
}

void TargetViewDetailUI::_ShowButtons() {
    const int crafterId = CSVDataManager::Instance().constantData().craft_traveler_id;
    // The crafter has the skill button in place of the other two.
    const bool isCrafter = _actorId == crafterId;
    skillButtonObj->setShown(isCrafter);
    // Offered only if there is something to choose between, so one wanted material hides it, and
    // only if the crafter is there.
    selectInfoBtnObj->setShown(!isCrafter && _baseActor->HappinessLevel().HasLevels() &&
                               _baseActor->TableData().wanted_material_id.size() > 1 &&
                               TravelerController::Instance()->IsHaveTraveler(crafterId));
    wardrobeBtnObj->setShown(!isCrafter &&
                             std::ranges::count(InventoryController::Instance()->CostumeTravelerIdList(), _actorId));
}

/// For how long an event still lends it.
void TargetViewDetailUI::_ShowLoan() {
    const EventController& events = *EventController::Instance();
    tempTravelerInfoObj->hide();
    // No list of opened events is treated like an empty one, and the loan stays hidden.
    for (int eventId : events.GetOpenedEventIdList().value_or(std::vector<int>())) {
        auto event = CSVDataManager::Instance().GetEventData(eventId);
        // The event must name this traveler, and the player must have got the traveler through
        // this very event.
        if (!event || event->preview_id1 != _actorId ||
            !LocalUserInfo::Instance()->IsTempInvitedTraveler(_actorId, eventId))
            continue;
        tempTravelerInfoObj->show();
        // The text wants a moment and not a length: at time 1000 with 600 left it counts down to
        // 1600.
        tempTravelerInfoTxt->countDownTo(GameTimer::Instance().CurrentTime() + events.GetRemainEventTime(eventId),
                                         {.style = TimeStyle::OneUnit, .key = "local_event_limit_character_time"});
    }
}

/// In the wardrobe the traveler may have got a new actor.
void TargetViewDetailUI::OnUpdateUI(const UI::UIData& data) {
    UIBase::OnUpdateUI(data);
    // Looked up by id, because _baseActor may be the old one. Without an actor the view closes,
    // with a new one it is set up afresh, and with the same one only the changing parts are
    // renewed.
    auto actor = TravelerController::Instance()->GetActor(_actorId);
    if (!actor) return Close();
    if (actor != _baseActor) return InfoInit({.baseActor = actor});
    _UpdateDots();
    targetViewUI_HappinessLevel->HappinessInfoUpdate(false);
    targetViewUI_Materials->MaterialAmountUpdate();
}

void TargetViewDetailUI::Execute(float fElapsed) { objectPool->Execute(fElapsed); }

void TargetViewDetailUI::onEnable() {
    // This may also run when no close view is active, and then there is no target to focus on.
    if (auto cameras = CameraManager::Instance(); cameras && cameras->IsTargetView())
        closeUpView().CurrentTargetViewCamera().FocusOnTarget();
}

void TargetViewDetailUI::onDisable() {
    UIBase::onDisable();
    // The manager may already be gone when this is disabled, unlike in OnCloseStart, which counts
    // on it.
    if (auto cameras = CameraManager::Instance()) cameras->ToggleBokeh(false);
}

// The counterpart of opening: speech stops, the travel screen is told that it is active again, the
// blur and the close camera end, and the power-up display returns to its usual height.
void TargetViewDetailUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    tooltipObj->hide();
    bubbles->Silence();
    MessageSender::Instance().TravelOpenUIActive(true);
    CameraManager::Instance()->ToggleBokeh(false);
    closeUpView().StopTargetView();
    // A quick finger may close the view below the sheet that dresses up; on its own that would take the camera again.
    UIManager& screens = UIManager::Instance();
    if (screens.IsOpen(E_UIType::ItemAccessoryUI)) screens.Close(E_UIType::ItemAccessoryUI);
    screens.powerUpUI->HangFrom(PowerUpUI::usualHeight);
}

// Gifts

/// A letter waits to be read, or something to be put on.
void TargetViewDetailUI::_UpdateDots() {
    const TravelerController& travelers = *TravelerController::Instance();
    // Without a traveler both dots are hidden, and the controller isn't asked.
    travelerDetailNewIcon->setShown(_baseActor && travelers.IsTravelerLetterAlarm(*_baseActor));
    accessoryDot->setShown(_baseActor && travelers.EquipItem(*_baseActor));
}

void TargetViewDetailUI::_OnGift(const Message::TravelerHappinessGiftMaterial& gift) {
    // The points to show come with the message, while the amounts are read anew.
    targetViewUI_HappinessLevel->HappinessInfoUpdate(true);
    targetViewUI_HappinessLevel->HappinessAddPointTween(gift.giftPoint);
    targetViewUI_Materials->MaterialAmountUpdate();
}

void TargetViewDetailUI::_OnLevelUp() {
    targetViewUI_HappinessLevel->OpenLetterOfMindIcon();
    _UpdateDots();
}

// Flights are placed within the pool, so every start and end passes through here. Places on the
// screen are handed in as they are, but a place in the world must go through the camera first, as
// the traveler's head does.
Vec3 TargetViewDetailUI::_AmongFlights(Vec3 pixel) const {
    return objectPool->transform().toLocal({pixel.x, pixel.y, 0});
}

void TargetViewDetailUI::_Fly(MaterialFlyIcon::Flight flight) {
    objectPool->GetObject<MaterialFlyIcon>().Start(std::move(flight));
}

// Added after the conversion, so it is measured in the pool's own units.
static constexpr Vec3 flightRise{0, 150, 0};

void TargetViewDetailUI::FlyMaterialItem(Asset<Sprite> icon, Vec3 start) {
    _Fly({FlyItemType::Material, std::move(icon), _AmongFlights(start), _AmongFlights(start) + flightRise});
}

// Flies in two legs: the hairball rises from the head with its amount, and when that ends a second
// icon drops into the bag.
void TargetViewDetailUI::FlyHairBallItem(int amount) {
    CSVDataManager& tables = CSVDataManager::Instance();
    const Asset<Sprite> icon = tables.GetMaterialData(tables.constantData().hairball_drop_material_id)->GetIcon();
    const Vec3 head =
        _AmongFlights(CameraManager::Instance()->mainCamera()->toScreen(_baseActor->head->transform().position()));
    // The bag's place is read when the first leg ends, so the drop still meets a button that has
    // moved. The icon is held by value, since the function has long returned by then.
    auto dropIntoBag = [this, icon] {
        const Vec3 bag = _AmongFlights(inventoryBtnTr->transform().position());
        _Fly({FlyItemType::Inven, icon, bag + Vec3{0, 120, 0}, bag});
    };
    _Fly({FlyItemType::HairBall, icon, head, head + flightRise, {this, dropIntoBag}, amount});
}

// The end action goes with the flight, so the caller can wait with its next step until the letter
// has reached the button.
void TargetViewDetailUI::FlyItemByLetter(Vec3 start, Callback<void()> end) {
    _Fly({FlyItemType::Letter, Asset<Sprite>::find("lobby/Icn_Short_letter"), _AmongFlights(start),
          _AmongFlights(travelerDetailButtonTr->transform().position()), std::move(end)});
}

// The one before and the next

int TargetViewDetailUI::_Neighbour(int step) const {
    // Goes round at both ends: of five, the one after index 4 is 0 and the one before 0 is 4. It
    // is meant for single steps, and an empty list has no valid answer, so both callers rule that
    // out first.
    const int count = int(_currentIds.size()), index = _currentIndex + step;
    return index < 0 ? count - 1 : index >= count ? 0 : index;
}

void TargetViewDetailUI::_SetCharacterSlot() {
    for (auto [image, step] : {std::pair(leftSlotIconImg, -1), std::pair(rightSlotIconImg, 1)}) {
        // With an empty list both sides show the traveler in view, and with a single entry both
        // show that one.
        const int id = _currentIds.empty() ? _actorId : _currentIds[size_t(_Neighbour(step))];
        image->setSprite(CSVDataManager::Instance().GetTravelerData(id)->UiIcon());
    }
}

void TargetViewDetailUI::OnClickBtnTargetChange(bool isPrevious) {
    // Switching stays closed until the player knows the camp.
    if (_currentIds.empty() || !LocalUserInfo::Instance()->KnowsTheCamp()) return;
    _currentIndex = _Neighbour(isPrevious ? -1 : 1);
    _SetCharacterSlot();
    const int id = _currentIds[size_t(_currentIndex)];
    const UIManager& screens = UIManager::Instance();
    // During a tutorial only a traveler that it allows can be opened.
    if (screens.IsTutorialOn && !screens.tutorialUI->CanTouchTargetInTutorial(id)) return;
    // Asks for this same screen with another traveler instead of swapping fields here, so that the
    // change takes the usual way of opening.
    _Open(UI_Type(),
          UI::UIParamTargetView{TargetViewPathInType::TargetChange, TravelerController::Instance()->GetActor(id)});
}

// Further screens

void TargetViewDetailUI::_Open(E_UIType screen, UI::UIParam param) {
    // Hidden first, so that it isn't still open on return from the other screen.
    tooltipObj->hide();
    UIManager::Instance().Show(screen, std::move(param));
}

void TargetViewDetailUI::OnClickBtnPicture() {
    // Tells the picture screen where it was opened from.
    _Open(E_UIType::PictureUI, UI::UIParamPictureData{PicturePathInType::TargetViewDetail});
}
void TargetViewDetailUI::OnClickBtnDetail() { _Open(E_UIType::TravelerDetailUI, UI::UIParamBaseActor{_baseActor}); }
void TargetViewDetailUI::OnClickBtnItemAccessoryUI() {
    // Takes the id, where the detail screen takes the actor itself.
    _Open(E_UIType::ItemAccessoryUI, UI::UIParamItemAccessory{_actorId});
}
void TargetViewDetailUI::OnClickBtnWardrobeUI() { _Open(E_UIType::WardrobeUI, UI::UIParamWardrobeData::Of(_actorId)); }
// Reached by the button that _ShowButtons leaves to the crafter, so the actor passed on is the
// crafter.
void TargetViewDetailUI::OnClickBtnSkill() { _Open(E_UIType::CraftUI, UI::UIParamCraftData{_baseActor}); }
