#pragma once

#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/ui/UIBase.h"

class LocalFont;
class MiniGameRewardSlot;

/// The lobby of the mini games: their cards, and the coin pass. While it is open it begins new days and periods.
class MiniGameManagerUI : public UIBase {
public:
    FIELDS(MiniGameManagerUI, topTitleTxt, guideBtn, miniGameCoinTxt, totalResetRemainTimeTxt, gameListPanel,
           passRewardPanel, originPassRewardSlot, lastPassRewardSlot, passLineBarGaugeRectTr, totalSaleInfoTxt,
           remainRewardTimeTxt, passRewardScrollRect, gamesTab)
    OPERATIONS(MiniGameManagerUI, OnPassTab, OnClickGuidePopUpUI)

    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float fElapsed) override;

    /// 0 are the games, 1 is the pass.
    void OnClickBottomBtn(int idx);
    void OnPassTab(bool on) { OnClickBottomBtn(on); }
    void OnClickGuidePopUpUI(int guideId);
    Routine OpenGame(MiniGame_Type gameType);
    void RewardSlotInit();

private:
    void _ShowGames();
    void _ScrollToUnclaimed();
    void _CountDown();
    void _OnMaterialChange();

    Ref<LocalFont> topTitleTxt, totalResetRemainTimeTxt, totalSaleInfoTxt, remainRewardTimeTxt;
    Ref<Text> miniGameCoinTxt;
    Ref<Object> guideBtn, gameListPanel, passRewardPanel, originPassRewardSlot, passLineBarGaugeRectTr;
    Ref<MiniGameRewardSlot> lastPassRewardSlot; ///< above the others
    Ref<ScrollView> passRewardScrollRect;
    Ref<Toggle> gamesTab;

    float _fTimer = 0;
    bool _coinsChanged = false;
};
