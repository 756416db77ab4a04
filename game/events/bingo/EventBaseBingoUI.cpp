/*
 * Runs the bingo screen on top of the common event screen, with the event's record as the source
 * of what it shows. Pieces are filled from the current quests, and a piece whose reward is taken
 * reports its slot here; the cell is then marked cleared, and lines that this completes are played
 * one after another. The player can change the board in two ways, by redrawing the quest of one
 * cell for a price or by dealing a whole new board when that is free. Both wait for an answer, so
 * they check the state again before they act.
 */
#include "game/events/bingo/EventBaseBingoUI.h"

#include "engine/motion/Motion.h"
#include "game/data/tables/EventBingoProgressRewardData.h"
#include "game/events/EventWords.h"
#include "game/events/bingo/EventBingoLine.h"
#include "game/events/bingo/EventBingoRewardBox.h"
#include "game/events/kit/EventQuestSlot.h"
#include "game/events/kit/EventSheet.h"
#include "game/events/kit/EventStage.h"
#include "game/items/InventoryController.h"
#include "game/rewards/AskPrice.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

#include <fmt/format.h>

COMPONENT(EventBaseBingoUI)

static constexpr int clothId = 10024;

// Gives a reference into the record itself, so the list may change under a caller that holds it.
// To compare before and after, keep the size, as UpdateEventBingoPieceState does.
static const std::vector<int>& wholeLines(int eventId) {
    return Events::recordOf<DataObject::EventTypeBingoData>(eventId, Event_Game_Type::Bingo)->bingoLineOpenList;
}

void EventBaseBingoUI::OnOpenStart(const UI::UIParam& param) {
    bool isOn = bool(Events::running(uiEventId));
    // Sets _endBingoPoint, by which _UpdateEventMaterialInfo divides, so it goes ahead of the base
    // class, whose opening may already refresh the points.
    if (isOn) _SetBingoRewardBox();
    EventBaseUI::OnOpenStart(param);
    if (!isOn) return Close(); // it has just ended
    cellQuest->onUpdate = {this, &EventBaseBingoUI::_OnQuestRow};
}

/// The stage is made anew when the screen comes back from behind another.
void EventBaseBingoUI::Execute(float elapsed) {
    EventBaseUI::Execute(elapsed);
    // _ShowPatches remembers the stage before anything else, so this holds once for each new
    // stage, even when no event runs. The patches are then set without the flip.
    if (_stage != stageView->stage()) _ShowPatches(true);
}

// The board

void EventBaseBingoUI::SetQuestSlot() {
    EventBaseUI::SetQuestSlot();
    auto quests = Events::controller().GetCurrentEventQuests(uiEventId);
    // The index becomes the slot number under which the piece later reports its cell.
    showSlots(*basicBingoPieceObj, int(quests.size()),
              [&](Object& slot, int index) { slot.get<EventBingoPiece>()->Init(*quests[size_t(index)], index); });
    // Patches and lines come after the pieces, since Init reports each quest already taken and may
    // still change the cells and the list of lines.
    _ShowPatches(false);
    _ShowLines();
}

// Refreshes all pieces, whichever quest has changed. This is also how a reward taken elsewhere
// reaches the board, as UpdateInfo reports it.
void EventBaseBingoUI::UpdateEventQuest(EventQuestElement& questElement) {
    EventBaseUI::UpdateEventQuest(questElement);
    for (auto& piece : object().findAll<EventBingoPiece>()) piece->UpdateInfo();
}

/// A sewn patch shows its other side.
void EventBaseBingoUI::_ShowPatches(bool atOnce) {
    // As long as untilSewn in _DoShowLines, so that the thread appears once the patch has turned.
    constexpr float flip = 0.6f;
    _stage = stageView->stage();
    auto event = Events::running(uiEventId);
    if (!_stage || !event) return;
    auto& patches = _stage->find("patches")->children();
    // The checker is a square read row by row: with a side of 5, slot 7 is row 1, column 2. The
    // smaller of the two counts ends the loop, so a stage with fewer patches than cells is no
    // trouble.
    for (size_t slot = 0, side = event->bingoLineChecker.size(); slot < std::min(patches.size(), side * side); slot++) {
        bool isSewn = event->bingoLineChecker[slot / side][slot % side] == BingoRules::clearedCell;
        Vec3 turned{0, isSewn ? 180.f : 0.f, 0};
        if (atOnce)
            patches[slot]->transform().setLocalAngles(turned);
        else
            rotate(patches[slot], turned, flip).ease(Ease::OutBack);
    }
}

void EventBaseBingoUI::_ShowLines() {
    // Shows the recorded lines without motion. A line's place in bingoLineObjs must be the number
    // that the record uses for it.
    auto& whole = wholeLines(uiEventId);
    for (size_t line = 0; line < bingoLineObjs.size(); line++)
        bingoLineObjs[line]->object().setShown(std::ranges::count(whole, int(line)) > 0);
}

// Pieces call this at each update once their reward is taken, so repeats are normal. Lines are
// played only if the list has grown.
void EventBaseBingoUI::UpdateEventBingoPieceState(int slotNum) {
    if (!Events::running(uiEventId)) return;
    size_t before = wholeLines(uiEventId).size();
    Events::controller().UpdateEventBingoPieceState(uiEventId, slotNum, BingoRules::clearedCell);
    auto& whole = wholeLines(uiEventId);
    // Counts on new lines being added at the end: with 2 before and 4 now, the last two are
    // played.
    if (whole.size() > before) _DoShowLines({whole.begin() + std::ptrdiff_t(before), whole.end()});
}

// The lines come by value because the routine outlives the call, and a reference to the caller's
// list would not.
Routine EventBaseBingoUI::_DoShowLines(std::vector<int> lines) {
    constexpr float untilSewn = 0.6f, pause = 0.3f;
    co_await gameSeconds(untilSewn);
    stageView->Act("cheer");
    for (int line : lines) {
        if (!Events::running(uiEventId) || !std::ranges::count(wholeLines(uiEventId), line)) co_return; // a new board
        bingoLineObjs.at(size_t(line))->DoShowLine();
        co_await gameSeconds(pause);
    }
}

// The quest of one cell

void EventBaseBingoUI::OnClickShowEventQuestInfo(EventBingoPiece& piece) {
    if (!_CheckCanButtonAction()) return;
    // Both the row's callback and the redraw go by this piece, so it is set before the row is
    // filled.
    _openPiece = &piece;
    EventQuestElement& quest = *piece.GetEventQuestElement();
    questTypeIconImg->setSprite(quest.GetQuestIcon());
    questTitleTxt->showPhrase(quest.QuestName());
    cellQuest->Init(quest, true);
    refreshBingoQuestBtn->show(_CellPrice());
    questInfoBox->Open();
}

/// The row follows the quest, and closes with its reward.
void EventBaseBingoUI::_OnQuestRow() {
    if (!_openPiece) return;
    auto quest = _openPiece->GetEventQuestElement();
    if (!quest || !quest->IsRewardComplete()) return;
    // Cleared before anything else happens, so that another call from the row finds no piece and
    // does nothing.
    auto piece = std::exchange(_openPiece, nullptr);
    questInfoBox->Close();
    // UpdateInfo marks the cell as cleared, and _ShowPatches reads that mark, so the order
    // matters.
    piece->UpdateInfo();
    _ShowPatches(false);
}

Price EventBaseBingoUI::_CellPrice() const {
    // A fee of zero or below gives the empty price instead of a price of 0 rubies.
    int rubies = _eventConstantData->cooltime_skip_ruby;
    return rubies > 0 ? Price{DefsValue::E_MoneyType::Ruby, rubies} : Price();
}

/// Pays only for a quest that was found.
Routine EventBaseBingoUI::_OnClickBingoQuestRefresh() {
    if (!_CheckCanButtonAction() || !_openPiece) co_return;
    Price price = _CellPrice();
    if (!canPayOrTell(price)) co_return;
    // Input stays blocked until this is released or goes out of scope, so each early return gives
    // it back.
    Hold busy = blockInput();
    if (!co_await ask("local_bingo_redraw", "local_bingo_redraw_desc", price) || !co_await serverAnswers()) co_return;
    // Event, piece and money may have changed during the two waits. From here to the payment
    // nothing is awaited, so these answers still hold there.
    if (!Events::running(uiEventId) || !_openPiece || !canPay(price)) co_return;
    if (!Events::controller().SetRefreshEventBingoQuest(uiEventId, _openPiece->SlotNum())) {
        toast("local_bingo_redraw_none");
        co_return;
    }
    if (!pay(price)) co_return;
    Events::controller().UpdateUdataInfo();
    int slot = _openPiece->SlotNum();
    SetQuestSlot();
    // Given back first, since the call below begins with _CheckCanButtonAction.
    busy.release();
    // The slots were filled anew, so the piece is found again by its number. This needs the pieces
    // to be the parent's children in the order of their slots.
    OnClickShowEventQuestInfo(*basicBingoPieceObj->parent()->children()[size_t(slot)]->get<EventBingoPiece>());
}

// A new board

bool EventBaseBingoUI::_IsDealFree() const {
    // A whole board can be replaced without waiting for the time to run out.
    return Events::controller().GetEventQuestRefreshRemainTime(uiEventId) <= 0 || BingoRules::IsBoardWhole(uiEventId);
}

void EventBaseBingoUI::_SetRefreshButton() {
    if (!Events::running(uiEventId)) return;
    bool isFree = _IsDealFree();
    double wait = Events::controller().GetEventQuestRefreshRemainTime(uiEventId);
    dealWait->setShown(!isFree);
    // The remaining time becomes a point in time: 90 seconds left at 1000 counts down to 1090.
    dealTxt->countDownTo(Events::now() + wait, {.style = TimeStyle::Clock});
    dealBtn->setInteractable(isFree);
    refreshEventAlarmMark->setShown(isFree);
}

Routine EventBaseBingoUI::OnClickShowRefreshPanel() {
    if (!_CheckCanButtonAction() || !_IsDealFree()) co_return;
    Hold busy = blockInput();
    if (!co_await askToLose("local_event_refresh", "local_bingo_refresh_desc")) co_return;
    // The event may have ended, or the board changed, while the question was open.
    if (!Events::running(uiEventId) || !_IsDealFree()) co_return;
    BingoRules::SetNewEventBingoQuest(uiEventId, _eventData->quest_count, true, true);
}

// Points and their boxes

void EventBaseBingoUI::_SetBingoRewardBox() {
    auto boxes = Events::tables().GetEventBingoProgressRewardDatas(uiEventId);
    if (boxes.empty()) return;
    // Takes the last row as the one with the most points. If it needs 12, a box for 3 stands at a
    // quarter of the bar. With no rows the value stays as it was, 1 at first, so the division by
    // it still works.
    _endBingoPoint = float(boxes.back()->need_point);
    float width = bingoRateLine->transform().size().x;
    showSlots(*basicBingoRewardBoxObj, int(boxes.size()), [&](Object& slot, int index) {
        const auto& box = *boxes[size_t(index)];
        float height = slot.transform().anchoredPosition().y;
        slot.transform().setAnchoredPosition({float(box.need_point) / _endBingoPoint * width, height});
        slot.get<EventBingoRewardBox>()->Init(box);
    });
}

void EventBaseBingoUI::UpdateBingoRewardBoxInfo() {
    for (auto& box : object().findAll<EventBingoRewardBox>()) box->UpdateBingoPointInfo();
}

void EventBaseBingoUI::_UpdateEventMaterialInfo() {
    constexpr float shortest = 0.2f;
    EventBaseUI::_UpdateEventMaterialInfo();
    eventMoneyTxt->showPlain("{0} / {1}", Events::materialOf(uiEventId), _endBingoPoint);
    normalClothValueTxt->setText(InventoryController::Instance()->GetItem(clothId)->GetCount());
    // Points beyond the last box leave the bar full: 15 of 12 gives 1.
    float rate = std::min(float(Events::materialOf(uiEventId)) / _endBingoPoint, 1.f), shown = bingoRateLine->value();
    // The time grows with the way to go: from 0.2 to 0.7 takes half a second. Small steps and
    // steps back take the shortest time.
    if (rate != shown)
        animate(shown, rate, std::max(shortest, rate - shown),
                {this, [this](float value) { bingoRateLine->setValue(value); }});
    UpdateBingoRewardBoxInfo();
}
