/*
 * Fits the shared dice screen to a board that goes round and round, with a box that fills up.
 * SetEventSpecialDecoInfo draws that box from the points of the MonopolyBoard, and runs again when
 * the material changes. A tap on it opens the box, or previews the decoration as long as the
 * player lacks it.
 */
#include "game/events/boards/EventBaseMonopolyUI.h"

#include "game/data/tables/EventConstantData.h"
#include "game/events/EventWords.h"
#include "game/events/boards/MonopolyBoard.h"
#include "game/ui/Words.h"

COMPONENT(EventBaseMonopolyUI)

MonopolyBoard& EventBaseMonopolyUI::_Lake() const { return static_cast<MonopolyBoard&>(*_board); }

void EventBaseMonopolyUI::_SetBoardTitleText() { boardTitleTxt->show("local_board_round", _board->Step()); }

void EventBaseMonopolyUI::_UpdateEventMaterialInfo() {
    EventBaseBoardUI::_UpdateEventMaterialInfo();
    SetEventSpecialDecoInfo();
}

/// The same material first pays the decoration, and then fills the box.
void EventBaseMonopolyUI::SetEventSpecialDecoInfo() {
    EventBaseBoardUI::SetEventSpecialDecoInfo();
    if (!_board) return;
    bool hasDecoration = _Lake().HasDecoration();
    // Capped, so 130 points of 100 needed still show a full bar.
    float ratio = std::min(float(_Lake().BoxPoints()) / float(_Lake().BoxNeeds()), 1.f);
    eventEndBoxRewardImg->setSprite(
        hasDecoration
            ? EventController::GetCurrentMonopolyBoxImage(uiEventId, true, Event_Grade_Type::Epic)
            : EventController::GetEventRewardItemIcon(Event_Reward_Type::Deco, _eventConstantData->event_deco_id));
    eventEndBoxBar->setValue(ratio);
    endBoxRateBtn->setShown(hasDecoration);
    eventEndBoxText->showPhrase(Phrase::exactPercent(ratio, 2));
}

// Makes its own board from the event's id, so it does not depend on _board being there.
bool EventBaseMonopolyUI::_IsDecoWaiting() const { return MonopolyBoard(uiEventId).IsBoxFull(); }

void EventBaseMonopolyUI::OnClickGetEndBoxReward() {
    if (!_CheckCanButtonAction() || !_board) return;
    if (!_Lake().HasDecoration()) return OnClickDecoPreview();
    // Nothing is shown if the box gives no reward.
    if (auto reward = _Lake().OpenBox()) ShowRewards({*reward});
}

void EventBaseMonopolyUI::OnClickEndBoxRateinfo() {
    if (!_CheckCanButtonAction()) return;
    // The box is no space of the board, so an epic goal is made up for it. Its grade becomes the
    // group of rates.
    Space box{.type = Event_Board_Space_Type::End};
    box.reward.grade = int(Event_Grade_Type::Epic);
    _OnClickRateInfo(box);
}
