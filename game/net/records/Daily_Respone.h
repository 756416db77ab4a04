/*
 * A reply whose one field holds the daily quests as JsonText.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/JsonText.h"

namespace WAS::Object {

struct Daily_Respone {
    engine::JsonText daily_quest;

    FIELDS(Daily_Respone, daily_quest)
};

} // namespace WAS::Object
