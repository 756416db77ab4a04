#pragma once

#include "engine/ui/ListView.h"
#include "engine/ui/ScrollView.h"
#include "game/ui/UIBase.h"

class LocalFont;

/// The beginner quests as a list, and above it as a way on which somebody hops ahead with each that is claimed.
class BeginnerQuestUI : public UIBase {
public:
    FIELDS(BeginnerQuestUI, tipMessageTxt, quests, way, step, rewardCharacter, boardCharacterMoveSound, oneMoveTime,
           oneMoveWaitTime, oneMoveJumpH)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void UpdateBeginnerQuest();

private:
    void _ShowSteps();
    void _FillRow(Object& row, int index);
    Object& _Step(int number) const;
    Vec2 _OffsetOf(int number) const;
    Routine _MoveCharacter();

    Ref<LocalFont> tipMessageTxt;
    Ref<ListView> quests;
    Ref<ScrollView> way;
    Ref<Object> step, rewardCharacter;
    Asset<Template> boardCharacterMoveSound;
    float oneMoveTime = 0.5f, oneMoveWaitTime = 0.2f, oneMoveJumpH = 10;
    int _reached = 0; ///< the step on which the character stands
};
