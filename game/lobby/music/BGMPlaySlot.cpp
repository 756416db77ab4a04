/*
 * Fills a row of the play list from a track and handles its buttons. Whether the track is owned is
 * asked of LocalUserInfo each time, so one more Show is enough to turn the buy button into a play
 * button. Playing goes through the BGMPlayerUI above the row.
 */
#include "game/lobby/music/BGMPlaySlot.h"

#include "game/data/definitions/LogToken.h"
#include "game/data/tables/BGMData.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/LocalFont.h"
#include "game/lobby/music/BGMPlayerUI.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Price.h"
#include "game/rewards/screens/PayButton.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(BGMPlaySlot)

static Price priceOf(const CSVData::BGMData& track) { return {DefsValue::E_MoneyType::Ruby, track.buy_ruby}; }

void BGMPlaySlot::Show(Found<CSVData::BGMData> bgmData, bool isPlaying) {
    _bgmData = bgmData;
    icon->setSprite(ResourceManager::LoadSpriteFromAtlas(bgmData->icon_path, bgmData->icon_name));
    titleText->showPlain(bgmData->name);
    buyRubyObj->show(priceOf(*bgmData));
    needRubyTxt->showPlain("×{0}", bgmData->buy_ruby);
    buyRubyObj->object().setShown(!_IsOwned());
    playObj->setShown(_IsOwned() && !isPlaying);
    stopObj->setShown(_IsOwned() && isPlaying);
}

bool BGMPlaySlot::_IsOwned() const { return LocalUserInfo::Instance()->GetBgmData(_bgmData->id).open; }

void BGMPlaySlot::OnClickBtnPlay() { object().findAbove<BGMPlayerUI>()->OnPlay(_bgmData->id); }

void BGMPlaySlot::OnClickBtnBuyRuby() {
    if (_bgmData->buy_ruby <= 0 || _IsOwned()) return;
    // When the payment does not go through, the list is toggled, which closes it if it was open.
    if (!payOrOffer(priceOf(*_bgmData))) return object().findAbove<BGMPlayerUI>()->OnClickBtnPlayList();
    LocalUserInfo::Instance()->OpenBGM(_bgmData->id);
    // Comes after OpenBGM, because playing refreshes the list and the rows should then find the
    // track owned.
    OnClickBtnPlay();
    LogManager::SimpleEvent(DefsValue::LogToken::RUBY_USE_BGM_DIRECT);
}
