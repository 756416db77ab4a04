// Actions that decide what comes next.

#include "game/deco/screens/DecoModeUI.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/messages/LandMarkMessages.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialPage.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"

namespace Fernhollow::Tutorial {

/// Starts the actions on its children, each when the one before has ended and the player is there, and ends with the
/// last.
class TutorialSequenceAction : public TutorialBasicAction {
public:
    FIELDS(TutorialSequenceAction)

private:
    void Perform() override { StartFrom(0); }

    // Each call handles one child and leaves the next to that child's end callback. With three
    // children the indexes run 0, 1, 2, and 3 ends the sequence. Children that end at once make
    // the whole chain run inside a single call.
    void StartFrom(size_t index) {
        // This check comes before the one for the end, so even the end of the sequence waits until
        // the player is back.
        if (!Overlay().IsPlayerHere()) return void(_return = GoOnLater(index));
        if (index == object().children().size()) return EndAction();
        // Every direct child must carry an action, since the result is used unchecked.
        TutorialBasicAction& action = *object().children()[index]->get<TutorialBasicAction>();
        // The callback is set before the start, because an action may end while StartAction is
        // still running.
        action.SetActions({}, {this, [this, index, &action] {
                                   action.SetActions({}, {}); // one that ends twice leads on once
                                   StartFrom(index + 1);
                               }});
        action.StartAction();
    }

    // Takes up the same index again, so the step that was held back is neither skipped nor run
    // twice.
    Routine GoOnLater(size_t index) {
        co_await until([this] { return Overlay().IsPlayerHere(); });
        StartFrom(index);
    }

    Routine _return;
};
COMPONENT(TutorialSequenceAction)

/// Saves its page as cleared, and any others named, and lets the page go on.
class TutorialClearAction : public TutorialInstantAction {
public:
    FIELDS(TutorialClearAction, clearTutorialIds, delayToNextTutorial)

private:
    void Do() override {
        delayToNextTutorial > 0 ? After(delayToNextTutorial, {this, &TutorialClearAction::Clear}) : Clear();
    }

    // Saving comes before Page().ClearTutorial(), which relies on it and may finish the page. The
    // other ids are only marked as cleared; their pages are not told.
    void Clear() {
        LocalUserInfo& player = *LocalUserInfo::Instance();
        player.ClearTutorial(Page().tutorialId);
        for (int id : clearTutorialIds) player.ClearTutorial(id);
        Page().ClearTutorial();
    }

    std::vector<int> clearTutorialIds;
    float delayToNextTutorial = 0;
};
COMPONENT(TutorialClearAction)

class TutorialDelayAction : public TutorialBasicAction {
public:
    FIELDS(TutorialDelayAction, afterFrame, delay, delayActions)

private:
    void Perform() override {
        // With nothing to start, it ends at once, whatever delay is set.
        if (delayActions.empty()) return EndAction();
        Callback<void()> start{this, [this] {
                                   // The delayed actions start before this one ends, so they are
                                   // under way when whatever waits for this action goes on.
                                   startAll(delayActions);
                                   EndAction();
                               }};
        // With afterFrame set, delay is not used.
        if (afterFrame)
            GamePlayManager::_FrameRoutine(*this, start);
        else
            After(delay, start);
    }

    bool afterFrame = false;
    float delay = 0;
    Actions delayActions;
};
COMPONENT(TutorialDelayAction)

/// Waits until the player has come so far. `changeActions` start at each step on the way there, and with `autoUpdate`
/// for those that were taken before.
class TutorialConditionAction : public TutorialBasicAction {
public:
    FIELDS(TutorialConditionAction, conditionCheck, areaId, landMarkId, conditionValue, changeActions, endActions,
           autoUpdate)

private:
    using enum TutorialConditionCheck;

    void Perform() override {
        // A page can begin again, so what was counted in an earlier run must not carry over.
        _count = 0;
        // A state that is already reached finishes without listening. Counted kinds start from
        // zero here and always need at least one message.
        if (!IsCounted() && Holds()) return Finish();
        Listen();
        // Makes up for steps taken before this action began. An area at level 3 has risen twice,
        // so changeActions start twice; with 3 friends they start three times. A kind for which
        // levelOf has no value counts as 0.
        int taken = levelOf(conditionCheck, areaId, landMarkId).value_or(0);
        if (conditionCheck == AreaLevel || conditionCheck == LandMarkLevel) taken--; // they begin at 1
        for (; autoUpdate && taken > 0; taken--) startAll(changeActions);
    }

    // These two kinds count messages from the start of this action and read no saved state.
    bool IsCounted() const { return conditionCheck == HeartProduceCount || conditionCheck == OpenTreasureBox; }

    bool Holds() const {
        if (IsCounted()) return _count >= conditionValue;
        if (conditionCheck == ClearQuest) return LocalUserInfo::Instance()->IsClearedQuest(conditionValue);
        if (conditionCheck == NeedGoldInviteNormalFriend) return canPayForGuest();
        // An empty result compares as less than any number, so a kind without a level doesn't
        // hold, not even for a value of 0.
        return levelOf(conditionCheck, areaId, landMarkId) >= conditionValue;
    }

    // Area and landmark messages carry an id and go through OnArea and OnLandmark; the others go
    // straight to Progress. A kind without a case here is checked only once, in Perform.
    void Listen() {
        auto hear = [&](eMESSAGE_CODE code) { _messages.Listen(code, this, &TutorialConditionAction::Progress); };
        switch (conditionCheck) {
        case AreaLevel: return _messages.Listen(this, &TutorialConditionAction::OnArea);
        case LandMarkLevel: return _messages.Listen(this, &TutorialConditionAction::OnLandmark);
        case FriendCount: return hear(eMESSAGE_CODE::TravelerInvite);
        case HeartProduceCount: return hear(eMESSAGE_CODE::HeartTouchEffect);
        case BaseCampLevel: return hear(eMESSAGE_CODE::BaseCampEnvLevelUp);
        case ClearQuest: return hear(eMESSAGE_CODE::MenuNoticeQuestRewardComplete);
        case OpenTreasureBox: return hear(eMESSAGE_CODE::OpenTreasureBox);
        case HappyLevel: return hear(eMESSAGE_CODE::TravelerHappinessLevelUp);
        case NeedGoldInviteNormalFriend: return hear(eMESSAGE_CODE::UpdateGold);
        default: return;
        }
    }

    void OnArea(const Message::TravelUpgradeLevel& area) {
        // Other areas neither add to the count nor start changeActions.
        if (area.id == areaId) Progress();
    }
    void OnLandmark(const Message::LandMarkLevelUp& landmark) {
        if (landmark.LandMarkId == landMarkId) Progress();
    }

    void Progress() {
        // Progress isn't told which quest was meant, so it may be another than the awaited one,
        // and changeActions are left out for this kind.
        if (conditionCheck != ClearQuest) startAll(changeActions);
        // Counted before the check, so with a conditionValue of 3 the third message finishes. That
        // last step has started changeActions too.
        _count++;
        if (Holds()) Finish();
    }

    void Finish() {
        // The action ends first and endActions follow a frame later, so whatever its end sets off
        // comes before them.
        EndAction();
        StartAfterFrame(endActions);
    }

    TutorialConditionCheck conditionCheck = None;
    int areaId = 0, landMarkId = 0, conditionValue = 0;
    Actions changeActions, endActions;
    bool autoUpdate = false;
    int _count = 0;
};
COMPONENT(TutorialConditionAction)

class TutorialConditionBranchAction : public TutorialBasicAction {
public:
    FIELDS(TutorialConditionBranchAction, conditionCheck, areaId, landMarkId, checkUI, objTag, isUI, uiType, isDecoItem,
           conditionValue, successActions, failActions)

private:
    using enum TutorialConditionCheck;

    void Perform() override {
        // The answer is taken before EndAction, because what goes on from there could change it.
        const Actions& chosen = Holds() ? successActions : failActions;
        EndAction();
        startAll(chosen);
    }

    bool Holds() const {
        // Kinds that have a level are settled here and never reach the switch: level 2 against a
        // conditionValue of 3 chooses failActions.
        if (auto level = levelOf(conditionCheck, areaId, landMarkId)) return *level >= conditionValue;
        switch (conditionCheck) {
        case NeedGoldInviteNormalFriend: return canPayForGuest();
        case IsOpenUI: return UIManager::Instance().IsActivated(checkUI);
        case IsActiveObj: {
            Ref<Object> found = Overlay().GetTutorialObj(objTag, isUI, uiType);
            // GetTutorialObj can also return a hidden object, so finding one is not enough.
            return found && found->active();
        }
        case ClearQuest:
        case HaveItem:
        case IsAlreadyOpenedUI:
            // Left to the same checker that pages use for their end conditions, so both judge
            // these kinds alike.
            return TutorialClearChecker{.conditionCheck = conditionCheck,
                                        .isDecoItem = isDecoItem,
                                        .checkUI = checkUI,
                                        .conditionValue = conditionValue}
                .holds();
        // A kind that can't be judged here leads to failActions.
        default: return false;
        }
    }

    TutorialConditionCheck conditionCheck = None;
    int areaId = 0, landMarkId = 0;
    E_UIType checkUI{};
    std::string objTag;
    bool isUI = false;
    E_UIType uiType = E_UIType::MenuUI;
    bool isDecoItem = false;
    int conditionValue = 0;
    Actions successActions, failActions;
};
COMPONENT(TutorialConditionBranchAction)

/// Goes on by what the workshop of the decorating screen is doing.
class TutorialDecoMakingBranchAction : public TutorialBasicAction {
public:
    FIELDS(TutorialDecoMakingBranchAction, notOpenActions, readyActions, inProductionActions, completeActions,
           failActions)

private:
    void Perform() override {
        auto screen = UIManager::Instance().GetUI<DecoModeUI>(E_UIType::DecoModeUI);
        if (!screen) {
            EndAction();
            return startAll(failActions);
        }
        const std::array byState{&notOpenActions, &readyActions, &inProductionActions, &completeActions};
        // The table must keep the order of the states that GetMakingState returns: value 2 picks
        // inProductionActions. at() throws for a state beyond the four, so a new state needs an
        // entry here.
        startAll(*byState.at(size_t(screen->GetMakingState())));
        EndAction();
    }

    Actions notOpenActions, readyActions, inProductionActions, completeActions, failActions;
};
COMPONENT(TutorialDecoMakingBranchAction)

} // namespace Fernhollow::Tutorial
