/*
 * Lists the puzzles of the chosen tab and leads from each to playing it or to taking what it
 * promised. Opening, showing again, changing a tab or the toggle, and the end of a countdown all
 * come to refresh, which filters and sorts the table rows into _shown and has the list view call
 * fillRow by index. State is asked of PersonalEventController each time, and nothing of it is kept
 * here. The toggle and the marks of puzzles already clicked live in the settings, so they outlast
 * the screen.
 */
#include "game/events/puzzles/screens/PersonalPuzzleEventListUI.h"

#include "engine/store/Store.h"
#include "engine/ui/Button.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventWords.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/events/puzzles/screens/PersonalPuzzleBox.h"
#include "game/events/puzzles/screens/PuzzleOpening.h"
#include "game/events/puzzles/screens/PuzzlePoints.h"
#include "game/framework/localization/LocalFont.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/shop/ShopManager.h"
#include "game/ui/Words.h"

COMPONENT(PersonalPuzzleEventListUI)

using PuzzleState = PersonalEventController::State;

static constexpr const char* personalEventSort = "PersonalEventSort";
/// Of the tabs
static constexpr PersonalEventController::Kind tabKinds[] = {
    PersonalEventController::VipPuzzle, PersonalEventController::TravelerPuzzle, PersonalEventController::DecoPuzzle};

// One key for each puzzle; only its presence counts, not its value.
static std::string puzzleSeenKey(int id) { return fmt::format("{}PersonalPuzzleEventListNewObj", id); }

void PersonalPuzzleEventListUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    // The toggle and the first tab must be set before refresh, which reads both.
    sortToggle->setOn(settings().integer(personalEventSort) == 1);
    tabs.front()->setOn(true);
    refresh();
}

void PersonalPuzzleEventListUI::Show() {
    UIBase::Show();
    refresh();
}

void PersonalPuzzleEventListUI::OnChoiceChanged(bool) {
    // Changes that come before the screen is open are left alone, since OnOpenStart sets the
    // toggles itself and refreshes afterwards.
    if (!IsOpen()) return;
    settings().set(personalEventSort, int(sortToggle->isOn()));
    refresh();
    puzzles->goTo(0, true);
}

void PersonalPuzzleEventListUI::refresh() {
    // Stops at the first tab that is on. The last one is not asked, so it also stands for the case
    // that none is on, and the index stays within tabKinds.
    size_t tab = 0;
    while (tab + 1 < std::size(tabKinds) && !tabs[tab]->isOn()) tab++;
    _shown = Events::tables().GetPersonalEventDatas(tabKinds[tab]);
    // Only what is over goes; a ready puzzle stays, as its target is still to be taken.
    if (sortToggle->isOn())
        std::erase_if(_shown, [](auto* puzzle) { return PersonalEventController::IsOver(*puzzle); });
    // Sorts by state first, in the order in which State declares them. Among those in progress the
    // fullest comes first: 7 pieces give -7, which sorts before -3. Other states get 0 there and
    // go on to the unlock date, and ties keep the order of the table.
    std::ranges::stable_sort(_shown, {}, [](auto* puzzle) {
        const PuzzleState state = PersonalEventController::StateOf(*puzzle);
        const size_t pieces = PersonalEventController::RecordOf(*puzzle).puzzleInfoList.size();
        return std::tuple(state, state == PuzzleState::InProgress ? -int(pieces) : 0, puzzle->GetUnlockDate());
    });
    // Must follow the sort, because fillRow looks its puzzle up in _shown by the index of the row.
    puzzles->show(int(_shown.size()), {this, &PersonalPuzzleEventListUI::fillRow});
    points->refresh();
}

void PersonalPuzzleEventListUI::fillRow(Object& row, int index) {
    const auto* puzzle = _shown[size_t(index)];
    PuzzleState state = PersonalEventController::StateOf(*puzzle);
    row.find<PersonalPuzzleBox>()->Init(*puzzle);
    row.find("nameTxt")->get<LocalFont>()->showPlain("{0}", PersonalEventController::TargetName(*puzzle));

    LocalFont& progress = *row.find("progressTxt")->get<LocalFont>();
    // A ready decoration puzzle has no line of its own and falls through to the last branch, where
    // it shows its count of pieces. When a countdown ends, the whole list is refreshed, as the
    // puzzle then changes its state and with it its place.
    if (state == PuzzleState::Over)
        progress.show("local_personalevent_clear");
    else if (state == PuzzleState::WaitsForDate)
        progress.countDownTo(puzzle->GetUnlockDate(),
                             {.key = "local_event_remain_time", .ended = {this, &PersonalPuzzleEventListUI::refresh}});
    else if (state == PuzzleState::WaitsForTraveler)
        progress.show("local_key_personal_event_unlock",
                      Phrase(Events::tables().GetTravelerDataInAll(puzzle->unlock_target_id)->local_name));
    else if (state == PuzzleState::Ready && puzzle->linked_data_id != PersonalEventController::DecoPuzzle)
        progress.show("local_traveler_can_invite");
    else
        progress.show("local_puzzle_progress",
                      fmt::format("{}/{} ", PersonalEventController::RecordOf(*puzzle).puzzleInfoList.size(),
                                  PersonalEventController::PiecesOf(*puzzle)));

    row.find("completeObj")->setShown(state == PuzzleState::Over);
    row.find("lockObj")->setShown(state == PuzzleState::WaitsForDate || state == PuzzleState::WaitsForTraveler);
    row.find("openBtn")->setShown(state == PuzzleState::Open || state == PuzzleState::InProgress);
    row.find("inviteBtn")->setShown(state == PuzzleState::Ready);
    // Marks a puzzle that can be begun until it is first clicked, which stores its key.
    row.find("newMarkObj")->setShown(state == PuzzleState::Open && !settings().has(puzzleSeenKey(puzzle->id)));
    // Both buttons share one handler, which asks for the state again at the click; at most one of
    // them is shown.
    for (const char* button : {"openBtn", "inviteBtn"})
        row.find(button)->get<Button>()->click.set({this, [this, puzzle] { OnClickPuzzle(*puzzle); }});
}

// A ready puzzle is taken at once, any other is made the one that is played. TakeTarget answers
// with nothing for a traveler, who closes all screens himself, so the opening is shown for
// decorations alone and closes this list when it ends.
void PersonalPuzzleEventListUI::OnClickPuzzle(const CSVData::PersonalEventData& puzzle) {
    PersonalEventController& events = *PersonalEventController::Instance();
    settings().set(puzzleSeenKey(puzzle.id), 1);
    if (events.StateOf(puzzle) != PuzzleState::Ready)
        events.DoOpenPuzzleEvent(events.RecordOf(puzzle));
    else if (auto decorations = events.TakeTarget(puzzle); !decorations.empty())
        showPuzzleOpening(puzzle.id, PuzzleBoxPicture::Decorations, decorations,
                          {this, &PersonalPuzzleEventListUI::Close});
}

void PersonalPuzzleEventListUI::OnClickGuide() { openGuide(PersonalEventController::guideId); }

void PersonalPuzzleEventListUI::OnClickGoSpecialShop() {
    ShopManager::Instance()->OpenShopUI(ItemShopTabType::Item, ShopCategoryType::RainbowCoin, E_UIType::MenuUI);
}

void PersonalPuzzleEventListUI::OnClickGoRubyShop() {
    ShopManager::Instance()->OpenShopUI(ItemShopTabType::Ruby, ShopCategoryType::Currency, E_UIType::MenuUI);
}
