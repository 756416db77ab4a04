#pragma once

#include "engine/ui/Image.h"
#include "game/minigames/screens/MiniGameBaseUI.h"

class CoinTrack;
class EventMatchCard;
class GameClock;

/// Twelve pairs of travelers and one special card, face down, against the clock.
class MiniGameCardMatchUI : public MiniGameBaseUI {
public:
    FIELDS(MiniGameCardMatchUI, originMatchCard, matchCardGamePanel, cardPitch, cardShowTime, specialCardPanelShowTime,
           specialCardIcon, specialCardDialogueBox, specialDialougeCharImg, specialCardNameTxt, specialCardDescTxt,
           currentScoreTxt, newRoundTxt, track, clock)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Close() override;
    void Execute(float dt) override;
    void OnClickMatchCard(EventMatchCard& card);

private:
    using Card = Ref<EventMatchCard>;

    void _InfoInit() override;
    void _LeadIn() override { _CountDown(); }
    Routine _CountDown();
    void _StartPlay() override { _DealAndPreview(); }
    void _SetCardBoard();
    Routine _DealAndPreview();
    Routine _ShowAllCards(float seconds);
    Routine _Compare(Card first, Card second);
    Routine _CollectPair(Card first, Card second);
    Routine _ShowSpecialCardPop(Card card);
    Routine _HideSpecialCardPop();
    void _UseJoker();
    Routine _DoShuffle();
    void _ShowEndGamePanel();

    Asset<Template> originMatchCard;
    Ref<Object> matchCardGamePanel, specialCardDialogueBox;
    Vec2 cardPitch{134, 160}; ///< from one card to the next
    float cardShowTime = 3, specialCardPanelShowTime = 2;
    std::vector<Asset<Sprite>> specialCardIcon;
    Ref<Image> specialDialougeCharImg;
    Ref<LocalFont> specialCardNameTxt, specialCardDescTxt, currentScoreTxt, newRoundTxt;
    Ref<CoinTrack> track;
    Ref<GameClock> clock;

    std::vector<Card> _currentMatchCardList;
    Card _firstCard, _secondCard;
    bool _cardGameOn = false, _isJokerWaiting = false;
    int _currentMatchScore = 0;
    int _movingPairs = 0; ///< the game does not end under them
};
