/*
 * Sets off the celebrations of the game one by one, with fixed amounts and the first rows of the
 * tables. onCreate goes offline and loads the texts, then onStart brings up the game, the flights
 * and a landmark, which the operations rely on. Some go through the reward functions, some send
 * messages for the effects alone, and the larger ones open the result screen.
 */
#include "tests/gallery/Rewards.h"

#include "engine/net/Transfer.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/data/tables/TravelerTagData.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/LandmarkElement.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/Localization.h"
#include "game/rewards/Rewards.h"
#include "game/rewards/flights/ItemAcquireIconEffectUI.h"
#include "game/rewards/flights/MoneyAcquireIconEffectUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(Rewards)

using DefsValue::E_MoneyType;
using DefsValue::E_RewardType;

static CSVDataManager& tables() { return CSVDataManager::Instance(); }

void Rewards::onCreate() {
    setOnline(false); // else the player would be logged in, and the game start anew
    Localization::Instance().Init();
}

void Rewards::onStart() {
    UIManager::Instance().startBackground->hide();
    UIManager::Instance().Show(E_UIType::UICameraEffect);
    CameraManager::Instance()->SyncData();
    GamePlayManager::Instance()->StartGame();
    moneyFlights->Init();
    itemFlights->Init();
    // Shared by build() and levelUp(), so its level carries over from one call to the next.
    _landmark = std::make_shared<LandmarkElement>();
    _landmark->Init(*tables().GetLandmarkData(1), 1);
}

void Rewards::speak(int language) { Localization::Instance().ChangeLocalizationLanguage(language); }

void Rewards::earn() { DefsFunc::GetReward(E_RewardType::Gold, 0, 903, true); }

void Rewards::find() {
    constexpr int acorn = 10001;
    MessageSender::Instance().ItemAcquireIconEffect(DefsValue::E_UnlockNoticeType::Item, acorn, {}, 5, true, 0, {});
}

void Rewards::produce() {
    MessageSender& sender = MessageSender::Instance();
    // Two units above the guest's origin, where both heart effects begin; the gold starts at the
    // kettle and the area's effect at the place.
    Vec3 overGuest = guest->transform().position() + Vec3{0, 2, 0};
    sender.HeartTouchEffect(overGuest, 2);
    sender.MoneyAcquireEffect(E_MoneyType::Heart, 12, overGuest, white);
    sender.MoneyAcquireEffect(E_MoneyType::Gold, 48200, kettle->transform().position(), white);
    sender.TravelAreaLevelUpEffectToWorld(place->transform().position());
    UIManager::Instance().AccureIncreaseAreaLevel(75);
}

void Rewards::invite(bool hasLetter) {
    const CSVData::TravelerData& row = *tables().GetTravelerData(1);
    UI::UIParamCommonResultData result;
    result.targetTr = guest;
    result.targetOffset = {0, 1, 0};
    // With a letter, the description and the first letter are joined by a line break into one
    // text.
    result.description =
        hasLetter ? Phrase::plain("{0}\n{1}", row.GetLocalDesc(), Phrase(row.GetLocalLetter(1))) : row.GetLocalDesc();
    result.icon = row.UiIcon();
    result.name = row.GetLocalName();
    // Goes through the tag table, not through the guest's own list, so the tags come in the
    // table's order, and one that the guest lists twice is still added once.
    for (const CSVData::TravelerTagData* tag : tables().TravelerTagData())
        if (std::ranges::count(row.like_tag, tag->id)) result.hashTagList.push_back(tag->local_name);
    UIManager::Instance().Show(E_UIType::CommonResultUI, result);
}

void Rewards::openArea() {
    const CSVData::TravelAreaData& row = *tables().GetTravelAreaData(1);
    UI::UIParamCommonResultData result;
    result.targetType = TargetViewTargetType::Travel;
    result.targetTr = place;
    result.description = row.local_manager_name;
    result.rewardList = {DefsFunc::CreateRewardInfo(E_RewardType::Ruby, 0, 5)};
    result.icon = row.GetIcon();
    result.name = row.GetLocalName();
    // The same list is handed to the reward function first and then, within the result, to the
    // screen.
    DefsFunc::GetRewardList(result.rewardList, true, true);
    UIManager::Instance().Show(E_UIType::CommonResultUI, result);
}

void Rewards::build() { LandmarkController::ShowResult(_landmark, kettle, false); }

void Rewards::levelUp() {
    LandmarkController::ShowResult(_landmark, kettle, true);
    // Raised only after the result was asked for, so each call passes on a level one higher than
    // the call before.
    _landmark->SetLevel(_landmark->Level() + 1);
}
