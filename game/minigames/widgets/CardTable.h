#pragma once

#include "engine/template/Template.h"
#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/state/records/EventRecords.h"

class EventMatchCard;
class LocalFont;

/// Twelve pairs of travelers and a special card, face down, and what comes of turning them: `card-table`. The clock and
/// the points are its owner's.
class CardTable : public Component {
public:
    FIELDS(CardTable, originMatchCard, matchCardGamePanel, cardPitch, cardShowTime, specialCardPanelShowTime,
           specialCardIcon, specialCardDialogueBox, specialDialougeCharImg, specialCardNameTxt, specialCardDescTxt)

    using Layout = std::vector<DataObject::LocalEventMatchCardInfo>;
    static constexpr int boardSide = 5, pairsOnBoard = boardSide * boardSide / 2;

    int shufflePairs = 0; ///< that a whirlwind moves
    Ref<Object> pairGoal; ///< where pairs fly

    Callback<void()> tapped;                                             ///< a card that can be turned
    Callback<void(const EventMatchCard&, const EventMatchCard&)> paired; ///< as soon as the second is turned
    Callback<void()> collected;                                          ///< they have flown to `pairGoal`
    Callback<void(const EventMatchCard&)> specialTurned, specialUsed;

    void SetBacks(const std::string& style, const Asset<Sprite>& mark);
    /// Lays out new cards. Nothing is seen of them until they are shown.
    void Deal(Event_MatchCard_SpecialType special);
    void Lay(const Layout& layout); ///< as `Cards` once told
    Layout Cards() const;
    static DataObject::LocalEventMatchCardInfo InfoOf(const EventMatchCard& card);
    /// Shows all that are left for a while. Then they can be turned.
    Routine ShowAndBegin();
    void Begin() { _cardGameOn = true; }
    void Stop() { _isStopped = true; } ///< no more cards can be turned; a pair may still be on its way
    void End(bool reveal);             ///< nothing moves any more

    bool IsOn() const { return _cardGameOn; } ///< the clock runs
    bool IsMoving() const { return _movingPairs > 0; }
    bool IsSpecialAtWork() const { return _special.running(); }
    bool IsCleared() const;

protected:
    void onCreate() override;

private:
    using Card = Ref<EventMatchCard>;

    Vec2 _PlaceOf(const EventMatchCard& card) const;
    void OnClickMatchCard(EventMatchCard& card);
    void _TurnAllUp();
    Routine _ShowAllCards(float seconds);
    Routine _Compare(Card first, Card second);
    Routine _CollectPair(Card first, Card second);
    Routine _ShowSpecialCardPop(Card card);
    Routine _HideSpecialCardPop();
    void _UseJoker();
    Routine _DoShuffle();

    Asset<Template> originMatchCard;
    Ref<Object> matchCardGamePanel, specialCardDialogueBox;
    Vec2 cardPitch{134, 160}; ///< from one card to the next
    float cardShowTime = 3, specialCardPanelShowTime = 2;
    std::vector<Asset<Sprite>> specialCardIcon;
    Ref<Image> specialDialougeCharImg;
    Ref<LocalFont> specialCardNameTxt, specialCardDescTxt;

    std::vector<Card> _currentMatchCardList;
    Card _firstCard, _secondCard;
    Routine _special;
    bool _cardGameOn = false, _isStopped = false, _isJokerWaiting = false;
    int _movingPairs = 0;
};
