/*
 * Shows the reward of the current main quest and slides its text out and back by changing the
 * width of the strip. ShowInfo ends in HideInfo after _fPlayTime; both use _sequence and kill it
 * first, so only the latest of them runs.
 */
#include "game/lobby/notices/MenuQuestGroup_Complete.h"

#include "engine/motion/Sequence.h"
#include "game/framework/localization/LocalFont.h"
#include "game/lobby/notices/MainQuest.h"
#include "game/quests/QuestElement.h"
#include "game/ui/UIManager.h"

COMPONENT(MenuQuestGroup_Complete)

static constexpr float stripHeight = 40, unrolling = 0.3f;

void MenuQuestGroup_Complete::SetData() {
    Ref<QuestElement> quest = currentMainQuest();
    if (!quest) return;
    showQuestDesc(*_tfQuestDesc, quest);
    showQuestReward(*_imgRewardIcon, *quest);
}

void MenuQuestGroup_Complete::ShowInfo() {
    _sequence.kill();
    // Only a hidden strip starts from zero width; one caught while closing isn't reset.
    if (!_textTrans->shown()) _textTrans->transform().setSize({0, stripHeight});
    _textTrans->show();
    // The width was measured at creation, before any of these sequences changed it.
    _sequence = sequence()
                    .append(resize(_textTrans, {_fWitdh, stripHeight}, unrolling))
                    .join(fade(_tfQuestDesc->font(), 1, unrolling))
                    .wait(_fPlayTime)
                    .call(this, &MenuQuestGroup_Complete::HideInfo);
}

void MenuQuestGroup_Complete::HideInfo() {
    _sequence.kill();
    // The hide comes last, so the strip stays visible while it rolls up.
    _sequence = sequence()
                    .append(resize(_textTrans, {0, stripHeight}, unrolling))
                    .join(fade(_tfQuestDesc->font(), 0, unrolling))
                    .call(&*_textTrans, &Object::hide);
}

void MenuQuestGroup_Complete::OnClickOpenQuestUI() { UIManager::Instance().Show(E_UIType::QuestUI); }
