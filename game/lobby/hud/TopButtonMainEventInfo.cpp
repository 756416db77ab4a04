/*
 * Fits one button to an event: its click, icon, alarm dot and the time left. That time comes from
 * endOf, which turns to the shop's end once the event proper is over.
 */
#include "game/lobby/hud/TopButtonMainEventInfo.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScreenDrawing.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/events/EventController.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/time/GameTimer.h"
#include "game/ui/effects/AlarmComponent.h"

COMPONENT(TopButtonMainEventInfo)

/// What a season sells outlasts the rest of it.
static double endOf(const CSVData::EventData& event) {
    const double now = GameTimer::Instance().CurrentTime();
    auto season = CSVDataManager::Instance().GetEventSeasonData(event.id);
    // Without a season, the remaining time is turned into a point in time, so that both branches
    // answer alike.
    if (!season) return now + EventController::Instance()->GetRemainEventTime(event.id);
    // With now at 1000, an event end of 900 and a shop end of 1500, the answer is 1500.
    return season->event_end_dateTime > now ? season->event_end_dateTime : season->shop_end_dateTime;
}

void TopButtonMainEventInfo::Show(const CSVData::EventData& event, E_AlarmType alarm, Callback<void()> open) {
    eventID = event.id;
    object().show();
    eventBtn->click.set(std::move(open));
    // If no sprite is loaded, the button keeps the picture it has.
    if (auto icon = ResourceManager::LoadSpriteFromAtlas(event.icon_path, event.icon_name))
        eventBtnImg->setSprite(icon);
    screenDrawing().showWhole(object());
    eventDot->Follow(alarm, event.id);
    double end = endOf(event);
    // An end already past leaves nothing to count, so a fixed text takes its place.
    end > GameTimer::Instance().CurrentTime() ? timeTxt->countDownTo(end, {.style = TimeStyle::OneUnit})
                                              : timeTxt->show("local_menu_event");
}
