/*
 * Works out which reminders fit the present state of the save, and in how many seconds each is
 * due. Each kind has its own function, which appends to one shared list. Nearly all go through
 * add, which looks up the texts and drops what is already due. Kinds that can have several at once
 * first gather them in a list of their own, which addSpaced then thins out. The result is ordered
 * by kind, not by time.
 */
#include "game/platform/Reminders.h"

#include "engine/math/Random.h"
#include "engine/store/Store.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/DefsString.h"
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/CraftData.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventController.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"

#include <algorithm>

using Reminders = std::vector<LocalPushData>;

static constexpr int oneDay = int(GameTimer::ONE_DAY);

static int secondsUntil(double time) {
    // Converting a double beyond the range of int is undefined, and this bound fits in 32 bits.
    // Times in the past come out negative, which add drops.
    constexpr double longest = 1e9; // a save may hold any time
    return int(std::clamp(time - GameTimer::Instance().CurrentTime(), -longest, longest));
}

/// Texts by their keys. What is due already is no reminder.
static void add(Reminders& reminders, const std::string& title, const std::string& desc, int seconds,
                const Localization::Args& args = {}) {
    const Localization& texts = Localization::Instance();
    if (seconds > 0) reminders.push_back({texts.GetLocalText(title), texts.GetLocalTextFormat(desc, args), seconds});
}

/// Of things of one kind, which may be ready one after another, none comes within half an hour of the last.
static void addSpaced(Reminders& reminders, Reminders ready) {
    constexpr int apart = 30 * 60;
    // The loop compares each reminder only with the last one kept, so they must come in order of
    // time.
    std::ranges::stable_sort(ready, {}, &LocalPushData::firstTriggerInSeconds);
    int next = 0;
    for (LocalPushData& reminder : ready) {
        // The gap counts from the last one kept, not the last one seen. Of 600, 1500, 2400 and
        // 3000 seconds, 600 stays and sets next to 2400; 1500 goes, 2400 stays and sets next to
        // 4200, and 3000 goes.
        if (reminder.firstTriggerInSeconds < next) continue;
        next = reminder.firstTriggerInSeconds + apart;
        reminders.push_back(std::move(reminder));
    }
}

static void addOfflineReward(Reminders& reminders) {
    auto money = MoneyDataController::Instance();
    if (!money) return;
    BigInteger gold = money->offlineReward.GetGoldRewardTotal();
    // No gold, no reminder. If the time left for gathering is already up, add drops it.
    if (gold != 0)
        add(reminders, "local_push_offline_title", "local_push_offline_desc",
            money->offlineReward.RemainMaxOfflineTime(), {Phrase::amount(gold).text()});
}

/// The accessory that is made, "" where chance decides.
static Phrase nameOfCraft(const CSVData::CraftData& craft) {
    if (craft.craft_type != CraftType::Type_Accessory_Target) return "";
    auto accessory = CSVDataManager::Instance().GetAccessoryData(craft.accessory_id);
    return accessory ? accessory->GetLocalName() : "";
}

static void addCrafts(Reminders& reminders) {
    // Gathered apart from `reminders`, so that the spacing counts among crafts alone and other
    // kinds don't push them out.
    Reminders ready;
    for (const DataObject::LocalCraftInfoItem& slot : LocalUserInfo::Instance()->Craft.infoList) {
        auto craft = CSVDataManager::Instance().GetCraftDataById(slot.data.id);
        // Passes over slots with a negative index, those not at work, and those whose craft is no
        // longer in the tables.
        if (slot.slotIdx < 0 || slot.data.currentState != CraftSlotState::Crafting || !craft) continue;
        add(ready, "local_push_making_title", "local_push_making_desc",
            secondsUntil(slot.data.craftStartTime + craft->craft_time),
            {DefsString::GetCraftTypeText(craft->craft_type, nameOfCraft(*craft)).text()});
    }
    addSpaced(reminders, std::move(ready));
}

static void addAttendance(Reminders& reminders) {
    double taken = LocalUserInfo::Instance()->Attendance.getRewardTime;
    // Without the time of a last reward there is nothing to count a day from.
    if (taken == 0) return;
    auto events = EventController::Instance();
    // The roll changes only the words; either text comes a day after the last reward. With no
    // event on, it is always the one about attendance.
    bool tellsOfEvent = events && events->IsAnyEventOn() && dice().below(2) == 1;
    const char* title = tellsOfEvent ? "local_push_event_title" : "local_push_attendance_title";
    const char* desc = tellsOfEvent ? "local_push_event_desc" : "local_push_attendance_desc";
    add(reminders, title, desc, secondsUntil(taken + oneDay));
}

/// Once for each event.
static void addEventEnd(Reminders& reminders) {
    auto events = EventController::Instance();
    int id = events ? events->GetEndSoonEventId() : -1;
    // Each event has its own setting: id 12 is remembered under "Event_Noti_12".
    const std::string key = "Event_Noti_" + std::to_string(id);
    if (id == -1 || settings().integer(key) != 0) return;
    settings().set(key, 1);
    // Part days are cut off. With 2.5 days left this is 2, and the reminder comes in one day; with
    // less than two days left its delay is 0. It is pushed directly, since add would drop a 0.
    const int wholeDays = int(events->GetRemainEventTime(id) / oneDay);
    const Localization& texts = Localization::Instance();
    reminders.push_back({texts.GetLocalText("local_push_event_end_title"),
                         texts.GetLocalText("local_push_event_end_desc"), std::max(wholeDays - 1, 0) * oneDay});
}

static void addDecoMaking(Reminders& reminders) {
    Reminders ready;
    CSVDataManager& tables = CSVDataManager::Instance();
    for (const DataObject::LocalDecoMakingInfoItem& slot : DecoDataInfo::Instance()->DecoMaking.infoList) {
        auto recipe = tables.GetDecoRecipeData(slot.recipeId);
        // The slot names a recipe, and the recipe names the row with the duration. A missing
        // recipe gives null here too, so one test below covers both.
        auto making = recipe ? tables.GetDecoMakingData(recipe->linked_making_id) : nullptr;
        if (slot.currentState != DecoMakingSlotState::InProduction || !making) continue;
        add(ready, "local_push_deco_making_title", "local_push_deco_making_desc",
            secondsUntil(slot.startTime + making->MakingTime()));
    }
    addSpaced(reminders, std::move(ready));
}

static void addHealingPoints(Reminders& reminders) {
    Reminders ready;
    for (const DataObject::LocalHealingPointObjectData& plant : LocalUserInfo::Instance()->HealingPoint.objectList)
        if (plant.objectId >= 0 && plant.currentState == HealingPointState::InProduction)
            add(ready, "local_push_healing_point_production_title", "local_push_healing_point_production_desc",
                secondsUntil(plant.startTime)); // which is when it will be ready
    addSpaced(reminders, std::move(ready));
}

/// For players who have come to know the game for a day, a week and a month.
static void addRetention(Reminders& reminders) {
    double registered = LocalUserInfo::Instance()->User.Get_Reg_Time();
    // Days already past fall away in add. For a player who registered three days ago, the first is
    // dropped, and the others come in 4 and 27 days.
    for (int days : {1, 7, 30}) {
        std::string number = std::to_string(days);
        add(reminders, "local_retenstion_push_title_" + number, "local_retenstion_push_desc_" + number,
            secondsUntil(registered + days * oneDay));
    }
}

std::vector<LocalPushData> collectReminders() {
    Reminders reminders;
    addOfflineReward(reminders);
    addCrafts(reminders);
    addAttendance(reminders);
    addEventEnd(reminders);
    addDecoMaking(reminders);
    addHealingPoints(reminders);
    addRetention(reminders);
    return reminders;
}
