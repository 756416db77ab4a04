// Actions that change the world, or what the player has.

#include "engine/math/Random.h"
#include "game/actors/BaseActor.h"
#include "game/actors/behaviors/TreasureFindEventBehavior.h"
#include "game/actors/spots/EventSpotController.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/items/InventoryController.h"
#include "game/lobby/MenuUI.h"
#include "game/rewards/Grant.h"
#include "game/scenery/TravelPlace.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/travelers/TravelerController.h"
#include "game/tutorial/TutorialConditions.h"
#include "game/tutorial/TutorialUI.h"
#include "game/tutorial/actions/TutorialBasicAction.h"
#include "game/tutorial/screens/TutorialRewardBar.h"
#include "game/ui/UIManager.h"

namespace Fernhollow::Tutorial {

// Gives null when there is no such traveler, so callers have to check.
static Ref<Pebblestone::Actor::BaseActor> calledTraveler(bool lastInvited) {
    const TravelerController& roster = *TravelerController::Instance();
    return lastInvited ? roster.GetLastInvitedActor() : roster.GetFirstActor();
}

/// Has a traveler stop what it is doing.
class TutorialActorAniCancleAction : public TutorialInstantAction {
public:
    FIELDS(TutorialActorAniCancleAction, callInvitedActor, delay, nextActions)

private:
    void Do() override {
        if (auto traveler = calledTraveler(callInvitedActor)) {
            traveler->ForceEndLoop();
            traveler->OnDisableInteraction();
        }
        // Outside the check, so the next actions follow even when there is no traveler. The action
        // itself does not wait for them: with a delay of 1.5 it ends now, and they start 1.5
        // seconds of game time later.
        After(delay, {this, [this] { startAll(nextActions); }});
    }

    bool callInvitedActor = false;
    float delay = 0;
    Actions nextActions;
};
COMPONENT(TutorialActorAniCancleAction)

/// Sends a traveler through an event spot, and ends when it leaves.
class TutorialSpotAction : public TutorialBasicAction {
public:
    FIELDS(TutorialSpotAction, spotTag, callInvitedActor, spotTutorialStartActions, spotTutorialEndActions)

private:
    void Perform() override {
        Ref<Object> tagged = Overlay().GetTutorialObj(spotTag, false, {});
        auto spot = tagged ? tagged->get<Pebblestone::Interaction::EventSpotController>() : nullptr;
        auto traveler = calledTraveler(callInvitedActor);
        // Without the spot or the traveler the start actions are skipped, but the end actions
        // still run, so that what the page set up for the visit is finished. The report names the
        // spot's tag in both cases.
        if (!spot || !traveler) {
            startAll(spotTutorialEndActions);
            return GiveUp(spotTag);
        }
        // The callbacks are added before the visit begins, so that its start is not missed. The
        // first runs when it starts, the second when it ends.
        spot->AddSpotAnotherAction({this,
                                    [this] {
                                        // The spot keeps these callbacks beyond one run of the
                                        // page, so a call from an earlier visit has to be told
                                        // apart.
                                        if (IsStarted()) startAll(spotTutorialStartActions);
                                    }},
                                   {this, [this] {
                                        if (!IsStarted()) return;
                                        startAll(spotTutorialEndActions);
                                        // The end actions are started first, so they are under way
                                        // when the page hears of the end.
                                        EndAction();
                                    }});
        spot->DoStartEventSpotAction(*traveler);
    }

    std::string spotTag;
    bool callInvitedActor = false;
    Actions spotTutorialStartActions, spotTutorialEndActions;
};
COMPONENT(TutorialSpotAction)

class TutorialDayTimeAction : public TutorialBasicAction {
public:
    FIELDS(TutorialDayTimeAction, endDayTime)

private:
    void Perform() override {
        WeatherController& weather = *WeatherController::Instance();
        weather.MoveDayTo(endDayTime);
        // The end goes by time, not by word from the weather: a weatherChangeDuration of 3 ends
        // the action after 3 seconds of game time. If the page is disabled before that, EndAction
        // reports nothing.
        After(weather.weatherChangeDuration, {this, &TutorialDayTimeAction::EndAction});
    }

    float endDayTime = 0;
};
COMPONENT(TutorialDayTimeAction)

class TutorialWeatherAction : public TutorialInstantAction {
public:
    FIELDS(TutorialWeatherAction, weatherType)

private:
    // The action ends at once, but the hold is kept in a field, so the weather lasts beyond it. It
    // is let go in onDisable, not in EndAction.
    void Do() override { _weather = WeatherController::Instance()->HoldWeather(weatherType); }
    void onDisable() override {
        TutorialInstantAction::onDisable();
        _weather.release();
    }

    DefsValue::WeatherType weatherType{};
    Hold _weather; ///< as long as the page runs
};
COMPONENT(TutorialWeatherAction)

class TutorialMoveCameraAction : public TutorialInstantAction {
public:
    FIELDS(TutorialMoveCameraAction, endPos)

private:
    // Ends as soon as the move is asked for. An action that needs the camera in place has to wait
    // for it by itself.
    void Do() override { CameraManager::Instance()->cameraMoveController->NormalCameraMove(endPos, -1); }

    Vec3 endPos;
};
COMPONENT(TutorialMoveCameraAction)

/// Says where the next decoration appears.
class TutorialDecoObjPositionAction : public TutorialInstantAction {
public:
    FIELDS(TutorialDecoObjPositionAction, isChangePositon, newPos)

private:
    void Do() override {
        DecoObjectController& decorations = *DecoObjectController::Instance();
        // With isChangePositon off, newPos is not read and the controller goes back to its own
        // start position. A position that was set stays after the action, until one like this
        // resets it.
        isChangePositon ? decorations.ChangeStartPosition(newPos) : decorations.ResetStartPosition();
    }

    bool isChangePositon = true;
    Vec3 newPos{-30, 9.67f, 8};
};
COMPONENT(TutorialDecoObjPositionAction)

class TutorialHeartControlAction : public TutorialInstantAction {
public:
    FIELDS(TutorialHeartControlAction, blockAutoProduce, autoProduceDelay)

private:
    void Do() override {
        // Two places hold this state, the overlay and the money controller, and both have to be
        // switched together. The overlay comes first, so its values are in place when the
        // controller changes over. The delay is written even when production is blocked.
        Overlay().blockAutoProduce = blockAutoProduce;
        Overlay().autoProduceDelay = autoProduceDelay;
        MoneyDataController& money = *MoneyDataController::Instance();
        blockAutoProduce ? money.SetTutorialOn() : money.SetTutorialOff();
    }

    bool blockAutoProduce = true;
    float autoProduceDelay = 5;
};
COMPONENT(TutorialHeartControlAction)

/// Drops a box at one of the spots where treasure is found.
class TutorialMakeTreasureBox : public TutorialBasicAction {
public:
    struct BoxInfo {
        int materialId = 0, count = 0;
        FIELDS(BoxInfo, materialId, count)
    };
    FIELDS(TutorialMakeTreasureBox, treasureBoxInfo)

private:
    void Perform() override {
        std::vector<Ref<TreasureFindEventBehavior>> finders;
        // Looks only in places the player has opened, and skips hidden finders, so the box does
        // not fall where it cannot be reached.
        for (const auto& place : TravelAreaController::Instance()->GetOpenedTravelPlaceList())
            std::ranges::copy(place->object().findAll<TreasureFindEventBehavior>(Hidden::Skip),
                              std::back_inserter(finders));
        // Guards the draw below, which needs at least one finder. No tag was looked for, so the
        // report has none.
        if (finders.empty()) return GiveUp("");
        finders[size_t(dice().below(int(finders.size())))]->ForceMakeMaterialTreasureBox(treasureBoxInfo.materialId,
                                                                                         treasureBoxInfo.count);
        EndAction();
    }

    BoxInfo treasureBoxInfo;
};
COMPONENT(TutorialMakeTreasureBox)

/// Gives an item, a decoration or money.
class TutorialRewardAction : public TutorialInstantAction {
public:
    FIELDS(TutorialRewardAction, isItem, isDeco, onlyProvideNoData, topsUp, itemId, itemAmount, moneyType, moneyValue,
           getImmediately)

private:
    // isItem chooses the branch, and each reads its own fields: isDeco, topsUp and the item's
    // fields mean nothing for money.
    void Do() override { isItem ? GiveItem() : GiveMoney(); }

    void GiveItem() const {
        TutorialClearChecker owned{
            .conditionCheck = TutorialConditionCheck::HaveItem, .isDecoItem = isDeco, .conditionValue = itemId};
        // Owning the item at all is enough to get nothing, whatever the amount. To fill up to an
        // amount, topsUp is used without this flag.
        if (onlyProvideNoData && owned.holds()) return;
        // Decorations are given in full, without regard to topsUp. For items with topsUp, an
        // itemAmount of 10 and 7 in the bag gives 3, while 12 in the bag makes -2 and gives
        // nothing. Without topsUp it is 10 in either case.
        if (isDeco)
            DecoObjectController::Instance()->AddDecoObject(itemId, itemAmount, true);
        else if (int amount = itemAmount - (topsUp ? InventoryController::Instance()->GetItemCount(itemId) : 0);
                 amount > 0)
            InventoryController::Instance()->AddItem(itemId, amount, false);
    }

    void GiveMoney() const {
        using enum DefsValue::E_MoneyType;
        // This is all or nothing, not a top-up: with a moneyValue of 100, a player with 99 gets
        // the full 100 and has 199, and one with 100 gets none.
        if (onlyProvideNoData && MoneyDataController::Instance()->GetPrice(moneyType) >= moneyValue) return;
        if (!getImmediately) Overlay().rewardBar->ShowRewardBar(moneyType, moneyValue);
        // Other kinds of money have no reward type here, so nothing is granted for them.
        if (moneyType != Gold && moneyType != Heart && moneyType != Ruby) return;
        using Reward = DefsValue::E_RewardType;
        // Ruby needs no test of its own, as the check above lets just three kinds through.
        Reward type = moneyType == Gold ? Reward::Gold : moneyType == Heart ? Reward::Heart : Reward::Ruby;
        grant({.RewardType = type, .RewardCount = moneyValue}, {});
    }

    bool isItem = false, isDeco = false;
    bool onlyProvideNoData = false; ///< only to who has none, or less money than that
    bool topsUp = false;            ///< only what is missing to that amount
    int itemId = 0, itemAmount = 0;
    DefsValue::E_MoneyType moneyType{};
    int moneyValue = 0;
    bool getImmediately = false; ///< without the bar that tells of it
};
COMPONENT(TutorialRewardAction)

/// Shows or hides what bears a tag.
class TutorialActiveAction : public TutorialBasicAction {
public:
    FIELDS(TutorialActiveAction, objTag, isUI, uiType, isActive)

private:
    void Perform() override {
        Ref<Object> tagged = FindOrGiveUp(objTag, isUI, uiType);
        // FindOrGiveUp has already ended the action, so it must not be ended again here.
        if (!tagged) return;
        tagged->setShown(isActive);
        // The quick menu is updated after the frame, when the button's new state is in place.
        if (objTag == "Tag_QuickAreaLevelUpBtn")
            GamePlayManager::Instance()->CallAfterFrame(
                {UIManager::Instance().menuUI.get(), &MenuUI::ForceUpdateQuickMenu});
        EndAction();
    }

    std::string objTag;
    bool isUI = false;
    E_UIType uiType = E_UIType::MenuUI;
    bool isActive = true;
};
COMPONENT(TutorialActiveAction)

/// Moves what bears a tag.
class TutorialPositionAction : public TutorialBasicAction {
public:
    FIELDS(TutorialPositionAction, objTag, localPos, isUI, uiType)

private:
    void Perform() override {
        Ref<Object> tagged = FindOrGiveUp(objTag, isUI, uiType);
        if (!tagged) return;
        // Counted from the parent, so the same numbers put it elsewhere under another parent.
        tagged->transform().setLocalPosition(localPos);
        EndAction();
    }

    std::string objTag;
    Vec3 localPos;
    bool isUI = false;
    E_UIType uiType = E_UIType::MenuUI;
};
COMPONENT(TutorialPositionAction)

} // namespace Fernhollow::Tutorial
