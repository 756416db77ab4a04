/*
 * Sets up the token event of the current season and produces its tokens. InitEventSetting stores
 * the times and either calls _SetUp or ResetEventDatas; afterwards Execute runs the units and
 * resets everything once both the event and its shop are over. Units are keyed by the travelers'
 * actor keys, and their terms depend on constants, skills and the token boost. The times decide
 * what IsEventPlaying and IsEventShop answer, while _isInitEventSystem tells whether the data is
 * ready to be used.
 */
#include "game/economy/production/TokenProductFactory.h"

#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EventSeasonData.h"
#include "game/data/tables/EventTokenData.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/lobby/MenuUI.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestController.h"
#include "game/quests/TokenEventtHandler.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

#include <fmt/format.h>

using DefsValue::E_SkillEffectType;

static bool isNowWithin(double start, double end) {
    double now = GameTimer::Instance().CurrentTime();
    // The start belongs to the span and the end does not: from 100 to 200, the time 100 is within
    // and 200 is not. A start of NEVER with an end of 0 is therefore never within.
    return start <= now && now < end;
}

static Ref<MenuUI> lobbyIfAny() { return UIManager::CheckInstance() ? UIManager::Instance().menuUI : nullptr; }

static void showEventButton(Found<CSVData::EventData> event) {
    Ref<MenuUI> lobby = lobbyIfAny();
    if (lobby && event) lobby->SetOpenEventBtn(event, false, false);
}

bool TokenProductFactory::IsEventPlaying() const { return isNowWithin(currStartTime, currEndTime); }
bool TokenProductFactory::IsEventShop() const { return isNowWithin(currStartTime, currEndTime_Shop); }

void TokenProductFactory::Init() {
    _messages.Listen(eMESSAGE_CODE::TravelersChange, this, &TokenProductFactory::_OnTravelersChange);
    for (auto code : {eMESSAGE_CODE::TokenBoostingStart, eMESSAGE_CODE::TokenBoostingStop})
        _messages.Listen(code, this, &TokenProductFactory::_OnBoostingChange);
}

// The event

void TokenProductFactory::InitEventSetting(int eventID, int currSeasonID) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto season = tables.GetEventSeasonData(eventID);
    if (eventID != currSeasonID) {
        // Another season's event leaves the state of the current one untouched. Its button is
        // shown from its start until its shop closes.
        if (season && isNowWithin(season->event_start_dateTime, season->shop_end_dateTime))
            showEventButton(tables.GetEventData(eventID));
        return;
    }
    if (!season) return ResetEventDatas();
    currEventSeasonData = season;
    currStartTime = season->event_start_dateTime;
    currEndTime = season->event_end_dateTime;
    currEndTime_Shop = season->shop_end_dateTime;
    // The times have to be stored before this, since both questions are answered from them.
    IsEventPlaying() || IsEventShop() ? _SetUp(eventID) : ResetEventDatas();
}

void TokenProductFactory::_SetUp(int eventID) {
    CSVDataManager& tables = CSVDataManager::Instance();
    currEventID = eventID;
    LocalUserInfo::Instance()->SetEventTokenID(eventID);
    currEventTokenData = tables.GetEventTokenData(eventID);
    currTokenItemID = currEventTokenData->id;
    currEventMissionDatas = tables.EventTokenMissionDatas(eventID);
    eventData = tables.GetEventData(eventID);
    currTokenIcon = ResourceManager::LoadSpriteFromAtlas(currEventTokenData->atlas, currEventTokenData->icn_name);
    currTokenBigIcon =
        ResourceManager::LoadSpriteFromAtlas(currEventTokenData->atlas, currEventTokenData->icn_big_name);
    // An event that is set up when only its shop is still open gets no units here.
    if (IsEventPlaying()) _UpdateTokenProductUnits();
    showEventButton(eventData);
    if (auto missions = QuestController::Instance()->TokenEventtHandler()) missions->Init();
    MessageSender::Instance().OpenMainEvent(eventID);
    MoneyDataController::Instance()->TokenBoosting.CheckQuickMenuAdd();
    // Set last, so that on a first set-up Execute and _OnTravelersChange do nothing before the
    // data is there.
    _isInitEventSystem = true;
}

void TokenProductFactory::ResetEventDatas() {
    // Has to be asked before the times are cleared below; with a start of NEVER the answer would
    // be no in any case, and the button would go even while the shop is open.
    if (!IsEventShop()) {
        currEndTime_Shop = 0;
        Ref<MenuUI> lobby = lobbyIfAny();
        if (lobby && eventData) lobby->SetOpenEventBtn(eventData, false);
    }
    _isInitEventSystem = false;
    currEventTokenData = nullptr;
    currEventMissionDatas.clear();
    currEventSeasonData = nullptr;
    currStartTime = NEVER;
    currEndTime = 0;
    currTokenIcon = currTokenBigIcon = {};
    // Comes after the times are cleared, so that IsEventPlaying says no and the ad offer is taken
    // back.
    MoneyDataController::Instance()->TokenBoosting.CheckQuickMenuAdd();
    // The map is emptied before the first _Disappear, so whoever hears of it finds no unit, and a
    // change to the map cannot upset the loop.
    for (auto& [actorKey, unit] : std::exchange(_dicProductUnit, {}))
        if (unit.Target()) _Disappear(actorKey, unit.Target());
}

void TokenProductFactory::SendLog(DefsValue::E_TokenLogType logType, int level, int cnt) const {
    using namespace DefsValue::LogToken;
    // The key is itself a format that takes the event's id and the level. The level has at least
    // two digits, so 7 becomes 07. As the key is chosen at run time, fmt::runtime is needed to
    // pass it.
    const char* key = logType == DefsValue::E_TokenLogType::Mission ? TOKEN_EVENT_MISSION : TOKEN_EVENT_REWARD;
    LogManager::ArrayEvent(TOKEN_EVENT_LOG, {{fmt::format(fmt::runtime(key), currEventID, fmt::format("{:02}", level)),
                                              std::to_string(cnt)}});
}

// Production

void TokenProductFactory::_UpdateTokenProductUnits() { _SetUnits(TravelerController::Instance()->GetTokenActorList()); }

void TokenProductFactory::_OnTravelersChange() {
    // New travelers get units only while tokens can be earned, not when just the shop is open.
    if (!_IsTutorialRunning() && _isInitEventSystem && IsEventPlaying()) _UpdateTokenProductUnits();
}

void TokenProductFactory::Execute(float elapsed) {
    if (!_isInitEventSystem) return;
    // The reset also clears _isInitEventSystem, so this happens once and later calls return at the
    // line above.
    if (!IsEventPlaying() && !IsEventShop()) return ResetEventDatas();
    if (_IsFirstAreaOpen()) _ExecuteUnits(elapsed);
}

// The actor makes no difference: every unit has the same terms.
ProductUnit::Terms TokenProductFactory::_TermsOf(int) const {
    const CSVData::ConstantData& c = CSVDataManager::Instance().constantData();
    float term = c.token_product_term, autoCollect = c.token_product_auto_collecting_rate;
    if (MoneyDataController::Instance()->TokenBoosting.IsBoosting()) {
        // The constant is a divisor: with a value of 2, a term of 20 seconds becomes 10.
        term *= 1 / float(c.token_boosting_reduce_product_term);
        autoCollect *= float(c.token_boosting_increase_auto_collecting_rate);
    }
    float rate = c.token_product_success_rate * 100 * SkillController::FactorOf(E_SkillEffectType::IncreaseTokenRate);
    // The rate is a share that becomes whole percent, rounded up and capped: 0.25 with a skill
    // factor of 1.1 gives 27.5 and thus 28.
    return {SkillController::FactorOf(E_SkillEffectType::IncreaseTokenSpeed) * term,
            std::min(int(std::ceil(rate)), 100), autoCollect, c.token_product_living_time};
}

Ref<Object> TokenProductFactory::_FindTarget(const Targets& busy) const {
    auto traveler = TravelerController::Instance()->GetEmptyTokenTraveler(busy);
    return traveler ? &traveler->object() : nullptr;
}

int TokenProductFactory::_DrawScale() const {
    const CSVData::ConstantData& c = CSVDataManager::Instance().constantData();
    // Here the skill raises the rate itself: 0.1 with a factor of 2 lets rolls up to 0.2 win.
    bool isBig =
        _Chance() <= SkillController::FactorOf(E_SkillEffectType::IncreaseBigTokenRate) * c.token_big_product_rate;
    // The scale is rounded up to a whole number, so 1.5 counts as 2.
    return isBig ? int(std::ceil(c.token_big_product_scale)) : 1;
}

void TokenProductFactory::_Appear(int actorKey, Ref<Object> target, int scale, bool bAutoCollect) {
    MessageSender::Instance().TravelTokenAppear(actorKey, currTokenItemID, target, scale, bAutoCollect);
}

void TokenProductFactory::_Collect(int actorKey, int scale) {
    MoneyDataController::Instance()->AcquireToken(actorKey, nullptr, scale);
}

void TokenProductFactory::_Disappear(int actorKey, Ref<Object> target) {
    MessageSender::Instance().TravelTokenDisappear(actorKey, target);
}
