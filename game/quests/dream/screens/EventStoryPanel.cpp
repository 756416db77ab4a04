/*
 * Fills a tab and a page for each part of a story, and opens a missed page for its price. Show
 * loads the rows into _albumDatas, and the pages, the title and the unlocking all look up their
 * row there by page index, so it has to run before the rest. An unlock refills the one slot it
 * concerns.
 */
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
    const int pages = int(_albumDatas.size());
    showSlots(*pageTab, pages, [this](Object& tab, int index) {
        tab.find("tabTxt")->get<LocalFont>()->showPlain("{0}", index + 1);
        // Only the tab that goes on turns the page. The index is captured by value, as the handler
        // outlives this call.
        tab.get<Toggle>()->changed.set({this, [this, index](bool on) {
                                            if (on) storyPages->turnTo(index);
                                        }});
    });
    showSlots(*page, pages, [this](Object& slot, int index) { _FillPage(slot, index); });
    storyPages->turnTo(0, true);
    // Sets the title for page 0 directly, so the story needs at least one row.
    OnClickEventStoryBottomBtn(0);
}

void EventStoryPanel::_FillPage(Object& slot, int index) {
    const CSVData::EventStoryBookData& story = *_albumDatas.at(size_t(index));
    const bool isOpen = Dreams::isOpen(story);
    slot.find("lockObj")->setShown(!isOpen);
    slot.find<PayButton>()->show(Dreams::priceOf(story));
    Object& picture = *slot.find("pageImg");
    picture.setShown(isOpen);
    if (isOpen) picture.get<Image>()->setSprite(story.GetAlbumImg());
}

void EventStoryPanel::OnClickEventStoryBottomBtn(int idx) {
    pageTitleTxt->show(_albumDatas.at(size_t(idx))->local_title);
}

void EventStoryPanel::OnClickLockOff() {
    const int index = storyPages->page();
    const CSVData::EventStoryBookData& story = *_albumDatas.at(size_t(index));
    // Dreams::open runs only once the price can be paid, and a false from either leaves the page
    // as it was.
    if (!canPayOrOffer(Dreams::priceOf(story), E_UIType::DreamPictureUI) || !Dreams::open(story)) return;
    // The slots are siblings of page, which is the first, so child 2 shows _albumDatas[2].
    Object& slot = *page->parent()->children().at(size_t(index));
    _FillPage(slot, index);
    // Played after the refill, which is what makes pageImg visible.
    play(*slot.find("pageImg"), "Unlock");
}
