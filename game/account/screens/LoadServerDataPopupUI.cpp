/*
 * Shows the save of the server and that of the device side by side and hands the player's choice
 * to the callback that came with the popup. OnOpenStart fills both sides through the same _Show,
 * each with the other save to compare with. A click leads to a question, which warns more strongly
 * if the chosen save is behind, and only a yes closes the popup and calls back.
 */
#include "game/account/screens/LoadServerDataPopupUI.h"

#include "engine/device/Device.h"
#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/Amount.h"
#include "game/state/records/CloudRecords.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(LoadServerDataPopupUI)

using DataObject::CloudDataHelper;
using UI::SelectedSave;

static Phrase areaName(int id) {
    auto area = CSVDataManager::Instance().GetTravelAreaData(id);
    return area ? area->local_name : "local_deco_preset_not_data";
}

static int totalAreaLevel(const CloudDataHelper& save) {
    return LocalUserInfo::GetLocalTravelTotalLevel(save.Travel.TravelAreaList);
}

// A save without playedUntil falls back on the time of its last update.
static double lastPlayed(const CloudDataHelper& save) {
    return save.Ledger.playedUntil > 0 ? save.Ledger.playedUntil : save.User.lastUpdate;
}

static Phrase timeSincePlayed(double time) {
    auto seconds = int64_t(GameTimer::Instance().CurrentTime() - time);
    // Also catches a time ahead of this clock, where the difference is negative.
    if (seconds < 60) return "local_load_serverdata_played_now";
    return {"local_load_serverdata_played", Phrase::time(seconds, TimeStyle::OneUnit)};
}

void LoadServerDataPopupUI::_Show(const Side& side, const Save& save, const Save& other, const char* titleKey,
                                  const std::string& device) {
    // Bought and free ones are kept apart in the save but shown as one sum.
    BigInteger rubies = DataObject::amountOf(save.User.inappCash) + DataObject::amountOf(save.User.freeCash);
    side.title.showPlain("{0} ({1})", Phrase(titleKey), device);
    side.played.showPhrase(timeSincePlayed(lastPlayed(save)));
    // It takes a lead of more than 60 seconds, so saves of nearly the same time both go without
    // the mark, and the two sides can't have it together.
    side.newerMark.setShown(lastPlayed(save) > lastPlayed(other) + 60);
    side.lastArea.showPhrase(areaName(save.Travel.GetLastOpenedArea()));
    side.totalAreaLevel.showPlain("{0}", totalAreaLevel(save));
    side.travelers.showPlain("{0}", save.Traveler.Travelers.size());
    side.ruby.showPhrase(Phrase::count(rubies));
    side.gold.showPlain("{0}", DataObject::amountOf(save.User.gold));
    side.heart.showPlain("{0}", DataObject::amountOf(save.User.heart));

    // Travelers without a row in the table get no face, so there may be fewer faces than the
    // number above says.
    std::vector<Asset<Sprite>> faces;
    for (const auto& traveler : save.Traveler.Travelers)
        if (auto row = CSVDataManager::Instance().GetTravelerData(traveler.id)) faces.push_back(row->UiIcon());
    const int shown = std::min(int(faces.size()), 3);
    showSlots(*side.guests.children().front(), shown, [&](Object& face, int index) {
        // Takes the last ones and keeps their order: of 5 faces with 3 shown, index 0 to 2 give
        // faces 2, 3 and 4.
        face.get<Image>()->setSprite(faces[faces.size() - size_t(shown - index)]);
    });
}

void LoadServerDataPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto& data = *param.as<UI::UIParamServerData>();
    // Kept for the click, which compares the saves again.
    _cloudData = data.cloudData;
    _onSelect = data.onSelect;
    const Save local = LocalUserInfo::Instance()->GetCloudData();
    // The order must be that of the members of Side: most have the same type, so two that are
    // swapped would still compile.
    _Show({*cloudTitleTxt, *cloudPlayedTxt, *cloudLastAreaTxt, *cloudTotalAreaLevelTxt, *cloudRubyTxt,
           *cloudTravelersTxt, *cloudGoldTxt, *cloudHeartTxt, *cloudGuests, *cloudNewerMark},
          *_cloudData, local, "local_load_serverdata_cloud_title", _cloudData->User.deviceModel);
    _Show({*localTitleTxt, *localPlayedTxt, *localLastAreaTxt, *localTotalAreaLevelTxt, *localRubyTxt,
           *localTravelersTxt, *localGoldTxt, *localHeartTxt, *localGuests, *localNewerMark},
          local, *_cloudData, "local_load_serverdata_local_title", device().model());
}

/// Whether whoever takes it loses something, and gains nothing.
bool LoadServerDataPopupUI::_IsBehind(const Save& save, const Save& other) {
    // What counts as progress. Money is left out, as it also falls when it is spent.
    auto measures = [](const Save& of) {
        return std::array{totalAreaLevel(of), of.Quest.questId, of.Travel.GetLastOpenedArea(),
                          int(of.Traveler.Travelers.size())};
    };
    auto own = measures(save), others = measures(other);
    // One measure above the other save's is enough to be ahead. Levels of 10 against 12 with the
    // rest equal are behind; with a higher quest as well, they are not.
    bool isAhead = !std::ranges::equal(own, others, std::less_equal());
    // Saves of different users are not compared, and equal ones are not behind.
    return save.User.uuid == other.User.uuid && !isAhead && own != others;
}

Routine LoadServerDataPopupUI::OnClickDoSelectData(int dataType) {
    auto selected = SelectedSave(dataType);
    // Fetched anew, as the island may have changed since the popup opened.
    const Save local = LocalUserInfo::Instance()->GetCloudData();
    bool isServer = selected == SelectedSave::Server;
    const bool isBehind = isServer ? _IsBehind(*_cloudData, local) : _IsBehind(local, *_cloudData);
    // {1} is the bold warning that something gets lost, and it stands only in the text for a save
    // that is behind. The arguments are the same for both texts.
    const Phrase message = Phrase::plain(
        isBehind ? "{0}\n<b>{1}</b>\n{2}\n\n<b>{3}</b>" : "{0}\n{2}\n\n<b>{3}</b>",
        isServer ? Phrase("local_load_serverdata_select_server_alert")
                 : Phrase("local_load_serverdata_select_local_alert", local.User.deviceModel),
        Phrase("local_load_serverdata_select_common_alert1"), Phrase("local_load_serverdata_select_common_confirm"),
        Phrase("local_load_serverdata_select_common_alert2"));

    UI::UIParamCommonData question{.titleStr = "local_load_serverdata_title",
                                   .descStr = message,
                                   .buttonType = CommonPopupButtonType::TwoButtonType2,
                                   .confirmStr = "local_common_load",
                                   .isLoss = true};
    // After a no, the popup stays open and either save can still be chosen.
    if (!co_await ask(question)) co_return;
    Close();
    _onSelect(selected);
}
