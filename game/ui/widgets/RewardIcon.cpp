#include "game/ui/widgets/RewardIcon.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/NumericalFormatter.h"

COMPONENT(RewardIcon)

using DefsValue::E_RewardType;

/// An invitation shows whom it invites.
static DefsFunc::Icon iconOf(E_RewardType type, int id) {
    if (type == E_RewardType::EventMaterial) return DefsFunc::GetMoneyIcon(DefsValue::E_MoneyType::EventMaterial, id);
    if (type == E_RewardType::Item && id >= 39000 && id < 40000)
        if (auto guest = CSVDataManager::Instance().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, id))
            return guest->UiIcon();
    return DefsFunc::GetRewardIcon(type, id);
}

void RewardIcon::RewardInit(E_RewardType rewardType, int id, int count) {
    auto icon = iconOf(rewardType, id);
    if (!icon) return;
    rewardIcon->setSprite(icon);
    bool isThing = rewardType == E_RewardType::Item || rewardType == E_RewardType::Deco;
    rewardValueText->setText((isThing ? "x" : "") + Pebblestone::NumericalFormatter::Grouped(std::to_string(count)));
    if (rewardNameText) rewardNameText->setText(DefsFunc::GetRewardName(rewardType, id));
    if (_decoGradeUi) _decoGradeUi->SetDeco(rewardType == E_RewardType::Deco ? id : 0);
}
