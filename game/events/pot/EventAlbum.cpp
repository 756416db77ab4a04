/*
 * Opens an event's stories as its points grow, and shows the new ones one at a time. Check opens
 * and queues pages, ShowPages draws them all as open or locked, and each HideStory brings up the
 * next in the queue. Which pages are open is kept in LocalUserInfo; only the queue lives here.
 */
#include "game/events/pot/EventAlbum.h"

#include "engine/ui/Button.h"
#include "game/data/tables/EventStoryBookData.h"
#include "game/events/EventWords.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(EventAlbum)

static int pointsOf(int eventId) {
    auto record = Events::controller().GetEventLocalData(eventId);
    return record ? Events::numberOf(record->eventDecoPoint) : 0;
}

void EventAlbum::Check(int eventId) {
    for (auto* page : Events::tables().GetEventStoryBookDatas(eventId))
        if (pointsOf(eventId) >= page->condition_value &&
            LocalUserInfo::Instance()->OpenEventStoryBook(std::to_string(page->id)))
            _readyToShow.push_back(page);
    ShowPages(eventId);
    _ShowNextNew();
}

void EventAlbum::ShowPages(int eventId) {
    auto pages = Events::tables().GetEventStoryBookDatas(eventId);
    showSlots(*albumPage, int(pages.size()), [&](Object& slot, int index) {
        const auto& page = *pages[size_t(index)];
        bool isOpen = LocalUserInfo::Instance()->IsOpenedEventStoryBook(std::to_string(page.id));
        slot.find("pageImg")->setShown(isOpen);
        slot.find("lockObj")->setShown(!isOpen);
        auto title = slot.find("pageTitleTxt")->get<LocalFont>();
        if (isOpen) {
            slot.find("photo")->get<Image>()->setSprite(page.GetAlbumImg());
            title->show(page.local_title);
        } else {
            slot.find("lockTxt")->get<LocalFont>()->showPlain("{0}/{1}", pointsOf(eventId), page.condition_value);
            title->showPlain("?");
        }
        slot.get<Button>()->setInteractable(isOpen);
        // The reference leads to the table's row and not into the local list, so it outlives this
        // method.
        slot.get<Button>()->click.set({this, [this, &page] { _ShowAlbumStory(page); }});
    });
}

void EventAlbum::_ShowAlbumStory(const CSVData::EventStoryBookData& page) {
    storyTitleTxt->show(page.local_title);
    storyImg->setSprite(page.GetAlbumImg());
    storyPanel->show();
    play(*storyPanel, "AlbumStoryShow");
}

// With three new pages, Check shows the first, and closing it shows the second.
void EventAlbum::_ShowNextNew() {
    if (_readyToShow.empty()) return;
    _ShowAlbumStory(*_readyToShow.front());
    _readyToShow.erase(_readyToShow.begin());
}

bool EventAlbum::HideStory() {
    if (!storyPanel->shown()) return false;
    storyPanel->hide();
    _ShowNextNew();
    // True even if the next story has just come up, so a caller can repeat this until it answers
    // false.
    return true;
}
