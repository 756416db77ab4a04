/*
 * Keeps the bought and the bonus levels of one talent and derives its value and the terms of its
 * next level from them. LevelUp() checks the conditions, takes the payment or shows an ad, and
 * ends in _LevelUpComplete(). Bought and bonus levels then share _LevelChanged(), which works out
 * the figures, saves them and tells the rest of the game. Init() has to run before anything else,
 * since the type is read through _talentInfo.
 */
#include "game/economy/TalentElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/Formulas.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/platform/AdManager.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Price.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/words/Server.h"

using DefsValue::E_MoneyType;

static void reportTalents() {
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::TalentLevelCount, 0);
}

void TalentElement::Init(const CSVData::BaseCampTalentInfo& talentInfo) {
    _talentInfo = &talentInfo;
    auto saved = LocalUserInfo::Instance()->GetLocalTalentData(TalentType());
    _level = saved ? saved->level : 0;
    _bonusLevel = saved ? saved->bonusLevel : 0;
    _maxLevel = CSVDataManager::Instance().GetBaseCampMaxLevel(TalentType());
    _UpdateInfo();
}

// Price and condition follow the bought level alone, while the value counts the bonus too: with
// level 3 and bonus 2, the row is that of level 4 and the value that of level 5. Past the last
// row, the current level's row is kept, so the getters still have something to read.
void TalentElement::_UpdateInfo() {
    CSVDataManager& tables = CSVDataManager::Instance();
    _talentData = tables.GetBaseCampTalentData(TalentType(), _level + 1);
    if (!_talentData) _talentData = tables.GetBaseCampTalentData(TalentType(), _level);
    _currentValue = CalcValue(TotalLevel());
}

double TalentElement::CalcValue(int level) const { return Formulas::talentValue(TalentType(), level); }

bool TalentElement::IsUpgradeAbleWithLevel() const {
    switch (UnlockCondition()) {
    case ::UnlockCondition::Enviroment_Level: return BaseCampController::Instance()->EnvLevel() >= LevelCondition();
    case ::UnlockCondition::Area_Open: return TravelAreaController::Instance()->IsOpenedTravelArea(LevelCondition());
    // Also reached when no row was found, as UnlockCondition() is None then.
    default: return false;
    }
}

bool TalentElement::IsMaxLevel() const {
    const BaseCampController& camp = *BaseCampController::Instance();
    // The end can come before _maxLevel: if the camp can grow no further than 50 and the next
    // level asks for 60, that level is out of reach.
    return (camp.IsMaxEnvLevel() && camp.EnvLevel() < LevelCondition()) || _level >= _maxLevel;
}

bool TalentElement::_IsPaidWithMoney() const {
    return NeedMoneyType() == E_MoneyType::Ruby || NeedMoneyType() == E_MoneyType::Ticket;
}

bool TalentElement::IsUpgradeAble() const {
    // Ads and free levels pass without a look at the purse.
    return IsUpgradeAbleWithLevel() && !IsMaxLevel() &&
           (!_IsPaidWithMoney() || canPay({NeedMoneyType(), NeedMoneyValue()}));
}

void TalentElement::LevelUp(Callback<void()> onComplete) {
    if (!IsUpgradeAble()) return;
    if (NeedMoneyType() == E_MoneyType::Ads) return _LevelUpByAd(std::move(onComplete));
    if (NeedMoneyType() == E_MoneyType::Ruby)
        LogManager::OnAnalyticsLogEvent("Ruby_Use", "TalentLevelUp", NeedMoneyValue());
    // A fee type other than Ruby, Ticket, Ads or Free buys nothing.
    if (_IsPaidWithMoney() ? pay({NeedMoneyType(), NeedMoneyValue()}) : NeedMoneyType() == E_MoneyType::Free)
        _LevelUpComplete(onComplete);
}

void TalentElement::_LevelUpByAd(Callback<void()> onComplete) {
    if (!isOnlineOrTell()) return;
    LogManager::SimpleEvent(DefsValue::LogToken::ADS_TALENT_TRY);
    auto onResult = [this, onComplete](const AdResult& result) {
        // On any other result the level stays as it is and onComplete is not called.
        if (result.resultType != AdResultType::SUCCESS_REWARD) return;
        LogManager::SimpleEvent(DefsValue::LogToken::ADS_TALENT_SUCCESS);
        _LevelUpComplete(onComplete);
    };
    AdManager::Instance().ShowRewardedVideoAd({this, onResult});
}

void TalentElement::_LevelUpComplete(const Callback<void()>& onComplete) {
    _level++;
    _LevelChanged();
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    onComplete();
}

void TalentElement::BonusLevelUp(int levelUp) {
    _bonusLevel += levelUp;
    _LevelChanged();
}

void TalentElement::_LevelChanged() {
    // Has to come first, so that whoever hears of the change below reads the new value.
    // TravelAreaController, for one, reckons its areas anew for the gold and discount talents.
    _UpdateInfo();
    if (TalentType() == DefsValue::E_BaseCampTalentType::IncreaseProductHeart)
        MoneyDataController::Instance()->CalcBaseHeartProduct();
    LocalUserInfo::Instance()->SaveLocalTalentData(TalentType(), _level, _bonusLevel);
    MessageSender::Instance().BaseCampTalentLevelUp(TalentType());
    reportTalents();
}
