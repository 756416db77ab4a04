/*
 * Runs a draw of cards from an egg: the player pays, an egg is knocked and speaks, and a hand is
 * dealt, from which up to three cards are taken: one free, one for an ad and one for rubies.
 * _currentRewardCardList holds all cards on the table, _realRewardCardList only those still to be
 * won, in the order in which they will go. A hand can outlast the screen, and OnOpenStart then
 * continues with it. Close leads from the cards back to the pot before it leaves the screen.
 */
#include "game/events/pot/EventBaseMagicPotUI.h"

#include "engine/store/Store.h"
#include "engine/ui/Button.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventRewardPanel.h"
#include "game/events/kit/EventSheet.h"
#include "game/events/kit/EventStage.h"
#include "game/events/pot/EventAlbum.h"
#include "game/events/pot/EventRewardCard.h"
#include "game/events/pot/PotKitchen.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/Util.h"
#include "game/framework/sound/SoundManager.h"
#include "game/rewards/Ads.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(EventBaseMagicPotUI)

static constexpr const char* prevSelectedEggIdx = "PrevSelectedEggIdx";

void EventBaseMagicPotUI::OnOpenStart(const UI::UIParam& param) {
    EventBaseUI::OnOpenStart(param);
    if (!Events::running(uiEventId)) return EventBaseUI::Close();
    hammerBtn->show(_HammerPrice());
    againBtn->show(_HammerPrice());
    rubySlotBtn->show(_RubySlotPrice());
    magicPotDialogueObj->hide();

    // -1 means that no egg has been saved, and then all of them go into the list.
    _selectedEggIdx = int(settings().integer(prevSelectedEggIdx, -1));
    _eggIdxList.clear();
    for (int egg = 0; egg < _Kitchen().EggCount(); egg++)
        if (egg != _selectedEggIdx) _eggIdxList.push_back(egg);
    Pebblestone::Util::Shuffle(_eggIdxList);

    // A hand that is still waiting goes straight to the cards, and nothing is paid on this path.
    // New stories are left for the way back to the pot, where Check shows them.
    if (!Events::controller().IsEventRewardInfoExist(uiEventId)) return _ShowMagicPotPanel();
    album->ShowPages(uiEventId);
    _ShowEventRewardPanel(_DrawHand());
}

void EventBaseMagicPotUI::Execute(float elapsed) {
    EventBaseUI::Execute(elapsed);
    for (auto& card : _currentRewardCardList) card->Execute();
}

// The kitchen stands on the stage, so this works only while the stage is up.
PotKitchen& EventBaseMagicPotUI::_Kitchen() const { return *stageView->stage()->find<PotKitchen>(); }

Price EventBaseMagicPotUI::_HammerPrice() const {
    return Price::ofItem(_eventMainMaterialId, _eventConstantData->base_fee);
}

Price EventBaseMagicPotUI::_RubySlotPrice() const {
    return {DefsValue::E_MoneyType::Ruby, _eventConstantData->special_fee1};
}

void EventBaseMagicPotUI::_ShowMagicPotPanel() {
    magicPotPanel->show();
    eventRewardPanel->hide();
    _currentRewardCardList.clear();
    _realRewardCardList.clear();
    album->Check(uiEventId);
}

/// Each comes as often as the others, and none twice in a row.
void EventBaseMagicPotUI::_SetEggIdx() {
    // The last egg goes to the end before the next is taken from the front: with egg 2 selected
    // and 3, 0, 1 waiting, egg 3 is taken and 0, 1, 2 remain. Even a single egg works this way, as
    // it is put back first.
    if (_selectedEggIdx >= 0) _eggIdxList.push_back(_selectedEggIdx);
    _selectedEggIdx = _eggIdxList.front();
    _eggIdxList.erase(_eggIdxList.begin());
    settings().set(prevSelectedEggIdx, _selectedEggIdx);
}

// The draw

EventBaseMagicPotUI::Hand EventBaseMagicPotUI::_DrawHand() const {
    return Events::controller().SelectMagicPotEventReward(uiEventId, realRewardCnt, fakeRewardCnt);
}

/// The hand is drawn and paid for in one frame. It waits, even for another start of the game, until a card is taken.
void EventBaseMagicPotUI::OnClickDoMagic() {
    if (!_CheckCanButtonAction() || !canPayOrTell(_HammerPrice())) return;
    // Lets go of any hand still kept, so that the draw is a new one. A player who can't pay has
    // been turned away before this.
    MagicPotRules::KeepHand(uiEventId, {});
    Hand hand = _DrawHand();
    // An empty hand costs nothing.
    if (!hand.empty() && pay(_HammerPrice())) _ShowEventRewardPanel(std::move(hand));
}

// Takes the hand by value, since the routine goes on after the call that started it has returned.
Routine EventBaseMagicPotUI::_ShowEventRewardPanel(Hand hand) {
    Hold busy = blockInput();
    magicPotPanel->hide();
    eventRewardPanel->hide();
    _SetEggIdx();
    co_await _Kitchen().Knock(_selectedEggIdx);
    _Say(1);
    // The egg opens only when it has finished speaking.
    co_await _speech;
    _Kitchen().Open(_selectedEggIdx);
    _ShowRewardCard(hand);
    // Longer than the spacing of the cards: for six, the last is dealt with an offset of 0.4 s,
    // and this allows 0.6 s beyond dealSeconds.
    co_await engineSeconds(EventRewardCard::dealSeconds + 0.1f * float(hand.size()));
    for (auto& card : _currentRewardCardList) card->DoLoopAni(true);
    // A hand found again after its free card was taken goes straight on to the other offers.
    _IsFreeCardTaken() ? _OfferOtherCards() : normalSlotBtn->object().show();
}

void EventBaseMagicPotUI::_ShowRewardCard(const Hand& hand) {
    constexpr float apart = 0.08f;
    eventRewardPanel->show();
    for (Object* part : {&normalSlotBtn->object(), &adSlotBtn->object(), &rubySlotBtn->object(), &againBtn->object()})
        part->hide();
    _currentRewardCardList.clear();
    _realRewardCardList.clear();
    // Cards move to the front when taken, so the first one is put back in its place before the
    // slots are filled again.
    basicRewardCard->setSiblingIndex(0); // those that were taken lie in front
    // Cards beyond the places in cardEndPos are not dealt: a hand of seven with six places shows
    // six.
    showSlots(*basicRewardCard, int(std::min(hand.size(), cardEndPos.size())), [&](Object& slot, int index) {
        Ref<EventRewardCard> card = slot.get<EventRewardCard>();
        card->SetData(hand[size_t(index)]);
        card->Deal(cardStartPos, cardEndPos[size_t(index)], apart * float(index));
        _currentRewardCardList.push_back(card);
        if (card->GetRewardInfo().isReal) _realRewardCardList.push_back(card);
    });
    // This order settles which card goes to which button, as each takes the front one. Cards that
    // aren't real lie on the table but are never given.
    Pebblestone::Util::Shuffle(_realRewardCardList);
}

// What the egg says

void EventBaseMagicPotUI::_Say(int number) {
    // Otherwise the end of the earlier speech would hide the new one too soon.
    _speech.stop();
    _speech = _Speak(number);
}

Routine EventBaseMagicPotUI::_Speak(int number) {
    constexpr float timeToRead = 1.6f;
    // Eggs count from 0 and texts from 1: speech 2 of egg 0 is
    // "local_event_23_reward_dialogue2_1".
    magicPotDialogueTxt->show(fmt::format("local_event_23_reward_dialogue{}_{}", number, _selectedEggIdx + 1));
    magicPotDialogueObj->show();
    play(*magicPotDialogueObj, "Speak");
    _Kitchen().Speak(_selectedEggIdx);
    co_await engineSeconds(timeToRead);
    magicPotDialogueObj->hide();
}

// The cards that are taken

bool EventBaseMagicPotUI::_CanTakeCard() {
    if (!isOnlineOrTell()) {
        // Goes past this class's own Close, which would try to take the free card instead of
        // leaving.
        EventBaseUI::Close();
        return false;
    }
    return _CheckCanButtonAction() && !_realRewardCardList.empty();
}

void EventBaseMagicPotUI::OnClickNormalSlot() {
    if (!_CanTakeCard()) return;
    normalSlotBtn->object().hide();
    _GetRewardCardAndDoAni(Slot::Normal);
    _OfferOtherCards();
    _Say(2);
}

void EventBaseMagicPotUI::_OfferOtherCards() {
    // With three real cards, two are left after the free one and both offers show. With one left,
    // only the ruby offer does.
    adSlotBtn->object().setShown(_realRewardCardList.size() > 1); // the last is for rubies
    adSlotBtn->setInteractable(true);
    rubySlotBtn->object().show();
    againBtn->object().show();
    play(*eventRewardPanel, "RewardBottomShow");
}

Routine EventBaseMagicPotUI::OnClickAdSlot() {
    if (!_CanTakeCard()) co_return;
    adSlotBtn->setInteractable(false);
    Hold busy = blockInput();
    if (!co_await watchAd()) co_return;
    adSlotBtn->object().hide();
    _GetRewardCardAndDoAni(Slot::Ad);
}

EventBaseMagicPotUI::Hand EventBaseMagicPotUI::_CardsLeft() const {
    Hand left;
    for (auto& card : _realRewardCardList) left.push_back(card->GetRewardInfo());
    // Real cards already taken are left out, having gone from the list above and being passed over
    // here. Three real and three others, less the free one, leave five.
    for (auto& card : _currentRewardCardList)
        if (!card->GetRewardInfo().isReal) left.push_back(card->GetRewardInfo());
    return left;
}

/// Whoever goes to buy the rubies for it leaves the event, and finds the rest of the hand again.
void EventBaseMagicPotUI::OnClickRubySlot() {
    if (!_CanTakeCard()) return;
    // Kept before payOrOffer, which may lead away from this screen.
    if (!canPay(_RubySlotPrice())) MagicPotRules::KeepHand(uiEventId, _CardsLeft());
    if (!payOrOffer(_RubySlotPrice(), UI_Type())) return;
    rubySlotBtn->object().hide();
    _GetRewardCardAndDoAni(Slot::Ruby);
}

/// The player has it at once. The first that is taken ends the draw: the others lie there only as long as the panel is
/// open.
void EventBaseMagicPotUI::_GetRewardCardAndDoAni(Slot slot) {
    constexpr float moveToSlotTime = 0.5f;
    EventRewardCard& card = *_realRewardCardList.front();
    // Only the list lets go of it: _currentRewardCardList still holds the card, so the reference
    // stays good.
    _realRewardCardList.erase(_realRewardCardList.begin());
    // The point comes before the pages are drawn, so that locked ones show the new count.
    AddMainEventDecoPoint(1);
    album->ShowPages(uiEventId);
    Events::controller().GetEventReward(uiEventId, card.GetRewardInfo(), E_GetItemPrice::Event, uiEventId, true, true);
    EventController::TellOf(card.GetRewardInfo(), &card.object());
    Events::controller().UpdateUdataInfo();
    playSound("pot-card-sound");
    card.DoLoopAni(false);
    card.object().moveToFront();
    Vec2 place = slotPos.at(size_t(slot));
    move(&card, {place.x, place.y, 0}, moveToSlotTime).ease(Ease::InCubic);
}

// The way out

void EventBaseMagicPotUI::Close() {
    // From the cards it takes up to three calls to get out: the first takes the free card if it
    // still lies there, the next returns to the pot, and the last closes the screen.
    if (!Events::running(uiEventId) || !eventRewardPanel->active()) return EventBaseUI::Close();
    if (IsBusy()) return;
    for (auto& sheet : object().findAll<EventSheet>()) sheet->Close(); // the screen stays
    if (!_IsFreeCardTaken()) return OnClickNormalSlot();
    // Going back gives up the cards that are left, so the next opening doesn't find them.
    MagicPotRules::KeepHand(uiEventId, {});
    _speech.stop();
    magicPotDialogueObj->hide();
    _Kitchen().PutAway(_selectedEggIdx);
    _ShowMagicPotPanel();
}

/// The album keeps the stories that are still to come.
bool EventBaseMagicPotUI::BackKey() {
    while (album->HideStory()) continue;
    return EventBaseUI::BackKey();
}

void EventBaseMagicPotUI::OnClickMagicPotRateInfo() {
    if (!_CheckCanButtonAction()) return;
    UI::UIParamGachaDropProbabilityData rates{GachaDropProbabilityDataType::Event};
    rates.title = Phrase("local_event_box_rate_title", Phrase("local_event_23_title"));
    rates.desc = "local_event_box_rate_desc";
    rates.itemIcon = ResourceManager::LoadSpriteFromAtlas("lobby", "icn_egg");
    rates.itemGroupId = _eventData->data_id;
    rates.eventId = uiEventId;
    UIManager::Instance().Show(E_UIType::GachaDropProbabilityUI, rates);
}
