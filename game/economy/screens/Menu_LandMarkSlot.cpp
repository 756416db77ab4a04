/*
 * Fills a landmark's row in one of three states: owned, not owned but within reach, or locked.
 * SetData first sets the visibility of every block, so that a row filled again keeps nothing from
 * its former state, and then writes the texts that its state needs. The stored id lets the row's
 * buttons tell the controller or the list which landmark is meant.
 */
#include "game/economy/screens/Menu_LandMarkSlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/SkillTexts.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"

COMPONENT(Menu_LandMarkSlot)

static Phrase skillAt(const SkillElement& skill, float value) {
    return DefsFunc::GetSkillEffectDesc(skill.effectType, skill.localDescKey, value, skill.cooltime(), skill.acquireId);
}

void Menu_LandMarkSlot::SetData(const LandmarkElement& landmark, bool showsToolTip) {
    const CSVData::LandmarkData& row = landmark.TableData();
    bool isOwned = landmark.IsAcquire(), isKnown = isOwned || landmark.IsAcquireAble();
    _landmarkId = row.id;
    nameTxt->show(row.local_name);
    landmarkIcon->setSprite(ResourceManager::LoadSpriteFromAtlas(row.icon_path, row.icon_name));
    // Only a landmark within reach but not owned is faded, to 45% opacity. A locked one keeps its
    // full colour and shows the lock instead.
    landmarkIcon->setColor(isOwned || !isKnown ? white : Color{1, 1, 1, 0.45f});
    lockIcon->setShown(!isKnown);
    levelTag->setShown(isOwned);
    descTxt->object().setShown(isKnown);
    const bool mayGrow = !BaseCampController::Instance()->IsMaxEnvLevel() || // they grow with the camp alone
                         LandmarkController::Instance()->IsDrawOwed();
    // The line needs an owner, a further increase and a way to get it. At the camp's top level an
    // owed draw is the one way left, so the line stays until that draw is used.
    increaseTxt->object().setShown(isOwned && landmark.NextIncrease() > 0 && mayGrow);
    maxLevel->setShown(isOwned && landmark.IsMaxLevel());
    conditionTxt->object().setShown(!isOwned);
    storyBtn->setShown(isOwned);
    toolTip->setShown(isOwned && showsToolTip);

    if (!isKnown) {
        auto area = CSVDataManager::Instance().GetTravelAreaDataInAll(row.unlock_condition_area_id);
        // A locked row is done here: its description is hidden, and the condition names the area
        // that must be opened.
        return conditionTxt->show("local_landmark_discovery_value", Phrase(area->local_name));
    }
    if (isOwned) return _ShowAcquired(landmark);
    // There is no current effect to describe before the landmark is owned, so the text takes
    // nextEffectValue; _ShowAcquired uses effectValue.
    descTxt->showPhrase(skillAt(landmark.SkillElement(), landmark.SkillElement().nextEffectValue));
    conditionTxt->show(row.is_gatcha ? "local_landmark_acquire_desc" : "local_landmark_acquire_desc02");
}

void Menu_LandMarkSlot::_ShowAcquired(const LandmarkElement& landmark) {
    const SkillElement& skill = landmark.SkillElement();
    levelTxt->showPhrase(Phrase::level(landmark.Level()));
    descTxt->showPhrase(skillAt(skill, skill.effectValue));
    // Written even when SetData has hidden this line, as visibility is decided there alone.
    increaseTxt->show("local_increase_levelup_info",
                      DefsFunc::GetSkillEffectNextValue(skill.effectType, landmark.NextIncrease()));
    storyNameTxt->show(landmark.TableData().local_name);
    storyTxt->show(landmark.TableData().local_description);
}

void Menu_LandMarkSlot::OnSelectLandmark() { LandmarkController::Instance()->LookAt(_landmarkId); }

void Menu_LandMarkSlot::OnClickToolTip(bool active) {
    // The row doesn't switch its own tooltip. LandmarkList hears this message and fills the rows
    // again, which keeps at most one tooltip out.
    MessageSender::Instance().SelectLandMarkToolTip(_landmarkId, active);
}
