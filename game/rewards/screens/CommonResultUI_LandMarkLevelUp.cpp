/*
 * Plays a level-up in two halves: Init shows the landmark and starts a routine, which runs the
 * "Start" tweens, reads the landmark again and ends with the "End" tweens. Both readings go
 * through SetLandmarkData, so the second shows whatever the landmark has become meanwhile. If the
 * panel is enabled again after the routine, it goes straight to the final look.
 */
#include "game/rewards/screens/CommonResultUI_LandMarkLevelUp.h"

#include "game/economy/EnvironmentObjectController.h"
#include "game/economy/LandmarkElement.h"
#include "game/economy/SkillTexts.h"
#include "game/framework/ResourceManager.h"

COMPONENT(CommonResultUI_LandMarkLevelUp)

void CommonResultUI_LandMarkLevelUp::onCreate() {
    _startAnims = TweenGroup(object(), "Start");
    _endAnims = TweenGroup(object(), "End");
}

void CommonResultUI_LandMarkLevelUp::Init(const UI::UIParam& param) {
    _data = param.as<UI::UIParamCommonResultLandmarkLevelUp>();
    // Puts both groups where the run-up begins, whatever an earlier showing left behind.
    _endAnims.finish();
    _startAnims.reset();
    SetLandmarkData(*_data->LandMarkElement);
    // A routine still running from an earlier Init would play its tweens into this one.
    _seq.stop();
    _seq = _CoLevelUp();
}

Routine CommonResultUI_LandMarkLevelUp::_CoLevelUp() {
    // Held by the routine itself, so the screen stays on top until the routine ends or is stopped.
    Hold onTop = object().findAbove<UIBase>()->stayOnTop();
    co_await engineSeconds(_startDelayTime);
    _startAnims.restart();
    co_await engineSeconds(_delayTime);
    SetLandmarkData(*_data->LandMarkElement);
    // The effect in the world needs both the controller and a target; the panel goes on without
    // them.
    if (auto world = EnvironmentObjectController::Instance(); world && _data->targetTr)
        world->LandMarkLevelUpEffect(_data->targetTr->transform().position());
    _startAnims.pause();
    _endAnims.restart();
}

/// Whoever sees it again, after something has covered it, finds the new level.
void CommonResultUI_LandMarkLevelUp::onEnable() {
    // Before the first Init there is no data to show, and a running routine sets the look itself.
    if (!_seq || _seq.running()) return;
    SetLandmarkData(*_data->LandMarkElement);
    _startAnims.pause();
    _endAnims.finish();
}

std::string CommonResultUI_LandMarkLevelUp::SkillLines(const std::string& description) {
    // "Gold +5% (max 9)" has one opening bracket, so "(max 9)" moves to a second line. "Gold (a)
    // (b)" has two, so only "Gold " is left. Without any, find gives npos and substr keeps the
    // whole text.
    size_t bracket = description.find('(');
    std::string lines = description.substr(0, bracket);
    if (bracket != std::string::npos && bracket == description.rfind('(')) lines += "\n" + description.substr(bracket);
    return lines;
}

void CommonResultUI_LandMarkLevelUp::SetLandmarkData(const LandmarkElement& landmark) {
    const CSVData::LandmarkData& row = landmark.TableData();
    const SkillElement& skill = landmark.SkillElement();
    _icon->setSprite(ResourceManager::LoadSpriteFromAtlas(row.icon_path, row.icon_name));
    _level->showPhrase(Phrase::level(landmark.Level()));
    _nameText->show(row.local_name);
    _desc->showPhrase(DefsFunc::GetSkillEffectDesc(skill.effectType, skill.localDescKey, skill.effectValue,
                                                   skill.cooltime(), skill.acquireId)
                          .edited(&SkillLines));
    float increase = landmark.NextIncrease();
    // With no further increase the row is hidden, though its text is still set.
    _objIncreaseValue->setShown(increase > 0);
    _tfIncreaseValue->show("local_increase_levelup_info",
                           DefsFunc::GetSkillEffectNextValue(skill.effectType, increase));
}
