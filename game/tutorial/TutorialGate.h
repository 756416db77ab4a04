#pragma once

/// Opens or resumes the tutorial, where there is something to learn. What the player has learned by playing counts as
/// cleared, and is rewarded as if it had been.
void CheckTutorial();
