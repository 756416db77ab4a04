#pragma once

#include "engine/template/Template.h"
#include "game/actors/behaviors/ActionBehavior.h"
#include "game/framework/loop/GameRoutine.h"

class TreasureElement;

/// Lets a box turn up at a spot: after any action there, and now and then with nobody near.
class TreasureFindEventBehavior : public GameRoutine<ActionBehavior> {
public:
    FIELDS(TreasureFindEventBehavior, isRandom, materialdList, recipeList, treasurePosTr, treasureLifeTime, delayToShow,
           successSpot, failSpot)

    bool isRandom = false; ///< it holds anything, not one of the lists
    std::vector<int> materialdList, recipeList;
    Ref<Object> treasurePosTr;
    float treasureLifeTime = 10, delayToShow = 0;
    OptionalRef<BaseSpot> successSpot, failSpot; ///< where the actor goes next
    bool canMakeTreasure = true;                 ///< its box clears it for as long as it lies there

    void OnStartAction(BaseActor& actor, UpperBodyAction, float) override;
    void OnEndAction(BaseActor& actor, UpperBodyAction) override;
    void MakeTreasureBoxWithOutActor();
    void Execute(float fElapsed) override;

    // Boxes that stay until they are tapped, whatever else holds.
    void ForceMakeMaterialTreasureBox(int mId, int count);
    void ForceMakeRecipeTreasureBox(int mId, int count);
    static Asset<Template> GetTreasureObj(bool isMaterial);

protected:
    void onEnable() override;

private:
    void _ResetAutoMakeTreasure();
    void _Search(Ref<BaseActor> actor);
    bool _DrawTreasure();
    template <class Content> Routine _Show(Content content);
    template <class Content> Ref<TreasureElement> _PutBox(const Content& content, float lifeTime);

    Ref<BaseActor> _currentTarget;
    float _autoTimeLimit = 30, _passedTime = 0;
};
