#pragma once

class UIBase;

/// Leads to where a traveler can be had now. `from` closes, unless a popup can lie above it.
void leadToTraveler(int travelerId, UIBase& from);
