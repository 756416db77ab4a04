#pragma once

/// How happy a traveler is, and what makes it happier.
class HappinessLevel {
public:
    int GetHappinessLevel() const { return 0; }
    int GetRemainExp() const { return 0; } ///< to the next level
    /// With all that the player has of what it likes.
    bool IsLevelUpPossible() const { return false; }
    void GiftMaterial(int, int) {}
};
