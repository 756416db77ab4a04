#include "game/net/ServerCheckData.h"

#include "engine/time/Date.h"

namespace DataObject {

using engine::parseDate, engine::Zone;

/// One that can't be read is long ago, so that the time is over.
static double moment(const std::string& text) { return parseDate(text, Zone::Local).value_or(0); }

bool ServerCheckData::IsInForce(double now) const { return moment(start_time) <= now && now < moment(end_time); }
double ServerCheckData::RemainTime(double now) const { return moment(end_time) - now; }

} // namespace DataObject
