/*
 * Fills a row from a talent and turns a click into a level-up. Init stores the element, writes the
 * texts and lets _ShowState pick which one of five objects is seen. The wording of the values
 * depends on the kind of step the talent takes. A click checks the price, and hands LevelUp a
 * callback that plays the effects.
 */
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

using Formulas::TalentStep;
using Talent = DefsValue::E_BaseCampTalentType;

/// Each level takes its share of what the levels before have left.
static double discountOf(double value) { return value > 0 ? 1 - value : 0; }

// Rounds first, because 0.29 * 100 comes out as 28.999999999999996 in doubles and should still be
// 29.
static BigInteger wholePercent(double share) { return BigInteger(std::nearbyint(share * 100)); }

Phrase TalentSlot::DescOf(const TalentElement& talent) {
    Phrase what(talent.TalentInfo().local_talent_desc);
    double value = talent.Value();
    switch (Formulas::talentStep(talent.TalentType()).kind) {
    // A value of 0 is shown as the factor 1, so as 100; a value of 1.5 gives 150.
    case TalentStep::Multiplies: return {"local_talent_info_percent", what, wholePercent(value == 0 ? 1 : value)};
    // The value is in seconds and the text in minutes, so 90 gives 1.5.
    case TalentStep::AddsSeconds: return {"local_talent_info_min", what, value / 60};
    // This value comes on top of 1: 0.25 gives 125.
    case TalentStep::AddsShare: return {"local_talent_info_percent", what, Phrase::count(wholePercent(value + 1))};
    case TalentStep::Discounts: break;
    }
    // A discount's value is the share that is still left to pay, so 0.75 is shown as 25. A value
    // of 0 counts as no discount.
    return {"local_talent_info_percent", what, discountOf(value) * 100};
}

Phrase TalentSlot::NextValueOf(const TalentElement& talent) {
    const TalentStep step = Formulas::talentStep(talent.TalentType());
    double more = talent.NextValue() - talent.Value();
    switch (step.kind) {
    case TalentStep::Multiplies:
        // Shows the factor of the step itself, not the difference between the two values.
        return Phrase::plain("×{0}", Phrase("local_increase_percent", wholePercent(step.size)));
    case TalentStep::AddsSeconds: return {"local_increase_min", more / 60};
    case TalentStep::AddsShare: return Phrase::plain("+{0}", Phrase::percent(more, 0));
    case TalentStep::Discounts: break;
    }
    // Both values go through discountOf before they are subtracted. From 0.75 to 0.5 gives 0.25,
    // and from a first value of 0 to 0.75 gives 0.25 too, where the plain differences would be
    // -0.25 and 0.75.
    return Phrase::plain("+{0}", Phrase::percent(discountOf(talent.NextValue()) - discountOf(talent.Value())));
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
    // The empty tag clears an earlier one when the row is filled again with another talent.
    payBtn->object().setTag(info.id == 1 ? "Tag_FirstTalentSlot" : "");
    _ShowState();
}

void TalentSlot::_ShowState() {
    const TalentElement& talent = *_element;
    // Later checks override earlier ones: the highest level wins over an unmet condition, and that
    // wins over the way of paying.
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
    // An ad has no price to check, so only the other kinds of money are tested here.
    if (!isByAd && !canPayOrTell({_element->NeedMoneyType(), _element->NeedMoneyValue()})) return;
    Vec3 button = (isByAd ? adBtn->transform() : payBtn->transform()).position();
    // The position and the type are copied, so the callback still fits the clicked talent if Init
    // has given the row another element by then.
    auto celebrate = [this, button, type = _element->TalentType()] {
        if (type == Talent::IncreaseProductGold) showGoldPowerUp(Formulas::talentStep(type).size);
        if (type == Talent::IncreaseProductHeart) showHeartPowerUp(Formulas::talentStep(type).size);
        MessageSender::Instance().TravelAreaLevelUpEffect(button);
        play(object(), "LevelUp");
    };
    _element->LevelUp({this, celebrate});
}
