/*
 * Fills the box from one guide row, with a bar for each line that belongs to its guide_info_id.
 * GuidePopUpUI calls Init again on the same box at every turn of the page, so each text and
 * picture is set anew.
 */
#include "game/lobby/guides/GuideBox.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/GuidePopUpData.h"
#include "game/data/tables/GuidePopUpInfoData.h"
#include "game/framework/ResourceManager.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(GuideBox)

void GuideBox::Init(const CSVData::GuidePopUpData& guide) {
    titleTxt->show(guide.local_title);
    descTxt->show(guide.local_desc);
    guideImg->setSprite(guide.GetGuideImg());
    auto lines = CSVDataManager::Instance().GetGuidePopUpInfoData(guide.guide_info_id);
    showSlots(*originInfoBar, int(lines.size()), [&](Object& bar, int index) {
        const CSVData::GuidePopUpInfoData& line = *lines[size_t(index)];
        bar.find<Image>()->setSprite(ResourceManager::LoadSpriteFromAtlas(line.atlas, line.icon));
        bar.find<LocalFont>()->show(line.local_desc);
    });
}
