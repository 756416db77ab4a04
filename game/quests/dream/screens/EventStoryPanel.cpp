#include "game/quests/dream/screens/EventStoryPanel.h"

#include "engine/ui/Toggle.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DreamPictureEventStoryData.h"
#include "game/data/tables/EventStoryBookData.h"
#include "game/quests/dream/Dreams.h"
#include "game/quests/dream/screens/DreamTexts.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(EventStoryPanel)

void EventStoryPanel::Show(int storyId) {
    const CSVData::DreamPictureEventStoryData& story =
        *CSVDataManager::Instance().GetDreamPictureEventStoryData(storyId);
    _albumDatas = CSVDataManager::Instance().GetEventStoryBookDatas(story.event_id);
    iconImg->setSprite(story.GetIcon());
    eventTitleTxt->show(DreamTexts::eventTitleKey(story.event_id));
    showSlots(*pageTab, int(_albumDatas.size()), [this](Object& tab, int index) {
        tab.find("tabTxt")->get<LocalFont>()->showPlain("{0}", index + 1);
        tab.get<Toggle>()->changed.set({this, [this, index](bool on) {
                                            if (on) OnClickEventStoryBottomBtn(index);
                                        }});
    });
    pageTab->get<Toggle>()->setOn(true);
    OnClickEventStoryBottomBtn(0);
}

void EventStoryPanel::OnClickEventStoryBottomBtn(int idx) {
    const CSVData::EventStoryBookData& page = *_albumDatas.at(size_t(_pageIdx = idx));
    bool isOpen = Dreams::isOpen(page);
    pageTitleTxt->show(page.local_title);
    lockObj->setShown(!isOpen);
    lockOffRubyBtn->show(Dreams::priceOf(page));
    pageImg->object().setShown(isOpen);
    if (isOpen) pageImg->setSprite(page.GetAlbumImg());
}

void EventStoryPanel::OnClickLockOff() {
    const CSVData::EventStoryBookData& page = *_albumDatas.at(size_t(_pageIdx));
    if (!canPayOrOffer(Dreams::priceOf(page), E_UIType::DreamPictureUI) || !Dreams::open(page)) return;
    OnClickEventStoryBottomBtn(_pageIdx);
    play(pageImg->object(), "Unlock");
}
