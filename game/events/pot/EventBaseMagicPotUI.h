/*
 * Declares the screen that leads from the pot's panel, with its hammer button, to a panel of dealt
 * cards with a button for each way of taking one. The cards still to be taken are in
 * _realRewardCardList, and the length of that list tells whether the free one has gone. The egg on
 * show is kept as an index into the kitchen's eggs.
 */
#pragma once

#include "game/events/kit/EventBaseUI.h"

class EventAlbum;
class EventRewardCard;
class EventStage;
class PotKitchen;
namespace engine {
class Button;
}

/// The magic pot. An egg comes out of it and deals cards; one is the player's for nothing, a second for an ad and a
/// third for rubies.
class EventBaseMagicPotUI : public EventBaseUI {
public:
    FIELDS(EventBaseMagicPotUI, realRewardCnt, fakeRewardCnt, stageView, magicPotPanel, eventRewardPanel, hammerBtn,
           againBtn, basicRewardCard, cardStartPos, cardEndPos, slotPos, normalSlotBtn, adSlotBtn, rubySlotBtn,
           magicPotDialogueObj, magicPotDialogueTxt, album)
    OPERATIONS(EventBaseMagicPotUI, OnClickDoMagic, OnClickNormalSlot, OnClickAdSlot, OnClickRubySlot,
               OnClickMagicPotRateInfo)

    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float elapsed) override;
    void Close() override;
    bool BackKey() override;

private:
    using Hand = std::vector<DefsValue::EventRewardInfo>;
    enum class Slot { Normal, Ad, Ruby };

    PotKitchen& _Kitchen() const;
    Price _HammerPrice() const;
    Price _RubySlotPrice() const;
    void _ShowMagicPotPanel();
    Hand _DrawHand() const;
    void OnClickDoMagic();
    // Takes the hand by value because a coroutine can outlive its caller's temporary, and a
    // reference could dangle after the first wait.
    Routine _ShowEventRewardPanel(Hand hand);
    void _ShowRewardCard(const Hand& hand);
    void _Say(int number);
    Routine _Speak(int number);

    bool _CanTakeCard();
    // Needs no flag of its own: with realRewardCnt at 3, three cards left means that nothing is
    // taken, and two means that the first has gone. An empty list counts as taken too, so the
    // answer holds once the cards are dealt.
    bool _IsFreeCardTaken() const { return int(_realRewardCardList.size()) < realRewardCnt; }
    void _OfferOtherCards();
    Hand _CardsLeft() const;
    void OnClickNormalSlot();
    Routine OnClickAdSlot();
    void OnClickRubySlot();
    void _GetRewardCardAndDoAni(Slot slot);

    void _SetEggIdx();
    void OnClickMagicPotRateInfo();

    int realRewardCnt = 3, fakeRewardCnt = 2;
    Ref<EventStage> stageView;
    Ref<Object> magicPotPanel, eventRewardPanel, basicRewardCard, magicPotDialogueObj;
    Ref<PayButton> hammerBtn, againBtn, rubySlotBtn;
    Ref<Button> normalSlotBtn, adSlotBtn;
    Ref<LocalFont> magicPotDialogueTxt;
    Ref<EventAlbum> album;
    Vec2 cardStartPos;
    std::vector<Vec2> cardEndPos, slotPos;

    std::vector<Ref<EventRewardCard>> _currentRewardCardList,
        _realRewardCardList;      ///< the second shuffled, not yet taken
    std::vector<int> _eggIdxList; ///< the next ones
    // -1 is no egg: PotKitchen indexes its list with the number it gets, so one has to be chosen
    // first.
    int _selectedEggIdx = -1;
    Routine _speech;
};
