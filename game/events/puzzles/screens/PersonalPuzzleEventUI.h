/*
 * Declares the screen on which one puzzle is played. The controller owns the progress; the screen
 * holds only which puzzle it was opened for, which piece is selected, and whether won pieces are
 * still to be shown arriving.
 */
#pragma once

#include "engine/ui/Button.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class ConnectPackageButton;
class CommonShowHideUI;
class PersonalPuzzleBox;
class PuzzlePoints;
enum class PuzzleBoxPicture;

/// The puzzle that is being played, and its three boxes. They count from 0, as Event_Box_Open_Type does.
class PersonalPuzzleEventUI : public UIBase {
public:
    FIELDS(PersonalPuzzleEventUI, titleTxt, basicPuzzleBox, points, basicPanel, wholePanel, detailTxt, boxes, freeBtn,
           adBtn, adLimitCountText, selectPuzzleBtn, selectPuzzlePanel, selectPuzzleBox, takeBtn, packageBtn,
           previewBtn)
    OPERATIONS(PersonalPuzzleEventUI, OnClickNormalBox, OnClickBoxRateInfo, OnClickShowSelectPuzzlePop,
               OnClickTakePiece, OnClickGetReward, OnClickPreview, OnClickGuide, OnClickGoSpecialShop,
               OnClickGoRubyShop)

    /// Comes with a coin to try a box.
    void OnFirstOpen() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Show() override;
    void Execute(float) override;

private:
    using Rewards = std::vector<DefsValue::EventRewardInfo>;

    // Draws everything, the picture included, so it must not run while pieces are coming.
    void refresh();
    // The part of refresh that gives away no new piece.
    void refreshBoxes();
    Routine OnClickNormalBox();
    Routine OnClickPaidBox(Event_Box_Open_Type type, int count);
    // Comes after payment or the ad; isFree uses up the free box of the day.
    void openBoxes(Event_Box_Open_Type type, int count, bool isFree = false);
    // Ends in DoPuzzleGetAni once the player has closed the opening.
    void showOpening(PuzzleBoxPicture box, const Rewards& rewards);
    // By value, as it outlives the call.
    Routine DoPuzzleGetAni(Rewards rewards);

    void OnClickShowSelectPuzzlePop();
    void OnClickSelectPuzzle(int puzzleIdx);
    void OnClickTakePiece();

    Routine OnClickGetReward();
    void OnClickBoxRateInfo(int boxType);
    void OnClickPreview();
    void OnClickGuide();
    void OnClickGoSpecialShop();
    void OnClickGoRubyShop();

    Ref<LocalFont> titleTxt, detailTxt, adLimitCountText;
    Ref<PersonalPuzzleBox> basicPuzzleBox, selectPuzzleBox;
    Ref<PuzzlePoints> points;
    Ref<Object> basicPanel, wholePanel, freeBtn, takeBtn, previewBtn;
    Ref<CommonShowHideUI> selectPuzzlePanel;
    // One card for each box type, found by the type's value, so their order matters.
    std::vector<Ref<Object>> boxes;
    Ref<Button> adBtn, selectPuzzleBtn;
    Ref<ConnectPackageButton> packageBtn;
    // Taken from the controller at OnOpenStart and compared with its own at each refresh.
    Found<CSVData::PersonalEventData> _puzzle;
    // Pieces count from 1, so -1 matches none until one is selected.
    int _selectPuzzleIdx = -1;
    bool _arePiecesComing = false; ///< the player has them, and is yet to see them arrive
};
