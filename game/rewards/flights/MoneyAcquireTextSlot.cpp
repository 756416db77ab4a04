/*
 * Shows an amount with its icon at a point on the screen and sounds for it; everything is filled
 * in before Play starts it.
 */
#include "game/rewards/flights/MoneyAcquireTextSlot.h"

#include "game/data/rules/Icons.h"
#include "game/framework/localization/Phrase.h"
#include "game/framework/sound/SoundManager.h"

COMPONENT(MoneyAcquireTextSlot)

void MoneyAcquireTextSlot::Init(DefsValue::E_MoneyType moneyType, const BigInteger& value, Vec3 pixel, int param) {
    _icon->setSprite(DefsFunc::GetMoneyIcon(moneyType, param));
    _text->setText(Phrase::amount(value).text());
    _text->setStyle(moneyType == DefsValue::E_MoneyType::EventMaterial ? "earned-dark" : "earned");
    // Without a sound manager the amount still pops up, silently.
    if (auto sounds = SoundManager::Instance())
        for (const Asset<Template>& sound : moneyGetSounds) sounds->PlayEvent(sound);
    Play(pixel);
}
