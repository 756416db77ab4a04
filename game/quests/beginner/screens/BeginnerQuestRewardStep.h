#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"

class LocalFont;

/// A stone of the way that the beginner quests are. Its reward floats above it until it is reached.
class BeginnerQuestRewardStep : public Component {
public:
    FIELDS(BeginnerQuestRewardStep, idxTxt, reached, reward, rewardImg, recipeBg)

    void Init(bool getReward, int number, Asset<Sprite> icon, bool isRecipe);
    void ShowGetRewardAni();

private:
    Ref<LocalFont> idxTxt;
    Ref<Object> reached, reward, recipeBg;
    Ref<Image> rewardImg;
};
