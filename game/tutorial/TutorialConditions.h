#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/framework/loop/GamePlayMode.h"

namespace Fernhollow::Tutorial {

ENUM(TutorialStartCondition, ClearTutorial, ClearQuest, CurrentQuest, OpenArea, HaveAccessory, OverIslandLevel,
     GamePlayMode, InvitedFriend, InvitedFriendCount)

/// What pages end with, and what actions wait for, count or branch on. Each of them knows only some.
ENUM(TutorialConditionCheck, None = -1, AreaLevel, LandMarkLevel, FriendCount, HeartProduceCount, BaseCampLevel,
     ClearQuest, OpenTreasureBox, HappyLevel, NeedGoldInviteNormalFriend, InvitedFriend, EquipAccessory, IsOpenUI,
     HaveItem, BuildDecoObj, IsActiveObj, IsInDecoIsland, ClearTutorial, IsAlreadyOpenedUI)

/// Must hold for a page to start. Only the field that its condition is about is read.
struct TutorialStartChecker {
    TutorialStartCondition condition{};
    int tutorialId = 0, questId = 0, currentQuestId = 0, currentAreaId = 0, accessoryId = 0, overLevel = 0;
    GamePlayMode playMode{};
    int travelerId = 0, travelerCount = 0;
    FIELDS(TutorialStartChecker, condition, tutorialId, questId, currentQuestId, currentAreaId, accessoryId, overLevel,
           playMode, travelerId, travelerCount)

    bool holds() const;
};

/// Shows that the player has learned what a page would teach.
struct TutorialClearChecker {
    TutorialConditionCheck conditionCheck = TutorialConditionCheck::None;
    int areaId = 0, landMarkId = 0;
    bool isDecoItem = false;
    E_UIType checkUI{};
    int buildCnt = 1, conditionValue = 0;
    FIELDS(TutorialClearChecker, conditionCheck, areaId, landMarkId, isDecoItem, checkUI, buildCnt, conditionValue)

    bool holds() const;
};

/// How far the player has come in a kind that is a level or a number of guests; none for the other kinds.
std::optional<int> levelOf(TutorialConditionCheck kind, int areaId, int landMarkId);
/// Whether a guest can be paid with the gold that is shown, or with a ticket.
bool canPayForGuest();

} // namespace Fernhollow::Tutorial
