/*
 * Shows a goal with its count and closes itself once the goal is reached. ShowGuideText chooses by
 * the end condition where the text stands and which messages it listens to; their handlers count
 * or compare and then close. Beside them Execute asks levelOf for a level, which replaces the
 * count where there is one. Both ways end in Close, which also stops the listening.
 */
#include "game/tutorial/screens/TutorialGuideText.h"

#include "game/economy/MoneyDataController.h"
#include "game/travelers/TravelerController.h"
#include "game/tutorial/TutorialUI.h"
#include "game/tutorial/screens/TutorialGuideHand.h"
#include "game/ui/UIManager.h"

COMPONENT(TutorialGuideText)

using Fernhollow::Tutorial::TutorialConditionCheck;

void TutorialGuideText::ShowGuideText(const Goal& goal, const Place& place) {
    _goal = goal;
    _wantedPlace = place;
    _isEnd = false;
    _UpdateText();
    switch (goal.endCondition) {
    case TutorialConditionCheck::NeedGoldInviteNormalFriend:
        _messages.Listen(eMESSAGE_CODE::ChangeGold, this, &TutorialGuideText::_OnChangeGold);
        // Without a target the box stands at basicPos, whatever place the caller named.
        _wantedPlace.target = nullptr;
        return Show(_wantedPlace);
    case TutorialConditionCheck::OpenTreasureBox:
        _messages.Listen(eMESSAGE_CODE::OpenTreasureBox, this, &TutorialGuideText::_OnOpenTreasureBox);
        return _ShowAtHand(true);
    case TutorialConditionCheck::HeartProduceCount:
        _messages.Listen(eMESSAGE_CODE::TravelHeartAppear, this, &TutorialGuideText::_OnHeartAppear);
        _messages.Listen(eMESSAGE_CODE::TravelHeartDisappear, this, &TutorialGuideText::_OnHeartDisappear);
        // The box waits at alpha 0 until a heart appears and _ShowAtHand gives it a place.
        return _ShowUnseen();
    default: return Show(place);
    }
}

void TutorialGuideText::Close() {
    // Keeps Execute from closing once more while the hiding motion still plays.
    _isEnd = true;
    _messages.StopListening();
    TutorialBasicText::Close();
}

void TutorialGuideText::Execute(float fElapsed) {
    auto level = Fernhollow::Tutorial::levelOf(_goal.endCondition, _goal.conditionId, _goal.conditionId);
    if (level && !_isEnd) {
        // The exchange stores the new level and returns the old one, so the text is written anew
        // just when the two differ.
        if (std::exchange(_goal.currentValue, *level) != *level) _UpdateText();
        if (*level >= _goal.maxValue) Close();
    }
    // Goes on after Close too, so that the box still follows its target on its way out.
    TutorialBasicText::Execute(fElapsed);
}

void TutorialGuideText::_UpdateText() {
    if (_goal.endCondition == TutorialConditionCheck::NeedGoldInviteNormalFriend)
        guideText->show(_goal.localKey, Phrase::plain("{0}/{1}", MoneyDataController::Instance()->GetTotalGold(),
                                                      TravelerController::Instance()->InviteFee()));
    else if (_goal.isGoalText)
        guideText->show(_goal.localKey, Phrase::plain("{0}/{1}", _goal.currentValue, _goal.maxValue));
    else
        guideText->show(_goal.localKey);
}

void TutorialGuideText::_ShowAtHand(bool is3D) {
    auto hand = UIManager::Instance().tutorialUI->GetActiveGuideHand(is3D);
    // With no active hand of that kind the box falls back to basicPos.
    _wantedPlace.target = hand ? &hand->object() : nullptr;
    Show(_wantedPlace);
}

void TutorialGuideText::_OnHeartAppear() {
    // The new count is not written yet; _OnHeartDisappear does that. From 0 of 2, the first heart
    // appears beside "0/2", its going turns that into "1/2" and plays the hiding, and the going of
    // the second closes the box.
    _goal.currentValue++;
    _ShowAtHand(false);
}

void TutorialGuideText::_OnHeartDisappear() {
    _UpdateText();
    // _PlayHide leaves the object active and the listeners in place, so that the next heart can
    // bring the box back.
    _goal.currentValue < _goal.maxValue ? _PlayHide() : Close();
}

void TutorialGuideText::_OnOpenTreasureBox() {
    _goal.currentValue++;
    _UpdateText();
    if (_goal.currentValue >= _goal.maxValue) Close();
}

void TutorialGuideText::_OnChangeGold() {
    _UpdateText();
    if (MoneyDataController::Instance()->GetTotalGold() >= TravelerController::Instance()->InviteFee()) Close();
}
