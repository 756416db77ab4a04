#pragma once

/// How happy a traveler is, and what makes it happier.
class HappinessLevel {
public:
    int GetHappinessLevel() const { return 0; }
    void GiftMaterial(int, int) {}
};
