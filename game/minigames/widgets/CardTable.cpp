/*
 * Runs a memory game on a grid of cards that are reused from play to play. A layout is laid first,
 * and taps count only once `_cardGameOn` is set. An ordinary tap fills `_firstCard`, then
 * `_secondCard`; the second starts a comparison that turns both back or sends them off as a pair.
 * A special card suspends play until its effect is done. The coroutines share the flags and card
 * references that decide what a tap may do, so `End` both stops them and resets that state.
 */
#include "game/minigames/widgets/CardTable.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/Util.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/sound/SoundManager.h"
#include "game/minigames/widgets/EventMatchCard.h"
#include "game/ui/Words.h"

COMPONENT(CardTable)

using SpecialCard = Event_MatchCard_SpecialType;
// Indexed by the special type less one, as `specialCardIcon` is, so both must keep the order of
// the enumerators.
static constexpr struct {
    const char *title, *desc;
} specialTexts[] = {{"local_matchcard3_type1_title", "local_matchcard3_type1_desc"},
                    {"local_matchcard3_type2_title", "local_matchcard3_type2_desc"},
                    {"local_matchcard3_type3_title", "local_matchcard3_type3_desc"},
                    {"local_matchcard3_type4_title", "local_matchcard3_type4_desc"}};

void CardTable::onCreate() {
    // The place in this list is the index in a `Layout`. It is not the place on the board: that is
    // the card's column and row, which a shuffle changes.
    for (int i = 0; i < boardSide * boardSide; i++) {
        auto& card = originMatchCard->make<EventMatchCard>(matchCardGamePanel);
        card.object().setName("card" + std::to_string(i));
        card.tapped = {this, &CardTable::OnClickMatchCard};
        _currentMatchCardList.push_back(&card);
    }
}

// The board

void CardTable::SetBacks(const std::string& style, const Asset<Sprite>& mark) {
    for (auto& card : _currentMatchCardList) card->SetBack(style, mark);
}

void CardTable::Deal(SpecialCard special) {
    const auto& rows = CSVDataManager::Instance().GetTravelers(DefsValue::E_TravelerGrade::Normal);
    std::vector<const CSVData::TravelerData*> travelers(rows.begin(), rows.end());
    Pebblestone::Util::Shuffle(travelers);
    std::vector<int> deck{-1};
    // The lone -1 is the special card. The other 24 entries name each drawn traveler twice: 0 and
    // 1 both give `travelers[0]`, 22 and 23 give `travelers[11]`. With fewer than twelve travelers
    // the remainder starts over, so one id can lie on four cards or more; there must be at least
    // one traveler.
    for (int i = 0; i < 2 * pairsOnBoard; i++) deck.push_back(travelers[size_t(i / 2) % travelers.size()]->id);
    Pebblestone::Util::Shuffle(deck);

    Layout layout;
    // Index 7 becomes column 2, row 1.
    for (int i = 0; i < int(deck.size()); i++)
        layout.push_back({.posX = i % boardSide,
                          .posY = i / boardSide,
                          .characterId = deck[size_t(i)],
                          .specialType = deck[size_t(i)] < 0 ? special : SpecialCard::None});
    Lay(layout);
    // `Lay` shows whatever isn't taken, so the cards are hidden again until `ShowAndBegin` brings
    // them in.
    for (auto& card : _currentMatchCardList) card->object().hide();
}

/// What is missing in a layout, or is nobody that there is, counts as taken.
void CardTable::Lay(const Layout& layout) {
    // Ends what the last play still had under way before its cards are used again. Taps stay off
    // until `Begin` or `ShowAndBegin`.
    End(false);
    for (size_t i = 0; i < _currentMatchCardList.size(); i++) {
        EventMatchCard& card = *_currentMatchCardList[i];
        const auto& kept = i < layout.size() ? layout[i] : DataObject::LocalEventMatchCardInfo{.isMatched = true};
        auto traveler = CSVDataManager::Instance().GetTravelerData(kept.characterId);
        // A type of 0 wraps round to the largest `size_t`, so the one comparison below turns it
        // away together with types that have no icon.
        size_t special = size_t(kept.specialType) - 1;
        bool isSpecial = special < specialCardIcon.size();
        card.Init(kept.characterId, isSpecial ? kept.specialType : SpecialCard::None,
                  isSpecial  ? specialCardIcon[special]
                  : traveler ? traveler->UiIcon()
                             : Asset<Sprite>());
        card.column = kept.posX;
        card.row = kept.posY;
        // Has to follow `Init`, which clears `isMatched`.
        card.isMatched = kept.isMatched || (!isSpecial && !traveler);
        card.transform().setAnchoredPosition(_PlaceOf(card));
        card.object().setShown(!card.isMatched);
    }
}

// The middle card lies at (0, 0). With the default pitch, column 0 and row 0 give (-2, 2) times
// (134, 160), which is (-268, 320); higher rows lie further down.
Vec2 CardTable::_PlaceOf(const EventMatchCard& card) const {
    return Vec2(float(card.column - boardSide / 2), float(boardSide / 2 - card.row)) * cardPitch;
}

CardTable::Layout CardTable::Cards() const {
    Layout layout;
    for (auto& card : _currentMatchCardList) layout.push_back(InfoOf(*card));
    return layout;
}

DataObject::LocalEventMatchCardInfo CardTable::InfoOf(const EventMatchCard& card) {
    return {card.column, card.row, card.characterId, card.isMatched, card.type};
}

// The special card needn't be found: a board with only that one left is cleared.
bool CardTable::IsCleared() const {
    return std::ranges::all_of(_currentMatchCardList,
                               [](auto& card) { return card->isMatched || card->type != SpecialCard::None; });
}

Routine CardTable::ShowAndBegin() {
    for (auto& card : _currentMatchCardList)
        if (!card->isMatched) card->DoShowCard();
    // Lets the cards finish growing, which takes 0.3 seconds, before they turn.
    co_await gameSeconds(0.5);
    co_await _ShowAllCards(cardShowTime);
    _cardGameOn = true;
}

Routine CardTable::_ShowAllCards(float seconds) {
    // An open first card is turned back with the rest below. If it were kept, the next tap would
    // be compared with a card that lies face down.
    _firstCard = nullptr;
    playSound("mini-card-sound");
    _TurnAllUp();
    co_await seenSeconds(object(), seconds);
    for (auto& card : _currentMatchCardList)
        if (!card->isMatched) card->DoHideRotate();
    co_await gameSeconds(0.5);
}

void CardTable::_TurnAllUp() {
    for (auto& card : _currentMatchCardList) card->DoShowRotate();
}

void CardTable::End(bool reveal) {
    routines().stopAll(*this);
    // A stopped coroutine no longer reaches its own lines that reset these or hide the box. A pair
    // count left above 0 would keep `IsMoving` true.
    _cardGameOn = _isStopped = _isJokerWaiting = false;
    _firstCard = _secondCard = nullptr;
    _movingPairs = 0;
    specialCardDialogueBox->hide();
    if (reveal) _TurnAllUp();
}

// Pairs

void CardTable::OnClickMatchCard(EventMatchCard& card) {
    if (!_cardGameOn || _isStopped || card.isMatched || card.IsFaceUp()) return;
    // Also told for a card that is then left alone because two are being compared. A special card
    // is taken even then.
    tapped();
    if (card.type != SpecialCard::None) {
        _special = _ShowSpecialCardPop(&card);
        return;
    }
    if (_secondCard) return;
    card.DoShowRotate();
    playSound("mini-card-sound");
    if (_firstCard) {
        _secondCard = &card;
        _Compare(_firstCard, _secondCard);
    } else {
        _firstCard = &card;
        _UseJoker();
    }
}

// Takes the cards by value, since `_firstCard` and `_secondCard` are cleared while it is still at
// work.
Routine CardTable::_Compare(Card first, Card second) {
    _movingPairs++;
    bool isPair = first->characterId == second->characterId;
    if (isPair) {
        // Marked before the first wait, so that `Cards` and `IsCleared` already count the pair
        // when `paired` is told, and no tap can take it again.
        first->isMatched = second->isMatched = true;
        paired(*first, *second);
        if (IsCleared()) _TurnAllUp();
    }
    co_await gameSeconds(second->rotateTime);
    if (isPair) {
        co_await _CollectPair(first, second);
    } else {
        // Up to here `_secondCard` has kept a third card from being turned.
        _firstCard = _secondCard = nullptr;
        first->DoHideRotate();
        second->DoHideRotate();
    }
    _movingPairs--;
}

/// The next can be turned while they fly to the score and fade there.
Routine CardTable::_CollectPair(Card first, Card second) {
    // Growing ends after 0.1 seconds, the flight after 1.1 and the fading after 2.1. The delays
    // and the two waits must add up alike, or the cards are hidden too early or too late.
    constexpr float pop = 0.1f, flight = 1, fading = 1;
    playSound("mini-good-sound");
    for (const Card& card : {first, second}) {
        card->get<CanvasGroup>()->setTouchable(false);
        card->object().moveToFront();
        scale(card, 1.2f, pop).ease(Ease::OutBack);
        moveWorld(card, pairGoal->transform().position(), flight).delay(pop).ease(Ease::OutCirc);
        scale(card, 2, fading).delay(pop + flight).ease(Ease::OutCirc);
        fade(card->get<CanvasGroup>(), 0, fading).delay(pop + flight).ease(Ease::OutCirc);
    }
    co_await gameSeconds(pop);
    // Several pairs can be in flight from here on, which is why `_movingPairs` is a count.
    _firstCard = _secondCard = nullptr;
    co_await gameSeconds(flight + fading);
    first->object().hide();
    second->object().hide();
    collected();
}

// Special cards

Routine CardTable::_ShowSpecialCardPop(Card card) {
    // Taps rest until the effect is over. `isMatched` keeps the card itself out of the shuffle and
    // out of what is shown again.
    _cardGameOn = false;
    card->isMatched = true;
    specialTurned(*card);
    card->object().moveToFront();
    card->DoShowRotate();
    co_await gameSeconds(card->rotateTime);
    playSound(card->type == SpecialCard::Shuffle ? "error-sound" : "mini-perfect-sound");
    moveWorld(card, specialDialougeCharImg->transform().position(), 0.6f).ease(Ease::InCirc);
    co_await gameSeconds(0.6);
    card->object().hide();

    specialCardNameTxt->show(specialTexts[int(card->type) - 1].title);
    specialCardDescTxt->show(specialTexts[int(card->type) - 1].desc);
    specialDialougeCharImg->setSprite(specialCardIcon[size_t(card->type) - 1]);
    specialCardDialogueBox->show();
    co_await play(*specialCardDialogueBox, "SpecialCardShow");

    _isJokerWaiting = card->type == SpecialCard::Joker;
    // Not awaited, so the effect begins while the box is still up. The Joker's box stays until
    // there is a first card to find the partner of.
    if (!_isJokerWaiting) _HideSpecialCardPop();
    if (card->type == SpecialCard::Insight) co_await _ShowAllCards(card->rotateTime + 3);
    if (card->type == SpecialCard::Shuffle) co_await _DoShuffle();
    specialUsed(*card);
    // Must come before `_UseJoker`, whose tap would otherwise be ignored. If a first card already
    // lies open, its partner is turned at once.
    _cardGameOn = true;
    _UseJoker();
}

Routine CardTable::_HideSpecialCardPop() {
    co_await gameSeconds(specialCardPanelShowTime);
    specialCardDialogueBox->hide();
}

void CardTable::_UseJoker() {
    if (!_isJokerWaiting || !_firstCard) return;
    _isJokerWaiting = false;
    _HideSpecialCardPop();
    // The partner goes through the ordinary tap, so it becomes `_secondCard` and the pair is
    // compared, told and collected as usual.
    for (auto& card : _currentMatchCardList)
        if (card != _firstCard && card->characterId == _firstCard->characterId && !card->isMatched)
            return OnClickMatchCard(*card);
}

Routine CardTable::_DoShuffle() {
    constexpr float shuffleMoveTime = 0.5f;
    if (Card open = std::exchange(_firstCard, nullptr)) {
        open->DoHideRotate();
        co_await gameSeconds(open->rotateTime);
    }
    std::vector<Card> cards = _currentMatchCardList;
    std::erase_if(cards, [](const Card& card) { return card->isMatched; });
    Pebblestone::Util::Shuffle(cards);
    // Cards change places two by two. With 7 left and `shufflePairs` at 5, the smaller of 3 and 5
    // counts: 6 cards move and one stays.
    cards.resize(2 * std::min(cards.size() / 2, size_t(shufflePairs)));
    for (size_t i = 0; i < cards.size(); i += 2) {
        std::swap(cards[i]->column, cards[i + 1]->column);
        std::swap(cards[i]->row, cards[i + 1]->row);
    }
    for (auto& card : cards) {
        card->object().moveToFront();
        move(card, _PlaceOf(*card), shuffleMoveTime).ease(Ease::OutCirc);
    }
    co_await gameSeconds(shuffleMoveTime);
}
