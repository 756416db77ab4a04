#pragma once

/// How many finds are drawn for the time since the player was last shown some.
int offlineDraws();
