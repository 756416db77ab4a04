#pragma once

#include "engine/object/Answer.h"
#include "engine/ui/Button.h"
#include "engine/ui/Pointer.h"
#include "game/events/EventController.h"
#include "game/events/boards/DiceBoard.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/events/kit/EventSheet.h"
#include "game/events/kit/EventStage.h"

class EventBoardMark;
class EventBoardStage;

/// What the screens of both dice games share. A DiceBoard says what happens, and has it in its record before anything
/// is shown. A screen that was cut off goes on from there.
class EventBaseBoardUI : public EventBaseUI, public DragHandler {
public:
    FIELDS(EventBaseBoardUI, stageView, spaceMark, plainDieBtn, videoDieBtn, videosTxt, firstRubyBtn, secondRubyBtn,
           boardTitleTxt, gameBoardEventPanel, boardCurtain, onlyOneShowQuestMark, questSheet, eventCardImg,
           eventCardNameTxt, eventCardDescTxt, gains, gainSlot)
    OPERATIONS(EventBaseBoardUI, _DoDiceAction, OnClickCloseEventCardPanel)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void Show() override;
    void SetStartButtons() override;
    void Execute(float elapsed) override;
    void onDrag(const Pointer& pointer) override;

    Routine _DoDiceAction(int number);
    void OnClickSpace(int order);
    void OnClickCloseEventCardPanel();

protected:
    using Space = DiceBoard::Space;
    using Landing = DiceBoard::Landing;

    /// The next board does not wait for the player to have read what the goal gave.
    virtual bool _GoesOnAtOnce() const { return false; }
    virtual BoardRules::BoxImage _BoxImage(bool isEnd, Event_Grade_Type grade) const {
        return EventController::GetCurrentGameBoardBoxImage(uiEventId, isEnd, grade);
    }
    /// What the rates of its box are listed under.
    virtual int _RateGroup(const Space& space) const { return int(space.type); }
    virtual void _SetBoardTitleText() = 0;
    virtual Routine _ShowNewStagePanel() { co_return; }
    void _ShowEventCardInfoPanel();
    void _OnClickRateInfo(const Space& space);

    std::unique_ptr<DiceBoard> _board;
    Ref<LocalFont> boardTitleTxt;

private:
    void _ShowQuestMark();
    void _SetGameBoard();
    void _ShowRewards();
    Routine _TurnBoard();

    // A turn of the piece: until it stands, and all that comes of it is over
    Routine _Play(std::optional<DiceBoard::Move> move);
    Routine _ShowDiceRollPanel(int value);
    Routine _MoveCharacter(DiceBoard::Move move);
    Routine _ShowBoardRewardPop(Landing landing);
    Routine _ShowBoardEventPop(Event_Board_EventCard_Type card);
    void _ShowGains(const std::vector<DefsValue::EventRewardInfo>& rewards);

    Ref<EventStage> stageView;
    Ref<Object> spaceMark, gains, gainSlot, gameBoardEventPanel, boardCurtain, onlyOneShowQuestMark;
    Ref<EventSheet> questSheet;
    Ref<PayButton> plainDieBtn, firstRubyBtn, secondRubyBtn;
    Ref<Button> videoDieBtn;
    Ref<LocalFont> videosTxt, eventCardNameTxt, eventCardDescTxt;
    Ref<Image> eventCardImg;

    Ref<EventBoardStage> _stage; ///< of the board that is shown
    std::vector<Ref<EventBoardMark>> _marks;
    Callback<void(bool)> _cardRead;
    int _thrown = 0; ///< the die of this turn; one for rubies after a card
    Routine _turn;
    Hold _busy; ///< during a turn, but while the player reads something
};
