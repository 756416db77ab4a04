/*
 * Draws one stone: Init shows it as reached or with its reward, and ShowGetRewardAni leads from
 * the second look to the first.
 */
#include "game/quests/beginner/screens/BeginnerQuestRewardStep.h"

#include "game/ui/Words.h"

COMPONENT(BeginnerQuestRewardStep)

void BeginnerQuestRewardStep::Init(bool getReward, int number, Asset<Sprite> icon, bool isRecipe) {
    idxTxt->showPlain("{0}", number);
    reached->setShown(getReward);
    reward->setShown(!getReward);
    rewardImg->setSprite(icon);
    recipeBg->setShown(isRecipe);
}

void BeginnerQuestRewardStep::ShowGetRewardAni() {
    reached->show();
    play(*reward, "Taken");
}
