#pragma once

#include "game/events/bingo/EventBingoPiece.h"
#include "game/events/kit/EventBaseUI.h"

class EventBingoLine;
class EventQuestSlot;
class EventSheet;
class EventStage;

/// The game of Captain Aurora's sail. Each quest sews a patch, and each whole line is worth a point.
class EventBaseBingoUI : public EventBaseUI {
public:
    FIELDS(EventBaseBingoUI, stageView, basicBingoPieceObj, basicBingoRewardBoxObj, bingoLineObjs, bingoRateLine,
           normalClothValueTxt, dealBtn, dealWait, dealTxt, refreshEventAlarmMark, questInfoBox, questTypeIconImg,
           questTitleTxt, cellQuest, refreshBingoQuestBtn)
    OPERATIONS(EventBaseBingoUI, OnClickShowRefreshPanel, _OnClickBingoQuestRefresh)

    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float elapsed) override;
    void SetQuestSlot() override;
    void UpdateEventQuest(EventQuestElement& questElement) override;

    // What its parts tell it
    void UpdateEventBingoPieceState(int slotNum); ///< its reward has been taken, now or long ago
    void OnClickShowEventQuestInfo(EventBingoPiece& piece);
    void UpdateBingoRewardBoxInfo();

protected:
    void _UpdateEventMaterialInfo() override;
    void _SetRefreshButton() override;

private:
    bool _IsDealFree() const;
    Price _CellPrice() const;
    void _SetBingoRewardBox();
    void _ShowPatches(bool atOnce);
    void _ShowLines();
    void _OnQuestRow();
    Routine _DoShowLines(std::vector<int> lines);
    Routine OnClickShowRefreshPanel();
    Routine _OnClickBingoQuestRefresh();

    Ref<EventStage> stageView;
    Ref<Object> basicBingoPieceObj, basicBingoRewardBoxObj;
    std::vector<Ref<EventBingoLine>> bingoLineObjs; ///< by the numbers of the lines
    Ref<Slider> bingoRateLine;
    Ref<Text> normalClothValueTxt;
    Ref<Button> dealBtn;
    Ref<LocalFont> dealTxt, questTitleTxt;
    Ref<Object> dealWait, refreshEventAlarmMark;
    Ref<EventSheet> questInfoBox;
    Ref<Image> questTypeIconImg;
    Ref<EventQuestSlot> cellQuest;
    Ref<PayButton> refreshBingoQuestBtn;

    Ref<EventBingoPiece> _openPiece;
    Ref<Object> _stage; ///< whose patches show the state of the board
    float _endBingoPoint = 1;
};
