#pragma once

#include "engine/ui/Slider.h"
#include "game/framework/localization/LocalFont.h"

class QuestElement;

/// How far a quest has come, as a bar and in numbers: `quest-gauge`.
class QuestGauge : public Component {
public:
    FIELDS(QuestGauge, bar, countTxt, progressColor, completeColor)

    void show(const QuestElement& quest);
    void show(const Phrase& count, float ratio, bool isComplete);

private:
    Ref<Slider> bar;
    Ref<LocalFont> countTxt;
    Color progressColor = white, completeColor = white;
};
