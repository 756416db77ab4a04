#pragma once

/// False during the tutorial that explains the quests itself.
bool openGuide(int guideId);
