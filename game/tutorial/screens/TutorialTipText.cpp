/*
 * Fills a speech box with a text, faces and a back color, either from a row of the narration table
 * or from values given directly. The filling comes first, and Show then places the box and starts
 * its motion.
 */
#include "game/tutorial/screens/TutorialTipText.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/NarrationData.h"
#include "game/tutorial/screens/Speakers.h"

COMPONENT(TutorialTipText)

void TutorialTipText::ShowTipText(int narrationId, const Place& place, Color backColor) {
    // The row is used without a test, so the id has to be one that the table knows.
    const CSVData::NarrationData& line = *CSVDataManager::Instance().GetNarrationData(narrationId);
    backPanPanel->setColor(backColor);
    guideText->show(line.local_key);
    showSpeakers(line, *frontIcon, *backIcon);
    Show(place);
}

void TutorialTipText::ShowTipText(const std::string& localKey, Asset<Sprite> frontIconSprite, Vec3 basicPos,
                                  Color backColor) {
    backPanPanel->setColor(backColor);
    guideText->show(localKey);
    frontIcon->setSprite(std::move(frontIconSprite));
    frontIcon->object().show();
    backIcon->object().hide();
    // No target is named, so the box stays at basicPos.
    Show({.basicPos = basicPos});
}
