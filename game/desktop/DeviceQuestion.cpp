/*
 * Puts a question over the game and hands the choice to a callback, once, after closing the
 * screen.
 */
#include "game/desktop/DeviceQuestion.h"

#include "engine/template/Template.h"
#include "game/ui/UIManager.h"

COMPONENT(DeviceQuestion)

void DeviceQuestion::Ask(const Words& words, Callback<void(bool)> answered) {
    auto& question = Asset<Template>::find("device-question")->make<DeviceQuestion>(&UIManager::Instance().object());
    question.iconImg->setSprite(words.icon);
    question.titleTxt->setText(words.title);
    question.descTxt->setText(words.desc);
    question.yesTxt->setText(words.yes);
    question.noTxt->setText(words.no);
    question._answered = std::move(answered);
}

void DeviceQuestion::Answer(bool yes) {
    // Names the base class on purpose: the override of Close answers no and would lead straight
    // back here.
    DeviceScreen::Close();
    std::exchange(_answered, nullptr)(yes);
}
