// Actions that show and close the texts of the overlay.

#include "game/tutorial/TutorialUI.h"
#include "game/tutorial/actions/TutorialBasicAction.h"
#include "game/tutorial/screens/TutorialGuideHand.h"
#include "game/tutorial/screens/TutorialGuideText.h"
#include "game/tutorial/screens/TutorialTipText.h"

namespace Fernhollow::Tutorial {

// Puts up a bubble that shows how far the player is towards a goal. The action ends as soon as the
// bubble is up and doesn't wait for the goal; the bubble stays, and is remembered so that
// TutorialGoalTextCloseAction can close this one alone.
class TutorialGoalTextAction : public TutorialBasicAction {
public:
    FIELDS(TutorialGoalTextAction, basisPos, isFor3DHeartIcon, touchObjTag, uiType, conditionCheck, areaId, landMarkId,
           startBoxCnt, goalValue, goalLocalKey, isGoalText, textOffSetPos, textAlignment)

    Ref<TutorialGuideText> GetConnectedGuideText() const { return _showingText; }

private:
    void Perform() override {
        const bool countsBoxes = conditionCheck == TutorialConditionCheck::OpenTreasureBox;
        Ref<Object> target;
        // Only here is something looked for to stand beside. Texts for heart icons, for treasure
        // boxes or without a tag go by basisPos and the offset.
        if (!isFor3DHeartIcon && !countsBoxes && !touchObjTag.empty()) {
            target = FindOrGiveUp(touchObjTag, true, uiType);
            // Leaves before a bubble is taken from the pool, and without calling EndAction.
            if (!target) return;
        }
        // The bubble is still hidden and counts as free until the next statement shows it, so no
        // other may be taken in between.
        _showingText = &Overlay().PopGuideText();
        // One id field serves both kinds: landMarkId for landmark levels, areaId for everything
        // else. Boxes have no level to read, so their count begins at startBoxCnt: with 1 and a
        // goalValue of 3 the text starts at 1 of 3. For other kinds the present level is used, or
        // 0 if there is none.
        _showingText->ShowGuideText(
            {.localKey = goalLocalKey,
             .endCondition = conditionCheck,
             .conditionId = conditionCheck == TutorialConditionCheck::LandMarkLevel ? landMarkId : areaId,
             .currentValue = countsBoxes ? startBoxCnt : levelOf(conditionCheck, areaId, landMarkId).value_or(0),
             .maxValue = goalValue,
             .isGoalText = isGoalText},
            {.target = target, .alignment = textAlignment, .basicPos = basisPos, .offset = textOffSetPos});
        EndAction();
    }

    Vec3 basisPos{0, 400, 0};
    bool isFor3DHeartIcon = false;
    std::string touchObjTag;
    E_UIType uiType = E_UIType::MenuUI;
    TutorialConditionCheck conditionCheck = TutorialConditionCheck::None;
    int areaId = 0, landMarkId = 0, startBoxCnt = 0, goalValue = 0;
    std::string goalLocalKey;
    bool isGoalText = true;
    Vec3 textOffSetPos;
    TutorialTextAlignment textAlignment{};
    Ref<TutorialGuideText> _showingText;
};
COMPONENT(TutorialGoalTextAction)

/// Closes the text of that action, else all.
class TutorialGoalTextCloseAction : public TutorialInstantAction {
public:
    FIELDS(TutorialGoalTextCloseAction, conntectedAction)

private:
    void Do() override {
        // A connected action that hasn't shown a text yet gives null as well, and then all texts
        // are closed, just as without a connection.
        auto text = conntectedAction ? conntectedAction->GetConnectedGuideText() : nullptr;
        text ? text->Close() : Overlay().CloseAllGuideText();
    }

    OptionalRef<TutorialGoalTextAction> conntectedAction;
};
COMPONENT(TutorialGoalTextCloseAction)

/// Shows a line beside a hand, beside what bears a tag, or at a place of its own.
class TutorialTipTextAction : public TutorialBasicAction {
public:
    FIELDS(TutorialTipTextAction, basicPos, tutorialGuideHand, tutorial3DGuideHand, is3DUI, touchObjTag, uiType,
           narrationId, offSet, textAlignment, backColor)

private:
    void Perform() override {
        TutorialBasicText::Place place{.alignment = textAlignment, .basicPos = basicPos, .offset = offSet};
        // A hand goes before a tag, and a tag before basicPos.
        if (tutorialGuideHand || tutorial3DGuideHand) {
            // If both flags are set, the flat hand is taken. With no live hand of that kind the
            // target stays empty and the line is still shown, whereas a tag that isn't found shows
            // nothing.
            if (auto hand = Overlay().GetActiveGuideHand(!tutorialGuideHand)) place.target = &hand->object();
        } else if (!touchObjTag.empty()) {
            // is3DUI is turned round because the search asks whether the object belongs to a
            // screen; a 3D one is looked for in the scenes instead.
            place.target = FindOrGiveUp(touchObjTag, !is3DUI, uiType);
            place.is3DUI = is3DUI;
            if (!place.target) return;
        }
        // The overlay has a single tip text, so a new line takes the place of the one before.
        Overlay().tipText->ShowTipText(narrationId, place, backColor);
        EndAction();
    }

    Vec3 basicPos;
    bool tutorialGuideHand = false, tutorial3DGuideHand = false, is3DUI = false;
    std::string touchObjTag;
    E_UIType uiType = E_UIType::MenuUI;
    int narrationId = 0;
    Vec3 offSet;
    TutorialTextAlignment textAlignment{};
    Color backColor{1, 1, 1, 0};
};
COMPONENT(TutorialTipTextAction)

class TutorialTipTextCloseAction : public TutorialInstantAction {
public:
    FIELDS(TutorialTipTextCloseAction)

private:
    // With just one tip text there is no need to know which action showed it.
    void Do() override { Overlay().tipText->Close(); }
};
COMPONENT(TutorialTipTextCloseAction)

} // namespace Fernhollow::Tutorial
