#pragma once

#include "game/framework/loop/GameController.h"

/// Friends, and the help that players give each other.
class SocialController : public GameController<SocialController> {
public:
    FIELDS(SocialController)

    void CheckNextDay() {}                       // unbuilt
    bool IsOpenContent() const { return false; } // unbuilt
    void OpenSocialContent();                    // unbuilt
    int GetBookmarkCount() const { return 0; }   // unbuilt
    int HelpCount() const { return 0; }          // unbuilt
    void CheckOpenContent() {}                   // unbuilt
};
