#pragma once

class UIManager;

/// Opens or resumes the tutorial where it should go on. What the player has learned by playing counts as cleared, and
/// is rewarded as if it had been.
void checkTutorial(UIManager& screens);
