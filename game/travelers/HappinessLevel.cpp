#include "game/travelers/HappinessLevel.h"

// unbuilt
int HappinessLevel::GetHappinessLevel() const { return 0; }
bool HappinessLevel::IsMaxLevel() const { return false; }
int HappinessLevel::GetRemainExp() const { return 0; }
bool HappinessLevel::IsLevelUpPossible() const { return false; }
bool HappinessLevel::IsGiftable(int, int) const { return false; }
void HappinessLevel::GiftMaterial(int, int, Callback<void()>, Callback<void(int)>) {}
double HappinessLevel::RemainCoolTime() const { return 0; }
double HappinessLevel::FillValueRemainCoolTime() const { return 0; }
double HappinessLevel::EffectRemainCoolTime() const { return 0; }
