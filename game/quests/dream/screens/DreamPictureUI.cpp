/*
 * Runs the dream screen with its four panels: the slots, the album, one picture and one story.
 * _ShowPanel shows one and hides the rest, with the bottom bar on only for the first two, and
 * OnClickBack reads that bar to tell a top level from a detail. _bottomIdx remembers the tab and
 * so the way back from a picture. Execute keeps the ads and the slots current, while the slots
 * call back to show a piece they collected.
 */
#include "game/quests/dream/screens/DreamPictureUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/DreamPictureEventStoryData.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/quests/dream/screens/DreamPicturePanel.h"
#include "game/quests/dream/screens/DreamPicture_DreamingSlot.h"
#include "game/quests/dream/screens/DreamPicture_PictureBook.h"
#include "game/quests/dream/screens/EventStoryPanel.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DreamPictureUI)

void DreamPictureUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    LocalUserInfo::Instance()->CheckDreamPicture();
    Listen(eMESSAGE_CODE::MaterialChange, &DreamPictureUI::_ShowMaterial);
    _ShowMaterial();
    _CountDown();
    OnClickBottomBtn(0);
}

void DreamPictureUI::Execute(float dt) {
    constexpr float tick = 0.5f;
    if ((_checkTimer += dt) < tick) return;
    // Subtracting keeps the remainder: 0.4 plus 0.2 leaves 0.1 for the next tick.
    _checkTimer -= tick;
    // Comes before the slots are drawn, so that they show the refilled counts.
    Dreams::refillAds();
    if (catTowerPanel->shown()) ReInitAllDreamingSlot();
}

void DreamPictureUI::Close() {
    // This does not go round in a circle with OnClickBack: a shown story means the bottom bar is
    // hidden, so OnClickBack does not call Close again.
    if (eventPicturePanel->object().shown())
        OnClickBack();
    else
        UIBase::Close();
}

void DreamPictureUI::_ShowMaterial() {
    int id = Dreams::price().itemId;
    materialIcon->setSprite(DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Item, id));
    materialCountTxt->setText(InventoryController::Instance()->GetItem(id)->GetCount());
}

// Passes itself as the callback, so the count starts over towards the end of the next day.
void DreamPictureUI::_CountDown() {
    totalAdResetRemainTimeTxt->countDownTo(
        GameTimer::Instance().StartCurrentDayTime() + GameTimer::ONE_DAY,
        {TimeStyle::Clock, "local_minigame_coin_reset_remain_time", {this, &DreamPictureUI::_CountDown}});
}

void DreamPictureUI::ReInitAllDreamingSlot() {
    totalAdResetRemainTimeTxt->object().setShown(!LocalUserInfo::Instance()->CanGetDreamPictureDataIds().empty());
    for (auto& slot : dreamingSlotList) slot->Init(*this);
}

void DreamPictureUI::_ShowBooks() {
    auto showAll = [this](const auto& rows) {
        showSlots(*book, int(rows.size()),
                  [&](Object& slot, int index) { slot.get<DreamPicture_PictureBook>()->Init(*rows[size_t(index)]); });
    };
    CSVDataManager& tables = CSVDataManager::Instance();
    // The two tables differ in row type, so the generic lambda picks the matching Init of the
    // book.
    dreamTab->isOn() ? showAll(tables.DreamPictureDatas()) : showAll(tables.DreamPictureEventStoryDatas());
}

// From panel to panel

Routine DreamPictureUI::_ShowPanel(Object& panel, const char* tweens) {
    Hold busy = blockInput();
    for (Object* each :
         {catTowerPanel.get(), albumPanel.get(), &dreamPicturePanel->object(), &eventPicturePanel->object()})
        each->setShown(each == &panel);
    bottomPanel->setShown(catTowerPanel->shown() || albumPanel->shown());
    co_await play(panel, tweens);
}

void DreamPictureUI::OnAlbumTab(bool on) {
    // on is 1 for the album, the same as _bottomIdx. OnClickBottomBtn sets the index before the
    // toggle, so a report of its own change would end here.
    if (int(on) != _bottomIdx) OnClickBottomBtn(on);
}

void DreamPictureUI::OnClickBottomBtn(int idx) {
    _bottomIdx = idx;
    bool isTower = idx == 0;
    (isTower ? towerTab : albumTab)->setOn(true);
    topTitleTxt->show(isTower ? "local_dreampicture_get_title" : "local_dreampicture_album_title");
    topDescTxt->show(isTower ? "local_dreampicture_get_desc" : "local_dreampicture_album_desc");
    if (isTower) {
        _ShowPanel(*catTowerPanel, "CatTowerShow");
        ReInitAllDreamingSlot();
    } else {
        _ShowPanel(*albumPanel, "AlbumShow");
        // The toggle comes first, as _ShowBooks reads it to choose the table.
        dreamTab->setOn(true);
        _ShowBooks();
    }
}

void DreamPictureUI::OnClickGuidePopUpUI() {
    constexpr int aboutDreams = 64, aboutAlbum = 65;
    openGuide(_bottomIdx == 0 ? aboutDreams : aboutAlbum);
}

void DreamPictureUI::OnClickShowDreamPicturePanel(int dataId) {
    _ShowPanel(dreamPicturePanel->object(), "DreamShow");
    dreamPicturePanel->Show(dataId);
}

void DreamPictureUI::OnClickShowEventPicturePanel(int dataId) {
    _ShowPanel(eventPicturePanel->object(), "EventShow");
    eventPicturePanel->Show(dataId);
}

void DreamPictureUI::ShowGetDreamPicturePuzzlePiece(Dreams::Piece piece) {
    // Show has to run before Reveal, as it resets the covers and stops their motions.
    OnClickShowDreamPicturePanel(piece.pictureId);
    dreamPicturePanel->Reveal(piece.number);
}

Routine DreamPictureUI::OnClickBack() {
    if (bottomPanel->shown()) co_return Close();
    if (IsBusy()) co_return;
    Hold busy = blockInput();
    if (eventPicturePanel->object().shown()) {
        co_await play("EventHide");
        // Does not go through OnClickBottomBtn, which would turn dreamTab on; this way the player
        // returns to the stories.
        _ShowPanel(*albumPanel, "AlbumShow");
        _ShowBooks();
    } else {
        co_await play("DreamHide");
        OnClickBottomBtn(_bottomIdx);
    }
}
