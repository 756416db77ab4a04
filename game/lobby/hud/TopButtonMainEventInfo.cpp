#include "game/lobby/hud/TopButtonMainEventInfo.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/tables/EventData.h"
#include "game/events/EventController.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/time/GameTimer.h"
#include "game/ui/effects/AlarmComponent.h"

COMPONENT(TopButtonMainEventInfo)

void TopButtonMainEventInfo::Show(const CSVData::EventData& event, E_AlarmType alarm, Callback<void()> open) {
    eventID = event.id;
    object().show();
    eventBtn->click.set(std::move(open));
    if (auto icon = ResourceManager::LoadSpriteFromAtlas(event.icon_path, event.icon_name))
        eventBtnImg->setSprite(icon);
    eventDot->Follow(alarm, event.id);
    if (double left = EventController::Instance()->GetRemainEventTime(event.id); left > 0)
        timeTxt->countDownTo(GameTimer::Instance().CurrentTime() + left);
    else
        timeTxt->show("local_menu_event");
}
