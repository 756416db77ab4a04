#pragma once

/// How happy a traveler is, and what makes it happier.
class HappinessLevel {
public:
    int GetHappinessLevel() const { return 0; } // unbuilt
    /// What the next level still takes.
    int GetRemainExp() const { return 0; } // unbuilt
    /// With all that the player has of what it likes.
    bool IsLevelUpPossible() const { return false; } // unbuilt
    void GiftMaterial(int, int) {}                   // unbuilt
};
