#pragma once

/// The lesson that leads through the screens of events, which nothing may cover.
bool isEventTutorialOn();
inline constexpr int puzzleGuide = 49;
void showEventGuide(int guideId);
