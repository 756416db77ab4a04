/*
 * Draws one book of the album, for a dream picture or for an event story, by the overload of Init
 * that is called. Both keep the row's id and _isStory, from which OnClickBook chooses the panel to
 * open. The same slots serve both tabs, so each overload sets the shown state of the parts that
 * the other one changes.
 */
#include "game/quests/dream/screens/DreamPicture_PictureBook.h"

#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/DreamPictureEventStoryData.h"
#include "game/quests/dream/Dreams.h"
#include "game/quests/dream/screens/DreamPictureUI.h"
#include "game/quests/dream/screens/DreamTexts.h"
#include "game/quests/screens/QuestGauge.h"
#include "game/ui/UIManager.h"

COMPONENT(DreamPicture_PictureBook)

void DreamPicture_PictureBook::Init(const CSVData::DreamPictureData& row) {
    _dataId = row.id;
    _isStory = false;
    float progress = Dreams::progressOf(row.id);
    bool isWhole = progress >= 1;
    notOpenObj->setShown(progress == 0);
    // Nothing found shows notOpenObj, some of the pieces this icon, all of them wholeImg, so just
    // one of the three is visible.
    openBookImg->object().setShown(progress > 0 && !isWhole);
    openBookImg->setSprite(row.GetIcon());
    wholeImg->object().setShown(isWhole);
    if (isWhole) wholeImg->setSprite(row.GetBackImg());
    titleTxt->show(isWhole ? row.local_title : DreamTexts::progressKey(progress));
    catNameTxt->show("local_dreampicture_from", isWhole ? row.GetLocalCatName() : Phrase::plain("???"));
    gauge->object().setShown(progress > 0);
    gauge->show(Phrase::percent(progress, 0), progress, isWhole);
}

void DreamPicture_PictureBook::Init(const CSVData::DreamPictureEventStoryData& row) {
    _dataId = row.id;
    _isStory = true;
    // A story has no closed or whole look; even with no page opened it shows its icon and a gauge
    // at 0.
    notOpenObj->hide();
    wholeImg->object().hide();
    openBookImg->object().show();
    openBookImg->setSprite(row.GetIcon());
    titleTxt->show(DreamTexts::eventTitleKey(row.event_id));
    catNameTxt->showPlain(row.date_str);
    float progress = Dreams::progressOfStory(row.event_id);
    gauge->object().show();
    gauge->show(Phrase::percent(progress, 0), progress, progress >= 1);
}

void DreamPicture_PictureBook::OnClickBook() {
    auto screen = UIManager::Instance().GetUI<DreamPictureUI>(E_UIType::DreamPictureUI);
    _isStory ? screen->OnClickShowEventPicturePanel(_dataId) : screen->OnClickShowDreamPicturePanel(_dataId);
}
