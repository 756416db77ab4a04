#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextField.h"
#include "game/developer/boards/BoardPath.h"

#include <optional>

/// Draws the boards of the dice games into their table: `./play --scene MapToolScene`.
class MakeEventGameBoard : public Component {
public:
    FIELDS(MakeEventGameBoard, file, spaceSize, spaceColor, boardPanel, originGameSpace, originListBtn, currentIdTxt,
           noteTxt, inputX, inputY, inputSpace, newBtn, confirmBtn)
    OPERATIONS(MakeEventGameBoard, OnClickAddNewGameBoard, OnClickAddNewGameBoardByAuto, _OnClickConfirmAutoBoard,
               OnClickChangeBoard, OnClickSave, OnClickRemove)
    using GameBoardInfo = CSVData::EventGameBoardData;
    using BoardSpace = BoardPath::Space;

    void OnClickAddNewGameBoard();
    Routine OnClickAddNewGameBoardByAuto();
    void OnClickChangeBoard(int step);
    /// Refuses a board whose path isn't whole: a game would lose its piece there.
    void OnClickSave();
    void OnClickRemove();

protected:
    void onCreate() override;
    void onStart() override;
    virtual void _OnClickSpace(int cell);
    virtual void _ShowSpace(Object& slot, const BoardSpace& space);
    virtual bool _HasPictures() const { return false; }
    /// Keeps what was drawn once the path is whole.
    void _UpdatePath();
    void _ShowSpaces();

    std::vector<Color> spaceColor; ///< beside the path, and on it
    std::optional<BoardPath> _path;

private:
    void _LoadBoardInfo(int shownId);
    void _SetGameBoard(int id);
    void _ShowList();
    void _AddBoard(const std::string& path);
    void _OnClickConfirmAutoBoard();
    /// Writes the file, which numbers the boards anew and drops those without a path. If it fails, none is lost.
    void _Write(const std::vector<GameBoardInfo>& boards, int shownId);
    Found<GameBoardInfo> _CurrentInfo();

    std::string file; ///< the table, from the folder in which the game was started
    Vec2 spaceSize{120, 116};
    Ref<Object> boardPanel, originGameSpace, originListBtn, newBtn;
    OptionalRef<Object> confirmBtn; ///< accepts a board that was drawn by itself
    Ref<Text> currentIdTxt, noteTxt;
    Ref<TextField> inputX, inputY, inputSpace;
    std::vector<GameBoardInfo> _infoList;
    int _currentId = 1;
};
