/*
 * Shows a traveler with its model, texts and skill, and for some events a button that uses its
 * ticket at once. The parameter comes in one of three kinds, and each is reduced to a traveler's
 * id. _ShowTravelerPreview has to run before _SetGetButton, because it sets the traveler that the
 * button and its tap rely on. The button starts hidden and appears only on the event path.
 */
#include "game/events/kit/EventPreviewPopupUI.h"

#include "game/data/tables/EventProgressRewardData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventInvitation.h"
#include "game/items/InventoryController.h"
#include "game/items/models/TravelerModelView.h"
#include "game/travelers/GuestLetters.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/TravelerTexts.h"
#include "game/ui/Words.h"
#include "game/ui/params/EventParams.h"
#include "game/ui/params/ValueParams.h"

COMPONENT(EventPreviewPopupUI)

void EventPreviewPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    getButton->object().hide();
    getNotText->object().hide();
    // An event that is no longer running fails this test, and the popup ends up closing unless
    // another kind matches.
    if (auto asked = param.as<UI::UIParamEventData>(); asked && Events::running(asked->eventId)) {
        // The first entry of the list is the traveler and must be there. The second, read by
        // _SetGetButton, may be absent.
        _ShowTravelerPreview(Events::numberOf(asked->paramList.at(0)));
        _SetGetButton(*asked);
    } else if (auto puzzle = param.as<UI::UIParamPersonalEventData>()) {
        _ShowTravelerPreview(Events::tables().GetPersonalEventData(puzzle->personalEventId)->target_id);
    } else if (auto traveler = param.as<UI::UIParamInt>()) {
        _ShowTravelerPreview(traveler->value);
    } else {
        Close();
    }
}

void EventPreviewPopupUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    modelView->Close();
}

void EventPreviewPopupUI::_ShowTravelerPreview(int actorId) {
    _traveler = Events::tables().GetTravelerDataInAll(actorId);
    modelView->ShowTraveler(actorId, 0);
    nameTxt->show(_traveler->local_name);
    descTxt->show(_traveler->local_desc);
    const Phrase skill = TravelerTexts::skill(*_traveler);
    // The skill needs both a Vip grade and a text that is not empty.
    vipSkillObj->setShown(_traveler->grade == DefsValue::E_TravelerGrade::Vip && !skill.empty());
    vipSkillText->showPhrase(skill);
}

void EventPreviewPopupUI::_SetGetButton(const UI::UIParamEventData& asked) {
    auto event = Events::running(_eventId = asked.eventId);
    _pieces = asked.paramList.size() > 1
                  ? Events::tables().GetEventProgressRewardData(Events::numberOf(asked.paramList[1]))
                  : nullptr;
    const bool hasTicket = GuestLetters::hasLetterTo(_traveler->id);
    // The dot of the card game tells of a ticket, too.
    const bool isForTicket =
        event->type() == Event_Game_Type::Bingo || (event->type() == Event_Game_Type::MatchCard && hasTicket);
    // Nothing is offered for a traveler the player already has, nor where there are neither pieces
    // to count nor an event that deals in tickets. Both widgets then stay hidden, as OnOpenStart
    // left them.
    if (TravelerController::Instance()->IsHaveTraveler(_traveler->id) || (!_pieces && !isForTicket)) return;

    // With pieces, the icon and the count are about the piece, not the ticket.
    int itemId = _pieces ? _pieces->need_reward_id : _traveler->invite_fee_value;
    getButton->object().show();
    getButton->setInteractable(hasTicket);
    getIconImage->setSprite(EventController::GetEventRewardItemIcon(Event_Reward_Type::Item, itemId));
    getNotText->object().setShown(!hasTicket);
    // Holding 12 pieces of 30 gives 12/30 after the name. Without pieces the ticket itself is
    // counted, against 1.
    getNotText->showPlain("{0} {1}/{2}", EventController::GetEventRewardItemName(Event_Reward_Type::Item, itemId),
                          InventoryController::Instance()->GetItemCount(itemId),
                          _pieces ? _pieces->need_reward_amount : 1);
}

void EventPreviewPopupUI::OnClickGet() {
    if (_pieces) Events::controller().GetEventEndReward(_eventId, _pieces->result_reward_id);
    // Saves before the invitation, which closes the popups and the event's screen.
    Events::save(_eventId);
    inviteFromEvent(*_traveler);
}
