#include "game/minigames/screens/MiniGameCardMatchUI.h"

#include "game/data/tables/TravelerData.h"
#include "game/framework/Util.h"
#include "game/minigames/Sounds.h"
#include "game/minigames/WeightedDraw.h"
#include "game/minigames/widgets/CoinTrack.h"
#include "game/minigames/widgets/EventMatchCard.h"
#include "game/minigames/widgets/GameClock.h"
#include "game/ui/Words.h"

COMPONENT(MiniGameCardMatchUI)

using SpecialCard = Event_MatchCard_SpecialType;
static constexpr int boardSide = 5, pairsOnBoard = boardSide * boardSide / 2;
static constexpr struct {
    const char *title, *desc;
} specialTexts[] = {{"local_matchcard3_type1_title", "local_matchcard3_type1_desc"},
                    {"local_matchcard3_type2_title", "local_matchcard3_type2_desc"},
                    {"local_matchcard3_type3_title", "local_matchcard3_type3_desc"},
                    {"local_matchcard3_type4_title", "local_matchcard3_type4_desc"}};

void MiniGameCardMatchUI::Init() {
    for (int i = 0; i < boardSide * boardSide; i++) {
        auto& card = originMatchCard->make<EventMatchCard>(matchCardGamePanel);
        card.object().setName("card" + std::to_string(i));
        card.tapped = {this, &MiniGameCardMatchUI::OnClickMatchCard};
        _currentMatchCardList.push_back(&card);
    }
}

void MiniGameCardMatchUI::OnOpenStart(const UI::UIParam& param) {
    MiniGameBaseUI::OnOpenStart(param);
    _InfoInit();
}

void MiniGameCardMatchUI::Close() {
    if (_movingPairs == 0) MiniGameBaseUI::Close();
}

void MiniGameCardMatchUI::_InfoInit() {
    _cardGameOn = _isJokerWaiting = false;
    _firstCard = _secondCard = nullptr;
    _currentMatchScore = _movingPairs = 0;
    currentScoreTxt->showPlain("{0}", 0);
    track->Init(CoinTiers::ofCards(_Rules()));
    clock->Start(float(_Rules().matchcard_play_time_sec));
    specialCardDialogueBox->hide();
    _SetCardBoard();
}

void MiniGameCardMatchUI::_SetCardBoard() {
    const auto& rules = _Rules();
    auto travelers = _ShuffledTravelers();
    int special = drawByWeight({rules.matchcard_joker_rate, rules.matchcard_insight_rate, rules.matchcard_addtime_rate,
                                rules.matchcard_shuffle_rate});
    std::vector<int> deck{-1};
    for (int i = 0; i < 2 * pairsOnBoard; i++) deck.push_back(i / 2);
    Pebblestone::Util::Shuffle(deck);
    for (size_t i = 0; i < deck.size(); i++) {
        EventMatchCard& card = *_currentMatchCardList[i];
        if (deck[i] < 0) {
            card.Init(-1, SpecialCard(special + 1), specialCardIcon[size_t(special)]);
        } else {
            const CSVData::TravelerData& traveler = *travelers[size_t(deck[i]) % travelers.size()];
            card.Init(traveler.id, SpecialCard::None, traveler.UiIcon());
        }
        int column = int(i) % boardSide - boardSide / 2, row = int(i) / boardSide - boardSide / 2;
        card.transform().setAnchoredPosition({float(column) * cardPitch.x, float(-row) * cardPitch.y});
        card.object().hide();
    }
}

Routine MiniGameCardMatchUI::_CountDown() {
    _blockClose = true;
    newRoundTxt->object().show();
    for (int count = 3; count >= 0; count--) {
        count > 0 ? newRoundTxt->showPlain("{0}", count) : newRoundTxt->show("local_matchcard_start_round");
        play("RoundShow");
        MiniGameSounds::play(count > 0 ? "mini-tick-sound" : "mini-good-sound");
        co_await gameSeconds(count > 0 ? 1 : 0.5);
    }
    newRoundTxt->object().hide();
    _CountPlay();
}

Routine MiniGameCardMatchUI::_DealAndPreview() {
    for (auto& card : _currentMatchCardList) card->DoShowCard();
    co_await gameSeconds(0.5);
    co_await _ShowAllCards(cardShowTime);
    _blockClose = false;
    _cardGameOn = true;
}

Routine MiniGameCardMatchUI::_ShowAllCards(float seconds) {
    _firstCard = nullptr;
    MiniGameSounds::play("mini-card-sound");
    for (auto& card : _currentMatchCardList) card->DoShowRotate();
    co_await gameSeconds(seconds);
    for (auto& card : _currentMatchCardList)
        if (!card->isMatched) card->DoHideRotate();
    co_await gameSeconds(0.5);
}

void MiniGameCardMatchUI::Execute(float dt) {
    if (_gameState != MiniGameState::Game || !_cardGameOn) return;
    bool isOver = _currentMatchScore == pairsOnBoard || !clock->Run(dt);
    if (isOver && _movingPairs == 0) _ShowEndGamePanel();
}

void MiniGameCardMatchUI::_ShowEndGamePanel() {
    _cardGameOn = false;
    specialCardDialogueBox->hide();
    for (auto& card : _currentMatchCardList) card->DoShowRotate();
    int coins = track->CoinsOf(_currentMatchScore);
    _ShowResultPanel(_currentMatchScore, coins, _GradeOf(coins, 5, 8), 1.5f);
}

// Pairs

void MiniGameCardMatchUI::OnClickMatchCard(EventMatchCard& card) {
    if (!_cardGameOn || card.isMatched || card.IsFaceUp() || !clock->Run(0)) return;
    if (card.type != SpecialCard::None) {
        _ShowSpecialCardPop(&card);
        return;
    }
    if (_secondCard) return;
    card.DoShowRotate();
    MiniGameSounds::play("mini-card-sound");
    if (_firstCard) {
        _secondCard = &card;
        _Compare(_firstCard, _secondCard);
    } else {
        _firstCard = &card;
        _UseJoker();
    }
}

Routine MiniGameCardMatchUI::_Compare(Card first, Card second) {
    _movingPairs++;
    co_await gameSeconds(second->rotateTime);
    _firstCard = _secondCard = nullptr;
    if (first->characterId == second->characterId) {
        co_await _CollectPair(first, second);
    } else {
        first->DoHideRotate();
        second->DoHideRotate();
    }
    _movingPairs--;
}

Routine MiniGameCardMatchUI::_CollectPair(Card first, Card second) {
    constexpr float pop = 0.2f, flight = 0.6f;
    track->Show(++_currentMatchScore);
    MiniGameSounds::play("mini-good-sound");
    for (const Card& card : {first, second}) {
        card->isMatched = true;
        card->get<CanvasGroup>()->setTouchable(false);
        card->object().moveToFront();
        scale(card, 1.2f, pop).ease(Ease::OutBack);
        scale(card, 0.3f, flight).delay(pop + 0.05f);
        moveWorld(card, currentScoreTxt->transform().position(), flight).delay(pop).ease(Ease::OutCirc);
    }
    co_await gameSeconds(pop + flight);
    first->object().hide();
    second->object().hide();
    currentScoreTxt->showPlain("{0}", _currentMatchScore);
    play("UpdateScore");
}

// Special cards

Routine MiniGameCardMatchUI::_ShowSpecialCardPop(Card card) {
    _cardGameOn = false;
    card->isMatched = true;
    card->object().moveToFront();
    card->DoShowRotate();
    co_await gameSeconds(card->rotateTime);
    MiniGameSounds::play(card->type == SpecialCard::Shuffle ? "error-sound" : "mini-perfect-sound");
    moveWorld(card, specialDialougeCharImg->transform().position(), 0.6f).ease(Ease::InCirc);
    co_await gameSeconds(0.6);
    card->object().hide();

    specialCardNameTxt->show(specialTexts[int(card->type) - 1].title);
    specialCardDescTxt->show(specialTexts[int(card->type) - 1].desc);
    specialDialougeCharImg->setSprite(specialCardIcon[size_t(card->type) - 1]);
    specialCardDialogueBox->show();
    co_await play("SpecialCardShow");

    _isJokerWaiting = card->type == SpecialCard::Joker;
    if (!_isJokerWaiting) _HideSpecialCardPop();
    if (card->type == SpecialCard::AddTime) clock->Add(float(_Rules().matchcard_add_time));
    if (card->type == SpecialCard::Insight) co_await _ShowAllCards(card->rotateTime + 3);
    if (card->type == SpecialCard::Shuffle) co_await _DoShuffle();
    _cardGameOn = true;
    _UseJoker();
}

Routine MiniGameCardMatchUI::_HideSpecialCardPop() {
    co_await gameSeconds(specialCardPanelShowTime);
    specialCardDialogueBox->hide();
}

void MiniGameCardMatchUI::_UseJoker() {
    if (!_isJokerWaiting || !_firstCard) return;
    _isJokerWaiting = false;
    _HideSpecialCardPop();
    for (auto& card : _currentMatchCardList)
        if (card != _firstCard && card->characterId == _firstCard->characterId && !card->isMatched)
            return OnClickMatchCard(*card);
}

Routine MiniGameCardMatchUI::_DoShuffle() {
    constexpr float shuffleMoveTime = 0.5f;
    if (Card open = std::exchange(_firstCard, nullptr)) {
        open->DoHideRotate();
        co_await gameSeconds(open->rotateTime);
    }
    std::vector<Card> cards = _currentMatchCardList;
    std::erase_if(cards, [](const Card& card) { return card->isMatched; });
    Pebblestone::Util::Shuffle(cards);
    size_t pairs = std::min(cards.size() / 2, size_t(_Rules().matchcard_shuffle_pair_count));
    for (size_t i = 0; i < 2 * pairs; i++) {
        cards[i]->object().moveToFront();
        move(cards[i], cards[i ^ 1]->transform().place(), shuffleMoveTime).ease(Ease::OutCirc);
    }
    co_await gameSeconds(shuffleMoveTime);
}
