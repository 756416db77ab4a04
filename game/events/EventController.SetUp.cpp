#include "engine/store/Store.h"
#include "game/events/EventWords.h"

/// What an event needs before it is played.
void EventController::_SetEventByTypeAndId(CurrentEventInfo& info, bool isNewDay) {
    info.game().begin(info, isNewDay);
    // Drawing quests writes the record, of which all has been read by now.
    if (info.game().hasQuests() && info.eventQuestList.empty()) _SetEventQuestInfo(info);
    std::string reminder = fmt::format("Event_Noti_{}", info.id());
    if (!settings().has(reminder)) settings().set(reminder, 0);
    _SetPackages(info);
    UpdateEventInfo(info.id());
}
