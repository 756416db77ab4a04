#pragma once

/// Whether the player is far enough to hear of the makers' next game, and has not had its present.
bool isCrossPromotionOffered();
