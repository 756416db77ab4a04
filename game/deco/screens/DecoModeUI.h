#pragma once

#include "engine/motion/Motion.h"
#include "game/ui/UIBase.h"

class CustomizeThemeUI;
class DecoAreaUI;
class DecoCustomUI;
class DecoNoticeAlarmUI;
class DecoObjectUI;
class DecoRecipeUI;
class LocalFont;
namespace engine {
class Image;
class Toggle;
} // namespace engine
namespace Message {
struct DecoCustomMenuSelect;
struct DecoMakingPopOpen;
struct DecoObjectNoticeAlarm;
struct DecoObjectNoticeNotHave;
struct DecoObjectNoticeTotalBuild;
} // namespace Message

/// The screen of the decorating mode: a sheet with three pages, and what lies over the world above it. With any
/// parameter it opens on the page of the recipes.
class DecoModeUI : public UIBase {
public:
    FIELDS(DecoModeUI, _menuTab, sheet, sheetButtons, guideBtn, sellModeBtn, themeBtn, topInfo, _decoCustomUI,
           _decoAreaUI, _decoObjectUI, _decoPresetUI, _decoSellUI, customizeThemeUI, _noticeMessage, _decoBuildAllCount,
           _decoBuildAreaCount, _decoBuildAreaIconImg, _decoBuildAreaTitleTxt, _maxSize, _minSize, _sellSize)
    OPERATIONS(DecoModeUI, OnClickClose, OnClickGuide, OnClickDecoQuest, OnClickUnBuildAll, OnClickUnBuildArea,
               OnClickSellMode, OnClickNormalMode, OnClickShowCustomTheme, OnClickHideCustomTheme, SwapSize)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    bool BackKey() override;

    void ForceToSelectMainMenu(int index);
    /// How far the recipe is that is shown: not open, ready, at work or done.
    int GetMakingState() const;

    void OnClickClose();
    void OnClickGuide();
    void OnClickDecoQuest();
    void OnClickUnBuildAll();
    void OnClickUnBuildArea();
    void OnClickSellMode() { _BeginAnew(true); }
    void OnClickNormalMode() { _BeginAnew(false); }
    void OnClickShowCustomTheme();
    void OnClickHideCustomTheme();
    void SwapSize();

private:
    enum Tab { Decorations, Making, Presets };

    void _OnSelectMainMenu(int index);
    /// Begins to place or to sell: nothing stays selected, nor in the basket.
    void _BeginAnew(bool isSelling);
    void _OnSelection();
    void _OnArea();
    /// Shows what belongs to the page, to selling, to a selection or to the themes.
    void _Arrange();
    void _UpdateBuildCount();
    void _OnMenuSelect(const Message::DecoCustomMenuSelect& wanted);
    void _OnMakingPopOpen(const Message::DecoMakingPopOpen& wanted);
    void _OnNotHave(const Message::DecoObjectNoticeNotHave& notice);
    void _OnTotalBuild(const Message::DecoObjectNoticeTotalBuild& notice);
    void _OnNotice(const Message::DecoObjectNoticeAlarm& notice);

    std::vector<Ref<Toggle>> _menuTab;
    Ref<Object> sheet, sheetButtons, guideBtn, sellModeBtn, themeBtn, topInfo, _decoPresetUI, _decoSellUI;
    Ref<DecoCustomUI> _decoCustomUI;
    Ref<DecoAreaUI> _decoAreaUI;
    Ref<DecoObjectUI> _decoObjectUI;
    Ref<DecoRecipeUI> decoRecipeUI;
    Ref<CustomizeThemeUI> customizeThemeUI;
    Ref<DecoNoticeAlarmUI> _noticeMessage;
    Ref<LocalFont> _decoBuildAllCount, _decoBuildAreaCount, _decoBuildAreaTitleTxt;
    Ref<Image> _decoBuildAreaIconImg;
    float _maxSize = 0, _minSize = 0, _sellSize = 0; ///< heights of the sheet

    int _currentSelectIndex = -1;
    int _wantedItemId = 0; ///< for the page of the recipes, once
    bool _bMaxSize = true;
    Motion _resizing;
    Hold _money; ///< the bar with it, while this is about that
};
