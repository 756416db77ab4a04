#include "game/account/screens/LoadServerDataPopupUI.h"

#include "engine/device/Device.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/localization/TimeUnits.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/Amount.h"
#include "game/state/records/CloudRecords.h"
#include "game/ui/Words.h"

COMPONENT(LoadServerDataPopupUI)

using DataObject::CloudDataHelper;
using Pebblestone::NumericalFormatter;
using UI::SelectedSave;

static std::string choiceText(const std::string& key) { return Localization::Instance().GetLocalText(key); }

static std::string areaName(int id) {
    auto area = CSVDataManager::Instance().GetTravelAreaData(id);
    return choiceText(area ? area->local_name : "local_deco_preset_not_data");
}

static int totalAreaLevel(const CloudDataHelper& save) {
    return LocalUserInfo::GetLocalTravelTotalLevel(save.Travel.TravelAreaList);
}

static std::string timeSincePlayed(double time) {
    auto seconds = int64_t(GameTimer::Instance().CurrentTime() - time);
    if (seconds < 60) return choiceText("local_load_serverdata_played_now");
    return Localization::Instance().GetLocalTextFormat("local_load_serverdata_played",
                                                       {timeText(seconds, TimeStyle::OneUnit)});
}

void LoadServerDataPopupUI::_Show(const Side& side, const Save& save, const char* titleKey, const std::string& device) {
    BigInteger rubies = DataObject::amountOf(save.User.inappCash) + DataObject::amountOf(save.User.freeCash);
    side.title.setText(choiceText(titleKey) + " (" + device + ")");
    side.played.setText(timeSincePlayed(save.User.lastUpdate));
    side.lastArea.setText(areaName(save.Travel.GetLastOpenedArea()));
    side.totalAreaLevel.setText(std::to_string(totalAreaLevel(save)));
    side.travelers.setText(std::to_string(save.Traveler.Travelers.size()));
    side.ruby.setText(NumericalFormatter::Grouped(rubies.toText()));
    side.gold.setText(NumericalFormatter::FormatNumberString(save.User.gold));
    side.heart.setText(NumericalFormatter::FormatNumberString(save.User.heart));
}

void LoadServerDataPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto& data = *param.as<UI::UIParamServerData>();
    _cloudData = data.cloudData;
    _onSelect = data.onSelect;
    _Show({*cloudTitleTxt, *cloudPlayedTxt, *cloudLastAreaTxt, *cloudTotalAreaLevelTxt, *cloudRubyTxt,
           *cloudTravelersTxt, *cloudGoldTxt, *cloudHeartTxt},
          *_cloudData, "local_load_serverdata_cloud_title", _cloudData->User.deviceModel);
    _Show({*localTitleTxt, *localPlayedTxt, *localLastAreaTxt, *localTotalAreaLevelTxt, *localRubyTxt,
           *localTravelersTxt, *localGoldTxt, *localHeartTxt},
          LocalUserInfo::Instance()->GetCloudData(), "local_load_serverdata_local_title", device().model());
}

/// Whether whoever takes it loses something, and gains nothing.
bool LoadServerDataPopupUI::_IsBehind(const Save& save, const Save& other) {
    auto measures = [](const Save& of) {
        return std::array{totalAreaLevel(of), of.Quest.questId, of.Travel.GetLastOpenedArea(),
                          int(of.Traveler.Travelers.size())};
    };
    auto own = measures(save), others = measures(other);
    bool isAhead = !std::ranges::equal(own, others, std::less_equal());
    return save.User.uuid == other.User.uuid && !isAhead && own != others;
}

Routine LoadServerDataPopupUI::OnClickDoSelectData(int dataType) {
    const Localization& texts = Localization::Instance();
    auto selected = SelectedSave(dataType);
    const Save local = LocalUserInfo::Instance()->GetCloudData();
    bool isServer = selected == SelectedSave::Server;
    std::string message =
        isServer ? choiceText("local_load_serverdata_select_server_alert")
                 : texts.GetLocalTextFormat("local_load_serverdata_select_local_alert", {local.User.deviceModel});
    if (isServer ? _IsBehind(*_cloudData, local) : _IsBehind(local, *_cloudData))
        message += "\n<b>" + choiceText("local_load_serverdata_select_common_alert1") + "</b>";
    message += "\n" + choiceText("local_load_serverdata_select_common_confirm") + "\n\n<b>" +
               choiceText("local_load_serverdata_select_common_alert2") + "</b>";

    UI::UIParamCommonData question{.titleStr = choiceText("local_load_serverdata_title"),
                                   .descStr = message,
                                   .buttonType = CommonPopupButtonType::TwoButtonType2,
                                   .confirmStr = choiceText("local_common_load"),
                                   .cancelStr = choiceText("local_common_cancel")};
    if (!co_await ask(question)) co_return;
    Close();
    _onSelect(selected);
}
