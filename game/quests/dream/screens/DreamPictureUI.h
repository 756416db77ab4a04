#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/quests/dream/Dreams.h"
#include "game/ui/UIBase.h"

class DreamPicture_DreamingSlot;
class DreamPicturePanel;
class EventStoryPanel;
class LocalFont;

/// The beds in which travelers dream, and the album of what they have dreamt.
class DreamPictureUI : public UIBase {
public:
    FIELDS(DreamPictureUI, topTitleTxt, topDescTxt, materialIcon, materialCountTxt, bottomPanel, towerTab, albumTab,
           catTowerPanel, totalAdResetRemainTimeTxt, dreamingSlotList, albumPanel, dreamTab, book, dreamPicturePanel,
           eventPicturePanel)
    OPERATIONS(DreamPictureUI, OnAlbumTab, OnDreamTab, OnClickGuidePopUpUI, OnClickBack)

    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float dt) override;
    /// Closes only the story while one is shown, else the screen.
    void Close() override;

    /// 0 are the beds, 1 is the album.
    void OnClickBottomBtn(int idx);
    void OnAlbumTab(bool on);
    void OnDreamTab(bool) { _ShowBooks(); }
    void OnClickGuidePopUpUI();
    /// Leads from a picture or a story to where the player came from, and from there out.
    Routine OnClickBack();
    void OnClickShowDreamPicturePanel(int dataId);
    void OnClickShowEventPicturePanel(int dataId);

    void ShowGetDreamPicturePuzzlePiece(Dreams::Piece piece);
    void ReInitAllDreamingSlot();

private:
    /// Shows one of the four panels alone. The screen takes no touches until it has come in.
    Routine _ShowPanel(Object& panel, const char* tweens);
    void _ShowBooks();
    void _ShowMaterial();
    void _CountDown();

    Ref<LocalFont> topTitleTxt, topDescTxt, totalAdResetRemainTimeTxt;
    Ref<Image> materialIcon;
    Ref<Text> materialCountTxt;
    Ref<Object> bottomPanel, catTowerPanel, albumPanel, book;
    Ref<Toggle> towerTab, albumTab, dreamTab;
    std::vector<Ref<DreamPicture_DreamingSlot>> dreamingSlotList;
    Ref<DreamPicturePanel> dreamPicturePanel;
    Ref<EventStoryPanel> eventPicturePanel;

    int _bottomIdx = 0;
    float _checkTimer = 0;
};
