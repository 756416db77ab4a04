/*
 * Lets TreasureFlyIcon start the animation and the return to the pool, then adds what only recipes
 * show: a grade and, unless the recipe is new, its gold.
 */
#include "game/items/screens/TreasureRecipeFlyIcon.h"

#include "game/framework/localization/Phrase.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(TreasureRecipeFlyIcon)

void TreasureRecipeFlyIcon::StartAni(Vec3 startPos, const DefsFunc::IconAndName& found, int grade,
                                     const BigInteger& goldValue, bool isNew) {
    TreasureFlyIcon::StartAni(startPos, true, found, 1);
    // Must follow the base call, which writes the count of 1 that is hidden here.
    countTxt->object().hide();
    decoGradeUI->SetGrade(grade);
    goldObj->setShown(!isNew);
    goldText->setText(Phrase::amount(goldValue).text());
}
