#include "tests/gallery/Widgets.h"

#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shell/GamePlayManager.h"
#include "game/travelers/BaseActor.h"
#include "game/ui/UIManager.h"
#include "game/ui/effects/AlarmController.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(Widgets)

using DefsValue::E_MoneyType;
using DefsValue::E_RewardType;

static std::string text(const char* key) { return Localization::Instance().GetLocalText(key); }

void Widgets::onCreate() { Localization::Instance().Init(); }

void Widgets::onStart() {
    UIManager::Instance().startBackground->hide();
    UIManager::Instance().Show(E_UIType::UICameraEffect);
    GamePlayManager::Instance()->SyncGameData();
    GamePlayManager::Instance()->StartGame();

    MoneyDataController::Instance()->AddGold(1500, true);
    levelUpBtn->Init(E_MoneyType::Gold, {this, &Widgets::levelUp});
    levelUpBtn->GetButtonState()->SetValue(10);
    roofBtn->Init(E_MoneyType::Ruby, {});
    roofBtn->GetButtonState()->SetValue(20);
    threadBtn->Init(E_MoneyType::Gold, 10013, 3, {});
    threadBtn->GetButtonState()->SetValue(1200);

    rewards[0]->RewardInit(E_RewardType::Gold, 0, 1234567);
    rewards[1]->RewardInit(E_RewardType::Item, 10001, 25);
    rewards[2]->RewardInit(E_RewardType::Deco, 42, 1);
    rewards[3]->RewardInit(E_RewardType::RainbowCoin, 0, 3);
    Ref<NaviDotSystem> dots = offers->object().find<NaviDotSystem>();
    dots->InitNaviDat(4);
    offers->InitSlot(4, *offers->object().find("originItem"), dots, {this, &Widgets::fillOffer});
    speak(10);
}

void Widgets::speak(int language) {
    Localization::Instance().ChangeLocalizationLanguage(language);
    tags->Init({text("fox"), text("decorate"), text("save")});
    line->DoPrintManually(text("signText"));
}

void Widgets::fillOffer(Object& page, int index) {
    constexpr const char* animals[] = {"fox", "rabbit", "bear", "otter"};
    page.find("icon")->get<Image>()->setSprite(std::string("CharacterIcon/") + animals[index]);
    page.find("titleTxt")->get<LocalFont>()->SetLocalizedText(animals[index]);
}

void Widgets::levelUp() {
    MoneyDataController::Instance()->UseGold(10 * _level, true);
    levelUpBtn->GetButtonState()->SetValue(10 * ++_level);
}

void Widgets::earn(int amount) {
    for (E_MoneyType money : {E_MoneyType::Gold, E_MoneyType::Heart, E_MoneyType::Ruby})
        MessageSender::Instance().MoneyAcquireIconEffect(money, amount, {}, 5, true, true, money != E_MoneyType::Gold);
}

void Widgets::welcome() {
    page->hide();
    Ref<Object> guest = scenes().findFirst<Pebblestone::Actor::BaseActor>()->object().parent()->child("fox");
    MessageSender::Instance().MoneyAcquireEffect(E_MoneyType::Heart, 12,
                                                 guest->transform().position() + Vec3{0, 2.5f, 0}, white);
    UI::UIParamCommonResultData result;
    result.targetTr = guest;
    result.targetOffset = {0, 2, 0};
    result.description = text("signText");
    result.rewardList = {{.RewardType = E_RewardType::Gold, .RewardCount = 500}};
    result.icon = Asset<Sprite>::find("CharacterIcon/fox");
    result.name = text("fox");
    result.hashTagList = {text("decorate"), text("save")};
    UIManager::Instance().Show(E_UIType::CommonResultUI, result);
}

void Widgets::news() {
    AlarmController& alarms = GamePlayManager::Instance()->GameAlarmController();
    _news = _news ? 0 : 128;
    alarms.UpdateAlarm(E_AlarmType::Mail, _news, E_AlarmActiveInfo::Red);
    alarms.UpdateAlarm(E_AlarmType::Inventory, _news, E_AlarmActiveInfo::Blue);
    alarms.UpdateAlarm(E_AlarmType::Achievement, _news ? 3 : 0, E_AlarmActiveInfo::Red);
}
