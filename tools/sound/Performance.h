#pragma once

#include "tools/sound/Band.h"
#include "tools/sound/Tune.h"

/// What a band makes of a tune: those without notes of their own accompany, and all play as people do, a little early
/// or late, louder on the beat, with a breath between phrases.
std::vector<Note> perform(const Tune& tune, const Band& band);
