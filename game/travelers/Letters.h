#pragma once

#include "game/Engine.h"
#include "game/data/RewardInfo.h"

namespace CSVData {
struct TravelerData;
}
namespace DataObject {
struct LocalTravelerData;
}
namespace Pebblestone::Actor {
class BaseActor;
}

/// A traveler writes a letter at each level of its happiness, and puts something into the envelope.
namespace Letters {

enum class State { Read, Unread, Locked };

State stateOf(const DataObject::LocalTravelerData& record, int level);
/// The level of the newest letter that waits; 0 when none does.
int lastUnread(const DataObject::LocalTravelerData& record);
DefsValue::RewardInfo rewardOf(const CSVData::TravelerData& row, int level);

/// Gives what is in it, if it is unread, and answers what came. Rubies take off at `from`.
std::optional<DefsValue::RewardInfo> open(Pebblestone::Actor::BaseActor& traveler, int level,
                                          Ref<Object> from = nullptr);
/// A plan that came with a letter can't be lost.
void restoreRecipes(const DataObject::LocalTravelerData& record, const CSVData::TravelerData& row);

} // namespace Letters
