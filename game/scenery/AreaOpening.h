#pragma once

class TravelArea;

/// What the player sees of an area that was just bought: it appears, its story is told, and its result opens.
void presentOpening(TravelArea& area);
