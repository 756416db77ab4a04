#include "game/events/pot/EventAlbum.h"

#include "game/data/tables/EventStoryBookData.h"
#include "game/events/EventWords.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(EventAlbum)

void EventAlbum::Check(int eventId) {
    auto record = Events::controller().GetEventLocalData(eventId);
    if (!record) return;
    int points = Events::numberOf(record->eventDecoPoint);
    _albumDatas = Events::tables().GetEventStoryBookDatas(eventId);
    for (auto* page : _albumDatas)
        if (points >= page->condition_value && LocalUserInfo::Instance()->OpenEventStoryBook(std::to_string(page->id)))
            _readyToShow.push_back(page);
    _ShowPages(points);
    _ShowAlbumStory();
}

void EventAlbum::_ShowPages(int points) {
    showSlots(*albumPage, int(_albumDatas.size()), [&](Object& slot, int index) {
        const auto& page = *_albumDatas[size_t(index)];
        bool isOpen = LocalUserInfo::Instance()->IsOpenedEventStoryBook(std::to_string(page.id));
        slot.find("pageImg")->setShown(isOpen);
        if (isOpen) slot.find("pageImg")->get<Image>()->setSprite(page.GetAlbumImg());
        slot.find("lockObj")->setShown(!isOpen);
        slot.find("lockTxt")->get<LocalFont>()->showPlain("{0}/{1}", std::min(points, page.condition_value),
                                                          page.condition_value);
        auto title = slot.find("pageTitleTxt")->get<LocalFont>();
        isOpen ? title->show(page.local_title) : title->showPlain("?");
    });
}

void EventAlbum::_ShowAlbumStory() {
    storyPanel->setShown(!_readyToShow.empty());
    if (_readyToShow.empty()) return;
    const auto& page = *_readyToShow.front();
    _readyToShow.erase(_readyToShow.begin());
    storyTitleTxt->show(page.local_title);
    storyImg->setSprite(page.GetAlbumImg());
    play(*storyPanel, "AlbumStoryShow");
}

bool EventAlbum::HideStory() {
    if (!storyPanel->shown()) return false;
    _ShowAlbumStory();
    return true;
}
