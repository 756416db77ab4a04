/*
 * Plays a dice board as a chain of coroutines over a DiceBoard that holds the results. A tap on a
 * die pays or shows an ad, rolls in the record and hands the move to _Play. That shows the throw,
 * walks the piece, lands it and shows what it won, and repeats while a card or a finished board
 * gives another move. The stage draws the spaces, and Execute keeps a mark over each of them.
 * _busy blocks input during a turn and is let go while the player reads. _board is null before
 * opening and after closing, so Show and Execute test it first.
 */
#include "game/events/boards/EventBaseBoardUI.h"

#include "engine/store/Store.h"
#include "engine/ui/Canvas.h"
#include "game/data/definitions/LogToken.h"
#include "game/events/EventWords.h"
#include "game/events/boards/DieFace.h"
#include "game/events/boards/EventBoardDie.h"
#include "game/events/boards/EventBoardMark.h"
#include "game/events/boards/EventBoardSpace.h"
#include "game/events/boards/EventBoardStage.h"
#include "game/events/kit/EventRewardPanel.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/sound/SoundManager.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Ads.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/widgets/Slots.h"

using DefsValue::EventRewardInfo;
using SpaceType = Event_Board_Space_Type;
using CardType = Event_Board_EventCard_Type;

// SetStartButtons returns early while _board is null, so a call to it during the base's opening
// can't use the board of an earlier event. The buttons are filled in by _SetGameBoard once the new
// board is there.
void EventBaseBoardUI::OnOpenStart(const UI::UIParam& param) {
    _board = nullptr;
    EventBaseUI::OnOpenStart(param);
    _board = DiceBoard::of(uiEventId);
    if (!_board) return Close();
    SetEventSpecialDecoInfo();
    _SetGameBoard();
    _ShowQuestMark();
    // Without a move, _Play lands the piece again where the record has it, which finishes a turn
    // that was cut off.
    _turn = _Play({});
}

void EventBaseBoardUI::OnCloseStart(bool bForceHide) {
    EventBaseUI::OnCloseStart(bForceHide);
    _cardRead = nullptr;
    // Given back by hand, because Execute does so only once _turn no longer runs.
    _busy.release();
    _board = nullptr;
}

/// It was hidden, and its stage with it: whatever was under way has ended.
void EventBaseBoardUI::Show() {
    EventBaseUI::Show();
    // While the stage still runs nothing was cut off, and a rebuild would break into the turn on
    // show.
    if (!_board || (_stage && _stage->running())) return;
    // The old turn has to stop before the rebuild, which clears the marks and destroys the spaces
    // it works on.
    _turn.stop();
    _SetGameBoard();
    _turn = _Play({});
}

/// Points at the quests until the player has looked at them, the first time alone.
void EventBaseBoardUI::_ShowQuestMark() {
    // The key holds the event's id, so event 12 uses "FirstOpenE12" and each event points once. It
    // is written on the first opening, even if the quests are not looked at then.
    std::string firstOpen = fmt::format("FirstOpenE{}", uiEventId);
    onlyOneShowQuestMark->setShown(settings().integer(firstOpen) == 0);
    settings().set(firstOpen, 1);
}

// The board

void EventBaseBoardUI::_SetGameBoard() {
    _stage = stageView->stage()->find<EventBoardStage>();
    _stage->Build(*_board);
    // The callback appends, so the list must be empty for space 5 to be found at _marks[4].
    _marks.clear();
    gameBoardEventPanel->hide();
    showSlots(*spaceMark, _board->Length(),
              [this](Object& slot, int index) { _marks.emplace_back(slot.get<EventBoardMark>())->Init(index + 1); });
    // Needs both the spaces of the stage and the marks, and so comes after them.
    _ShowRewards();
    _SetBoardTitleText();
    SetStartButtons();
    UpdateZodiacStar();
    if (_board->TakeIsNew()) _ShowNewStagePanel();
}

/// A card may have shown or changed them.
void EventBaseBoardUI::_ShowRewards() {
    // Each space gets the colour of its box, since a card may have raised the grade. Bubbles
    // appear only once the rewards are shown, and not on the start, on card spaces or on what is
    // taken.
    for (const Space& space : _board->Spaces()) {
        _stage->ShowBox(space);
        if (_board->AreRewardsShown() && space.type != SpaceType::Start && space.type != SpaceType::Event &&
            !_board->IsTaken(space.order))
            _marks[size_t(space.order - 1)]->ShowRewardInfo(space.reward);
    }
}

/// The next one is laid out behind a mist.
Routine EventBaseBoardUI::_TurnBoard() {
    play(*boardCurtain, "Turn");
    co_await gameSeconds(0.22);
    _SetGameBoard();
    // Build puts the piece where the record has it, which may already be beyond the start after a
    // reset. From space 1, _Play can then show the move that led there.
    _stage->PlaceCharacter(1);
    co_await gameSeconds(0.3);
}

void EventBaseBoardUI::Execute(float elapsed) {
    EventBaseUI::Execute(elapsed);
    if (!_turn.running()) _busy.release(); // however it has ended
    if (questSheet->object().shown()) onlyOneShowQuestMark->hide();

    if (!_board || !_stage || !_stage->running()) return;
    // Space 1 stands for all of them: if it is still seen at the same point, the view has not
    // moved and the other marks are left alone.
    if (stageView->Seen(_stage->PlaceOf(1)) == _marks.front()->transform().anchoredPosition()) return;
    for (size_t i = 0; i < _marks.size(); i++)
        _marks[i]->transform().setAnchoredPosition(stageView->Seen(_stage->PlaceOf(int(i) + 1)));
}

void EventBaseBoardUI::onDrag(const Pointer& pointer) {
    constexpr float unitsOfARow = 150;
    // Divided by the canvas scale, the movement is in canvas units: a moved.y of 300 at a scale of
    // 2 gives 150 units, which scrolls by -1 row.
    if (_stage) _stage->Scroll(-pointer.moved.y / object().findAbove<Canvas>()->scale() / unitsOfARow);
}

void EventBaseBoardUI::OnClickSpace(int order) {
    if (!_CheckCanButtonAction()) return;
    const Space& space = _board->SpaceAt(order);
    // Comes before the test for taken spaces, so a card space explains itself even after use,
    // while the rates are told only for boxes still to be won.
    if (space.type == SpaceType::Event) _ShowEventCardInfoPanel();
    if (_board->IsTaken(order)) return;
    if (space.type == SpaceType::Random || space.type == SpaceType::End) _OnClickRateInfo(space);
}

void EventBaseBoardUI::_ShowEventCardInfoPanel() { tell("local_board_card", "local_board_card_desc"); }

// Name, picture and rates all depend on the grade or on whether it is the goal. Subclasses choose
// the picture with _BoxImage and the group of rates with _RateGroup.
void EventBaseBoardUI::_OnClickRateInfo(const Space& space) {
    auto grade = Event_Grade_Type(space.reward.grade);
    bool isEnd = space.type == SpaceType::End;
    UI::UIParamGachaDropProbabilityData rates{
        .dataType = GachaDropProbabilityDataType::Event,
        .title = Phrase(EventController::GetStageBoxNameKey(uiEventId, isEnd, grade)),
        .desc = "local_event_box_rate_desc",
        .itemIcon = _BoxImage(isEnd, grade),
        .itemGroupId = _RateGroup(space),
        .eventId = uiEventId,
    };
    UIManager::Instance().Show(E_UIType::GachaDropProbabilityUI, rates);
}

// The dice

void EventBaseBoardUI::SetStartButtons() {
    if (!_board) return;
    plainDieBtn->show(_board->PriceOf(DiceBoard::PlainDie));
    firstRubyBtn->show(_board->PriceOf(DiceBoard::FirstRubyDie));
    secondRubyBtn->show(_board->PriceOf(DiceBoard::SecondRubyDie));
    videoDieBtn->setInteractable(_board->VideosLeft() > 0);
    videosTxt->showPlain("{0}/{1}", _board->VideosLeft(), _eventConstantData->special_fee1);
    // The faces are asked for before a throw, so these three buttons show what is coming. The
    // plain die has no such preview. DieFace shows no pips for a value outside 1 to 6.
    videoDieBtn->object().find<DieFace>()->show(_board->FaceOf(DiceBoard::VideoDie));
    firstRubyBtn->object().find<DieFace>()->show(_board->FaceOf(DiceBoard::FirstRubyDie));
    secondRubyBtn->object().find<DieFace>()->show(_board->FaceOf(DiceBoard::SecondRubyDie));
}

Routine EventBaseBoardUI::_DoDiceAction(int number) {
    auto die = DiceBoard::Die(number);
    if (!_CheckCanButtonAction() || !_board || _turn.running()) co_return;
    Hold busy = blockInput();
    Price price = _board->PriceOf(die);
    if (die == DiceBoard::VideoDie) {
        // The event can end while the ad plays, so it is asked for again before anything is
        // rolled.
        if (_board->VideosLeft() < 1 || !co_await watchAd() || !Events::running(uiEventId)) co_return;
        LogManager::SimpleEvent(DefsValue::LogToken::EVENT_COMMON_AD_USE);
    } else if (!payOrOffer(price, UI_Type())) {
        co_return;
    }
    // Read before Roll, after which the board may have another face ready. The log below needs the
    // one of this throw.
    int face = _board->FaceOf(die);
    // From here on the record has the result, and the rest only shows it.
    DiceBoard::Move move = _board->Roll(die);
    _thrown = number;
    if (price.takesMoney()) {
        Events::controller().UpdateUdataInfo();
        InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::Event, DefsValue::E_RewardType::None, face,
                                                        "UseDiceRuby", price.logged(), "0");
    }
    SetStartButtons();
    // The local hold lasts until the turn is under way. After that _busy, taken in _Play, keeps
    // the input blocked.
    _turn = _Play(move);
}

// A turn

Routine EventBaseBoardUI::_Play(std::optional<DiceBoard::Move> move) {
    // Runs one turn to its end, with a move just made, or without one to take up where the record
    // stands.
    _busy = blockInput();
    bool isNew = move.has_value();
    for (int frame = 0; !isNew && frame < 2; frame++) co_await nextFrame(); // in which the camera takes its place
    // The record was left on a finished board, so the next one is laid out before the piece lands.
    if (!isNew && _board->IsOver()) {
        move = _board->_ResetBoard();
        co_await _TurnBoard();
    }

    while (true) {
        // A move that was not thrown has 0 here and shows no die.
        if (move && move->rolled > 0) co_await _ShowDiceRollPanel(move->rolled);
        if (move) co_await _MoveCharacter(*move);
        // Only the first landing of a resumed turn is a repeat. Each later pass of the loop
        // follows a move made just now, and so uses Land.
        Landing landing = isNew ? _board->Land() : _board->LandAgain();
        isNew = true;
        // Kept in a variable, because the reset below can change the answer of IsOver.
        bool isOver = landing.type == SpaceType::End && _board->IsOver();
        move.reset();
        // Reset before the reward is shown, so a screen cut off meanwhile resumes on the next
        // board. Other boards are reset after the reading, and would show the goal again.
        if (isOver && _GoesOnAtOnce()) move = _board->_ResetBoard();
        co_await _ShowBoardRewardPop(landing);

        if (landing.card != CardType::None) {
            // The card acts only after its panel was read, and may give a move that the loop then
            // shows.
            move = _board->_DoEventCardAction();
            _thrown = DiceBoard::FirstRubyDie;
        }
        if (landing.card == CardType::View_All_Reward || landing.card == CardType::Reward_Upgrade) {
            playSound("reveal-sound");
            _ShowRewards();
        }
        if (isOver) {
            if (!_GoesOnAtOnce()) move = _board->_ResetBoard();
            co_await _TurnBoard();
        }
        if (!move) co_return;
    }
}

Routine EventBaseBoardUI::_ShowDiceRollPanel(int value) {
    EventBoardDie* die = &_stage->Die();
    playSound("dice-sound");
    constexpr const char* colors[] = {"#ffffff", "#b9dcff", "#ffb9c4", "#ffb9c4"};
    float seconds = die->Roll(value, Color::fromText(colors[_thrown]));
    // Adds a moment to read the side: 1.15 + 0.45 = 1.6 seconds in all.
    co_await gameSeconds(seconds + 0.45f);
    die->Vanish();
}

Routine EventBaseBoardUI::_MoveCharacter(DiceBoard::Move move) {
    constexpr float oneMoveWaitTime = 0.12f;
    if (move.isFlight) playSound("flight-sound");
    // A walk from 3 to 6 hops to 4, 5 and 6 while the view scrolls for 1.8 seconds; a flight goes
    // to its end in one jump. The loop only counts up, so a move backwards has to be a flight.
    int first = move.isFlight ? move.to : move.from + 1;
    _stage->ScrollTo(move.to, move.isFlight ? 1.2f : 0.6f * float(move.to - move.from));
    for (int order = first; order <= move.to; order++) {
        float seconds = _stage->MoveCharacter(order, move.isFlight);
        co_await gameSeconds(seconds);
        playSound("step-wood-sound");
        co_await gameSeconds(oneMoveWaitTime);
    }
    _stage->Rest();
}

Routine EventBaseBoardUI::_ShowBoardRewardPop(Landing landing) {
    if (landing.card != CardType::None) co_await _ShowBoardEventPop(landing.card);
    if (landing.rewards.empty()) co_return;
    // The board may have been reset already, so its position no longer tells where the goal was.
    // The number of marks does.
    int order = landing.type == SpaceType::End ? int(_marks.size()) : _board->Position();
    _stage->Space(order).ShowGetRewardInfo(true);
    _marks[size_t(order - 1)]->HideRewardInfo();
    if (landing.type == SpaceType::Normal || (landing.type == SpaceType::End && _GoesOnAtOnce())) {
        playSound("gift-sound");
        _ShowGains(landing.rewards);
        // The board turns next, so the gains get time to rise. On a normal space the turn goes on
        // at once.
        if (landing.type == SpaceType::End) co_await gameSeconds(1.2);
        co_return;
    }
    _stage->PlayCharacter("Cheering");
    co_await gameSeconds(0.5);
    Answer<bool> read;
    object().find<EventRewardPanel>()->Show(landing.rewards, read.giver(true));
    _busy.release(); // while the player reads, the back key works
    co_await read;
    _busy = blockInput();
}

/// They rise from the piece.
void EventBaseBoardUI::_ShowGains(const std::vector<EventRewardInfo>& rewards) {
    showSlots(*gainSlot, int(rewards.size()), [&](Object& slot, int index) {
        const EventRewardInfo& reward = rewards[size_t(index)];
        slot.find<Image>()->setSprite(EventController::GetEventRewardItemIcon(reward.rewardType, reward.rewardId));
        slot.find<LocalFont>()->showPlain("+{0}", reward.rewardAmount);
    });
    gains->transform().setAnchoredPosition(stageView->Seen(_stage->CharacterPlace()));
    for (const EventRewardInfo& reward : rewards) EventController::TellOf(reward, gains);
    play(*gains, "Gain");
}

Routine EventBaseBoardUI::_ShowBoardEventPop(CardType card) {
    constexpr float waitToCanCloseEventPanel = 1;
    constexpr const char* pictures[] = {"signpost", "deco-telescope", "paper-boat", "lucky-die", "luggage", "gift_red"};
    playSound(card == CardType::Go_Start_Space ? "bad-card-sound" : "card-sound");
    eventCardNameTxt->show(fmt::format("local_board_card_{}", int(card)));
    eventCardDescTxt->show(fmt::format("local_board_card_desc_{}", int(card)));
    // Cards count from 1, so card 1 shows the signpost. None would have no picture, which is why
    // the caller leaves it out.
    eventCardImg->setSprite(ResourceManager::LoadSpriteFromAtlas("Event_GameBoard", pictures[int(card) - 1]));
    gameBoardEventPanel->show();
    gameBoardEventPanel->moveToFront();
    play(*gameBoardEventPanel, "EventCardShow");
    // Input stays blocked for this second, so a hasty tap can't close the card unread.
    co_await gameSeconds(waitToCanCloseEventPanel);
    Answer<bool> read;
    _cardRead = read.giver();
    _busy.release();
    co_await read;
    _busy = blockInput();
    gameBoardEventPanel->hide();
}

void EventBaseBoardUI::OnClickCloseEventCardPanel() {
    // Emptied before the call, because the turn goes on from there and may store the giver of
    // another card. If the event is over, the screen closes instead and the card is not carried
    // out.
    if (Events::running(uiEventId)) return std::exchange(_cardRead, nullptr)(true);
    Close();
}
