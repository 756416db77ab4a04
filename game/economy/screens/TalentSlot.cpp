#include "game/economy/screens/TalentSlot.h"

#include "game/data/rules/Icons.h"
#include "game/economy/Formulas.h"
#include "game/economy/TalentElement.h"
#include "game/economy/screens/PowerUp.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"
#include "game/net/WASServerClient.h"
#include "game/rewards/screens/PayButton.h"
#include "game/ui/Words.h"

COMPONENT(TalentSlot)

using Talent = DefsValue::E_BaseCampTalentType;

/// Each level takes its share of what the levels before have left.
static double discountOf(double value) { return value > 0 ? 1 - value : 0; }

static BigInteger wholePercent(double share) { return BigInteger(std::nearbyint(share * 100)); }

Phrase TalentSlot::DescOf(const TalentElement& talent) {
    Phrase what(talent.TalentInfo().local_talent_desc);
    double value = talent.Value();
    switch (talent.TalentType()) {
    case Talent::IncreaseProductGold:
    case Talent::IncreaseProductHeart: return {"local_talent_info_percent", what, wholePercent(value == 0 ? 1 : value)};
    case Talent::IncreaseOfflineReward: return {"local_talent_info_min", what, value / 60};
    case Talent::IncreaseGoldGiftReward:
    case Talent::IncreaseHeartGiftReward:
    case Talent::IncreaseCameraMissionReward:
        return {"local_talent_info_percent", what, Phrase::count(wholePercent(value + 1))};
    default: return {"local_talent_info_percent", what, discountOf(value) * 100};
    }
}

Phrase TalentSlot::NextValueOf(const TalentElement& talent) {
    double step = talent.NextValue() - talent.Value();
    float scale = Formulas::talentScale(talent.TalentType());
    switch (talent.TalentType()) {
    case Talent::IncreaseProductGold:
    case Talent::IncreaseProductHeart:
        return Phrase::plain("×{0}", Phrase("local_increase_percent", wholePercent(scale)));
    case Talent::IncreaseOfflineReward: return {"local_increase_min", step / 60};
    case Talent::IncreaseGoldGiftReward:
    case Talent::IncreaseHeartGiftReward:
    case Talent::IncreaseCameraMissionReward: return Phrase::plain("+{0}", Phrase::percent(step, 0));
    default: return Phrase::plain("+{0}", Phrase::percent(discountOf(talent.NextValue()) - discountOf(talent.Value())));
    }
}

void TalentSlot::Init(TalentElement& element) {
    _element = &element;
    const CSVData::BaseCampTalentInfo& info = element.TalentInfo();
    talentIcon->setSprite(ResourceManager::LoadSpriteFromAtlas(info.icon_asset, info.icon_name));
    nameTxt->show(info.local_talent_name);
    levelTxt->showPhrase(Phrase::level(element.TotalLevel()));
    descTxt->showPhrase(DescOf(element));
    nextValueTxt->object().setShown(!element.IsMaxLevel());
    nextValueTxt->show("local_increase_levelup_info", NextValueOf(element));
    payBtn->object().setTag(info.id == 1 ? "Tag_FirstTalentSlot" : "");
    _ShowState();
}

void TalentSlot::_ShowState() {
    const TalentElement& talent = *_element;
    Ref<Object> buy = &payBtn->object(), shown = buy;
    if (talent.NeedMoneyType() == DefsValue::E_MoneyType::Ads)
        shown = WASServerClient::Instance().IsConnectNetwork() ? adBtn : notConnect;
    if (!talent.IsUpgradeAbleWithLevel()) shown = condition;
    if (talent.IsMaxLevel()) shown = maxLevel;
    for (const Ref<Object>& state : {buy, adBtn, notConnect, condition, maxLevel}) state->setShown(state == shown);

    if (shown == buy) payBtn->show({talent.NeedMoneyType(), talent.NeedMoneyValue()});
    if (talent.UnlockCondition() == UnlockCondition::Area_Open)
        conditionTxt->showPhrase(DefsFunc::GetUnlockCondtionAreaText(talent.LevelCondition()));
    else
        conditionTxt->show("local_condition_camp_level", talent.LevelCondition());
}

void TalentSlot::OnClickOpenSellSlot() {
    if (!_element) return;
    bool isByAd = _element->NeedMoneyType() == DefsValue::E_MoneyType::Ads;
    if (!isByAd && !canPayOrTell({_element->NeedMoneyType(), _element->NeedMoneyValue()})) return;
    Vec3 button = (isByAd ? adBtn->transform() : payBtn->transform()).position();
    auto celebrate = [this, button, type = _element->TalentType()] {
        if (type == Talent::IncreaseProductGold) showGoldPowerUp(Formulas::talentScale(type));
        if (type == Talent::IncreaseProductHeart) showHeartPowerUp(Formulas::talentScale(type));
        MessageSender::Instance().TravelAreaLevelUpEffect(button);
        play(object(), "LevelUp");
    };
    _element->LevelUp({this, celebrate});
}
