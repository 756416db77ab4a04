/*
 * Puts a decoration and its look on a tile. Every part is either set or hidden on each call, so a
 * tile can be filled again for another row without traces of the former one.
 */
#include "game/deco/screens/DecoTile.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Panel.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(DecoTile)

void DecoTile::show(const CSVData::DecoObjectData& row, const Look& look, Callback<void()> tapped) {
    object().setName("deco" + std::to_string(row.id));
    get<Panel>()->setStyle(look.style);
    get<Button>()->click.set(std::move(tapped));
    _icon->setSprite(DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Deco, row.id));
    _icon->setAlpha(look.isFaded ? 0.45f : 1);
    _count->showPlain(look.count);
    _grade->SetGrade(row.grade);
    _selectObject->setShown(look.isSelected);
    _newMark->setShown(look.isNew);
    _stateMark->object().setShown(look.mark);
    // Without a mark the former sprite stays in place, but its object is hidden.
    if (look.mark) _stateMark->setSprite(look.mark);
}
