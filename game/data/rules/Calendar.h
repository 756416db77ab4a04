#pragma once

namespace DefsFunc {

/// The coming Monday at 00:00, in seconds since 1970; on a Monday that of next week.
double GetNextResetTime();

} // namespace DefsFunc
