/*
 * Edits a table of board paths on screen. The file is read into _infoList, and _SetGameBoard()
 * builds _path from the entry with the current id; clicks change _path, and _UpdatePath() copies
 * it back as text once it forms a walk. Only _Write() touches the file, after which everything is
 * loaded again because the ids may have changed. New boards, empty or drawn at random, live in
 * _infoList alone until they are saved.
 */
#include "game/developer/boards/MakeEventGameBoard.h"

#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "game/events/EventWords.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(MakeEventGameBoard)

void MakeEventGameBoard::onStart() { _LoadBoardInfo(1); }

void MakeEventGameBoard::onCreate() { Localization::Instance().Init(); }

// The table

void MakeEventGameBoard::_LoadBoardInfo(int shownId) {
    _infoList = readBoards(file);
    _ShowList();
    _SetGameBoard(shownId);
}

void MakeEventGameBoard::_Write(const std::vector<GameBoardInfo>& boards, int shownId) {
    if (!writeBoards(file, boards)) return noteTxt->setText("Can't write " + file);
    _LoadBoardInfo(shownId);
    // Has to come after loading, since _ShowSpaces() overwrites the note.
    noteTxt->setText("Saved");
}

void MakeEventGameBoard::OnClickSave() {
    auto shown = _CurrentInfo();
    if (!shown || !_path->isWhole()) return noteTxt->setText("The path isn't whole");
    // Boards without a path may pass, because writing drops them anyway.
    for (auto& board : _infoList)
        if (!board.path.empty() && !BoardPath(board).isWhole())
            return noteTxt->setText(fmt::format("The path of board {} isn't whole", board.id));
    auto isBefore = [this](auto& board) { return board.id < _currentId && !board.path.empty(); };
    // Foretells the id that writing will give to the shown board: if 3 is shown and 2 has no path,
    // one kept board comes before it, so it becomes 2.
    _Write(_infoList, int(std::ranges::count_if(_infoList, isBefore)) + 1);
}

void MakeEventGameBoard::OnClickRemove() {
    if (!_CurrentInfo()) return;
    // Works on a copy, so the board stays in the list if the file can't be written.
    auto others = _infoList;
    std::erase_if(others, [this](auto& board) { return board.id == _currentId; });
    _Write(others, 1);
    _OnClickConfirmAutoBoard();
}

// The board that is shown

Found<MakeEventGameBoard::GameBoardInfo> MakeEventGameBoard::_CurrentInfo() {
    // The result points into _infoList, so it must not be kept across a reload or an added board.
    auto found = std::ranges::find(_infoList, _currentId, &GameBoardInfo::id);
    return found == _infoList.end() ? nullptr : &*found;
}

void MakeEventGameBoard::_ShowList() {
    showSlots(*originListBtn, int(_infoList.size()), [this](Object& button, int index) {
        int id = _infoList[size_t(index)].id;
        button.find("idTxt")->get<Text>()->setText(std::to_string(id));
        button.get<Button>()->click.set({this, [this, id] { _SetGameBoard(id); }});
    });
}

void MakeEventGameBoard::_SetGameBoard(int id) {
    _currentId = id;
    currentIdTxt->setText(fmt::format("Id : {}", id));
    auto board = _CurrentInfo();
    // An id that isn't in the list leaves no path, and _ShowSpaces() then shows no spaces.
    _path.reset();
    if (board) {
        _path.emplace(*board);
        boardPanel->transform().setSize(spaceSize * Vec2(float(board->size_x), float(board->size_y)));
    }
    _ShowSpaces();
}

void MakeEventGameBoard::_ShowSpaces() {
    auto board = _CurrentInfo();
    showSlots(*originGameSpace, board ? board->size_x * board->size_y : 0, [&](Object& slot, int cell) {
        const BoardSpace& space = _path->at(cell);
        // The half moves the place to the middle of the cell: on a board 5 wide, cell 7 is column
        // 2, row 1, so its place is 2.5, 1.5 in units of spaceSize.
        Vec2 place(float(cell % board->size_x) + 0.5f, float(cell / board->size_x) + 0.5f);
        slot.transform().setSize(spaceSize);
        slot.transform().setAnchoredPosition(spaceSize * place);
        slot.get<Button>()->click.set({this, [this, cell] { _OnClickSpace(cell); }});
        slot.find("txt")->get<Text>()->setText(!space.isOnPath()                  ? "-"
                                               : space.order == 1                 ? "S"
                                               : space.order == board->max_length ? "E"
                                                                                  : std::to_string(space.order));
        _ShowSpace(slot, space);
    });
    noteTxt->setText(board ? fmt::format("{} left", _path->remaining()) : "");
}

void MakeEventGameBoard::_ShowSpace(Object& slot, const BoardSpace& space) {
    // Needs two colors, as at() throws for a missing one.
    slot.get<Graphic>()->setColor(spaceColor.at(space.isOnPath()));
}

void MakeEventGameBoard::_OnClickSpace(int cell) {
    _path->at(cell).isOnPath() ? _path->remove(cell) : _path->add(cell);
    _UpdatePath();
}

void MakeEventGameBoard::_UpdatePath() {
    // While the path is incomplete, the entry keeps its last whole text. Showing another board and
    // coming back therefore returns to that text.
    if (_path->FindPath()) _CurrentInfo()->path = _path->text(_HasPictures());
    _ShowSpaces();
}

void MakeEventGameBoard::OnClickChangeBoard(int step) {
    int count = int(_infoList.size()), target = _currentId + step;
    // Wraps around at both ends: with 5 boards, a step of 1 from 5 leads to 1. This counts on ids
    // running from 1 without gaps, as writeBoards() leaves them.
    if (count > 0) _SetGameBoard(target < 1 ? count : target > count ? 1 : target);
}

// New boards

void MakeEventGameBoard::_AddBoard(const std::string& path) {
    int sizeX = Events::numberOf(inputX->text()), sizeY = Events::numberOf(inputY->text());
    if (sizeX <= 0 || sizeY <= 0) return;
    // The last entry has the highest id, because readBoards() sorts and new boards are appended.
    int id = _infoList.empty() ? 1 : _infoList.back().id + 1;
    _infoList.push_back({id, Events::numberOf(inputSpace->text()), sizeX, sizeY, path});
    _SetGameBoard(id);
}

void MakeEventGameBoard::OnClickAddNewGameBoard() {
    _AddBoard("");
    _ShowList();
}

Routine MakeEventGameBoard::OnClickAddNewGameBoardByAuto() {
    constexpr double patience = 20;
    constexpr int smallestSide = 4; // a run has at least two spaces
    int sizeX = Events::numberOf(inputX->text()), sizeY = Events::numberOf(inputY->text());
    int length = Events::numberOf(inputSpace->text());
    if (std::max(sizeX, sizeY) < smallestSide || std::min(sizeX, sizeY) < 1) {
        noteTxt->setText("One side must be 4 or longer");
        co_return;
    }
    newBtn->hide();
    // The search spans many frames, and _AddBoard() reads the size fields again at its end; they
    // should still hold what the path was drawn for.
    get<CanvasGroup>()->setInteractable(false);
    std::string path;
    // Makes one attempt per frame, so the screen stays alive, and gives up after 20 seconds.
    for (double end = clocks().engine() + patience; path.empty() && clocks().engine() < end;) {
        path = BoardPath::drawn(sizeX, sizeY, length);
        co_await nextFrame();
    }
    get<CanvasGroup>()->setInteractable(true);
    // After a failure the new button returns at once; after a success the confirm button takes its
    // place until _OnClickConfirmAutoBoard() swaps them back.
    newBtn->setShown(path.empty());
    confirmBtn->setShown(!path.empty());
    path.empty() ? noteTxt->setText("No such path was found") : _AddBoard(path);
}

void MakeEventGameBoard::_OnClickConfirmAutoBoard() {
    _ShowList();
    newBtn->show();
    if (confirmBtn) confirmBtn->hide();
}
