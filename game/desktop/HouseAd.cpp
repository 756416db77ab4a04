/*
 * Shows a postcard as an ad and reports its course through AdEvents. Show() sets the length and
 * reports the opening, onFrame() fills the bar and then offers the button, and onDestroy() reports
 * the payment, if the time was full, before the closing.
 */
#include "game/desktop/HouseAd.h"

#include "engine/template/Template.h"
#include "game/ui/UIManager.h"

COMPONENT(HouseAd)

void HouseAd::Show(AdKind kind, AdEvents events) {
    _events = std::move(events);
    _seconds = kind == AdKind::Rewarded ? 10 : 4;
    noteTxt->object().setShown(kind == AdKind::Rewarded);
    doneBtn->hide();
    get<Canvas>()->setMatchHeight(UIManager::Instance().uiCanvas->matchHeight());
    ShowPostcard();
    _events.opened();
}

/// Another one each time.
void HouseAd::ShowPostcard() {
    static constexpr const char* places[] = {"lighthouse", "picnic", "campfire"};
    static size_t next = 0;
    std::string place = places[next++ % std::size(places)];
    _place = &Asset<Template>::find("postcard-" + place)->make();
    view->camera = _place->find<Camera>();
    placeTxt->show("local_postcard_" + place);
    greetingTxt->show("local_postcard_" + place + "_greeting");
}

void HouseAd::onFrame() {
    // Capped at exactly _seconds, so that the == here and in onDestroy() holds: 9.99 seconds and a
    // frame of 0.02 make 10, not 10.01.
    _shown = std::min(_shown + clocks().delta(), _seconds);
    bar->setValue(_shown / _seconds);
    if (_shown == _seconds && !doneBtn->shown()) {
        doneBtn->show();
        bar->object().hide();
        noteTxt->object().hide();
    }
    DeviceScreen::onFrame();
}

/// Also when the game starts over meanwhile.
void HouseAd::onDestroy() {
    if (_place) _place->destroy();
    DeviceScreen::onDestroy();
    if (_shown == _seconds)
        _events.paid({.valueMicros = 0, .currency = "KRW", .precision = "house", .network = "HouseAds"});
    _events.closed();
}
