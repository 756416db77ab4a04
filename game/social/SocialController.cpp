/*
 * Holds what the player sees of others: helpers, bookmarks, search results and the hall of fame,
 * besides the player's own name and picture. Answers from the server pass through _Users or
 * UpdateSocialUserData, which keep one shared object per user in _dicAllUserData; the lists point
 * to these, so a change made once shows in each of them. LoadSocialInfos fills most of this, and
 * CheckSocialInfos calls it while the player's data is missing. Requests change local state after
 * the server has agreed, and a new name is paid for last.
 */
#include "game/social/SocialController.h"

#include "engine/store/Store.h"
#include "game/Version.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/Social_Bookmark.h"
#include "game/net/records/Social_ChangeImg.h"
#include "game/net/records/Social_ChangeName.h"
#include "game/net/records/Social_GetRndTags.h"
#include "game/net/records/Social_GetUserTag.h"
#include "game/net/records/Social_HelpInfoByRnds.h"
#include "game/net/records/Social_MakeTag.h"
#include "game/net/records/Social_Ranking.h"
#include "game/net/records/Social_UserTag.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Price.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

#include <algorithm>

COMPONENT(SocialController)

using WAS::Object::Social_UserTag;

static bool listsUser(const SocialUsers& users, int userIdx) {
    return std::ranges::any_of(users, [&](const SocialUser& user) { return user->UserIdx() == userIdx; });
}
static bool isUserRow(const Json& row) { return row.type() == Json::Type::Object; }

void SocialController::Init() {
    // Decides whether the social part is open, which the alarm depends on. The messages below keep
    // the alarm up to date afterwards.
    CheckOpenContent();
    _messages.Listen(eMESSAGE_CODE::TravelersChange, this, &SocialController::_OnTravelersChange);
    _messages.Listen(this, &SocialController::_OnSocialManageMessage);
    for (auto code : {eMESSAGE_CODE::UpdateSocialAlarm, eMESSAGE_CODE::ServerStateChange})
        _messages.Listen(code, this, &SocialController::_UpdateSocialAlarm);
}

void SocialController::SyncData() {
    _listUserProfileImg.clear();
    for (const auto* row : CSVDataManager::Instance().TravelerData())
        _listUserProfileImg.push_back({.Id = row->id,
                                       .IsHave = TravelerController::Instance()->IsHaveTraveler(row->id),
                                       .ImagePath = row->ui_icon_path,
                                       .ImageName = row->ui_icon_name});
    _SortProfileImgs();
    _UpdateSocialAlarm();
}

void SocialController::Release() {
    for (SocialUsers* users : {&_dicHelpMeUserData, &_dicHelpMeRoundUserData, &_dicBookmarkUserData,
                               &_dicMyHelpUserData, &_dicRankingData, &_firstRandomSearch})
        users->clear();
    _dicAllUserData.clear();
    // With this empty, the next CheckSocialInfos asks the server again.
    _mySocialData = nullptr;
    _listUserProfileImg.clear();
    _messages.StopListening();
}

void SocialController::BeginDay() {
    // The list and the marks on the users must be cleared together: AddHelpUser goes by the list,
    // but HealingPointController::Help goes by the mark, and a mark left over would refuse help on
    // the new day.
    for (const SocialUser& user : std::exchange(_dicMyHelpUserData, {})) user->ChangeHelp(false);
}

void SocialController::_UpdateSocialAlarm() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    // Something waits when the player has no tag yet or a season reward can be claimed. Neither
    // counts while the content is closed or the network is away, since nothing could be done about
    // it.
    const bool waits = _bOpenContent && WASServerClient::Instance().IsConnectNetwork() &&
                       (player.User.UserTag.empty() || player.IsCumulativeRewardCurrentStep());
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(E_AlarmType::Social, waits, E_AlarmActiveInfo::Red);
}

void SocialController::_OnSocialManageMessage(const Message::SocialManageMessage& line) { toastPhrase(line.Message); }

// The way in

void SocialController::CheckOpenContent() {
    _bOpenContent = LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_DECO_END);
    _UpdateSocialAlarm();
    MessageSender::Instance().CheckSocialOpenContent();
}

void SocialController::OpenSocialContent() {
    if (!_bOpenContent) return;
    Callback<void()> open{this, &SocialController::_OpenFriendsOrAskName};
    // A registered player gets a fresh list of helpers first. For others the social data is
    // fetched if missing, as it may show that they have a name after all; which window opens is
    // therefore decided after the answer.
    if (IsRegistSocialData())
        LoadHelpMeList(open);
    else
        CheckSocialInfos(open);
}

void SocialController::_OpenFriendsOrAskName() {
    UIManager::Instance().Show(IsRegistSocialData() ? E_UIType::SocialManageUI : E_UIType::NickNameUI);
}

void SocialController::CheckSocialInfos(Callback<void()> onReturnComplete, Refusal refusal) {
    // Calls back at once when the data is there. Otherwise the callback waits for the answer, and
    // does not come if the request fails.
    if (_mySocialData)
        onReturnComplete();
    else
        LoadSocialInfos(onReturnComplete, refusal);
}

// The player

void SocialController::_TakeMySocialData(const Json& row) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // The server has no row for the player. A record with just the user's number is kept, so that
    // CheckSocialInfos does not ask again each time.
    if (!isUserRow(row)) {
        _mySocialData = std::make_shared<SocialUserData>(player.User.user_idx);
        return;
    }
    auto mine = fromJson<Social_UserTag>(row);
    _mySocialData = std::make_shared<SocialUserData>(mine, false);
    player.User.UserTag = mine.tag;
    // The server's count replaces the saved one. If rewardRound is 5 here and last_rnds is 7, the
    // round below becomes 8, the first for which GetHealingPointReward claims points again.
    player.HealingPoint.lastRound = mine.last_rnds;
    player.HealingPoint.cumulativeHealingPoint = mine.point;
    // An older copy of the island is behind, and would harvest rounds that bring nothing any more.
    if (player.HealingPoint.rewardRound < mine.last_rnds) player.HealingPoint.rewardRound = mine.last_rnds + 1;
    player.SaveLocalUserData();
    player.SaveHealingPointData();
    // Settles a renaming whose answer was lost. _mySocialData must already hold the server's name,
    // because that is what the requested one is compared with.
    _PayForName();
    MessageSender::Instance().UpdateSocialAlarm();
}

Routine SocialController::ChangeNickName(std::string nick_name) {
    if (!co_await serverAnswers()) co_return;
    // One window serves both cases: a player with a name renames for a fee, one without registers
    // for nothing.
    IsRegistSocialData() ? _Rename(nick_name) : _Register(nick_name);
}

Routine SocialController::_Register(std::string nick_name) {
    WAS::Object::Social_MakeTag request;
    request.name = nick_name;
    request.local = Localization::Instance().currentLanguage;
    request.ver = gameVersion;
    Reply reply = co_await askServer(WAS::ServerAPI::SOCIAL_MAKE_TAG, request);
    if (!reply) co_return;
    UIManager::Instance().Close(E_UIType::NickNameUI);
    // The answer is taken in like that of LoadSocialInfos. The social window opens if the player
    // counts as registered after it.
    _TakeMySocialData(reply["user_tag"]);
    if (IsRegistSocialData()) UIManager::Instance().Show(E_UIType::SocialManageUI);
}

static Price renamingFee() {
    return {DefsValue::E_MoneyType::Ruby, CSVDataManager::Instance().constantData().nickname_change_fee};
}

/// The key of a name that was asked for. The answer may get lost, or the game end before it: then the name is
/// paid for as soon as the server says that the player has it.
static constexpr const char* unpaidName = "unpaidName";

void SocialController::_PayForName() {
    const std::string asked = store().text(unpaidName);
    // Removed before the payment, so one request cannot be charged twice.
    store().remove(unpaidName);
    // Nothing is paid if no name was asked for or the server's name is a different one. The
    // payment stands last, so money is touched after both checks have passed.
    if (asked.empty() || asked != _mySocialData->UserName() || !pay(renamingFee())) return;
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::Social, DefsValue::E_RewardType::None, 0,
                                                    "NickNameChange", renamingFee().logged(), "0");
}

Routine SocialController::_Rename(std::string nick_name) {
    // Checks the money without taking it. The fee is due in _PayForName, once the server has
    // accepted the name.
    if (!canPayOrOffer(renamingFee())) co_return;
    WAS::Object::Social_ChangeName request;
    request.name = nick_name;
    request.local = Localization::Instance().currentLanguage;
    // Must be stored before the request goes out. If the answer never comes, _TakeMySocialData
    // finds the name at the next load and the fee is still paid.
    store().set(unpaidName, nick_name);
    // Release may have cleared the player's data while the answer was on its way.
    if (!co_await askServer(WAS::ServerAPI::SOCIAL_CHANGE_NAME, request) || !_mySocialData) co_return;
    // The player may exist twice, as _mySocialData and as a row met in a list such as the hall of
    // fame. Both need the new name; the second is null if no list has brought it.
    for (const SocialUser& me : {_mySocialData, GetSocialUserData(_mySocialData->UserIdx())})
        if (me) me->ChangeNickName(nick_name, request.local);
    // Comes after the change above, since it compares the requested name with the one in
    // _mySocialData.
    _PayForName();
    UIManager::Instance().Close(E_UIType::NickNameUI);
}

Routine SocialController::ChangeProfileImg(int img_id) {
    if (!co_await serverAnswers()) co_return;
    WAS::Object::Social_ChangeImg request;
    request.img_id = img_id;
    if (!co_await askServer(WAS::ServerAPI::SOCIAL_CHANGE_IMG, request) || !_mySocialData) co_return;
    // Here too the player's own record and the one shared by the lists must agree.
    for (const SocialUser& me : {_mySocialData, GetSocialUserData(_mySocialData->UserIdx())})
        if (me) me->ChangeProfileImg(img_id);
    MessageSender::Instance().ChangeMyProfileImg();
}

const UserProfileImgData* SocialController::GetProfileImgData(int id) const {
    auto found = std::ranges::find(_listUserProfileImg, id, &UserProfileImgData::Id);
    // The pointer reaches into the list and must not be kept: SyncData and Release clear the list,
    // and a change of travelers sorts it anew.
    return found == _listUserProfileImg.end() ? nullptr : &*found;
}

const UserProfileImgData& SocialController::DefualtProfileImg() {
    static const UserProfileImgData unknown{.Id = -999, .ImagePath = "CharacterIcon", .ImageName = "Qev_Unknown"};
    return unknown;
}

bool SocialController::IsNewProfile() const {
    return std::ranges::any_of(_listUserProfileImg, &UserProfileImgData::IsNew);
}

void SocialController::ClearNewProfile() {
    for (UserProfileImgData& image : _listUserProfileImg) image.IsNew = false;
}

void SocialController::_SortProfileImgs() {
    // Pictures the player has come first, as false sorts before true, and both groups run by
    // rising id.
    std::ranges::sort(_listUserProfileImg, {}, [](const auto& image) { return std::pair(!image.IsHave, image.Id); });
}

void SocialController::_OnTravelersChange() {
    for (UserProfileImgData& image : _listUserProfileImg) {
        const bool isHave = TravelerController::Instance()->IsHaveTraveler(image.Id);
        // A picture becomes new when its traveler is gained and stays so until ClearNewProfile. It
        // loses the mark if the traveler is gone. The old IsHave is needed here, so it is
        // overwritten afterwards.
        image.IsNew = isHave && (image.IsNew || !image.IsHave);
        image.IsHave = isHave;
    }
    _SortProfileImgs();
}

// Others

bool SocialController::IsMe(const SocialUserData& user) {
    return uint32_t(user.UserIdx()) == LocalUserInfo::Instance()->User.user_idx;
}

SocialUser SocialController::GetSocialUserData(int user_idx) const {
    auto found = _dicAllUserData.find(user_idx);
    return found == _dicAllUserData.end() ? nullptr : found->second;
}

SocialUser SocialController::UpdateSocialUserData(const Social_UserTag& row) {
    // Creates an empty entry for an unknown user, which the next line fills. A known user is
    // updated in place, so pointers in the lists stay valid and the marks for bookmark and help
    // are not reset.
    SocialUser& user = _dicAllUserData[row.user_idx];
    if (!user) return user = std::make_shared<SocialUserData>(row, false);
    user->ChangeNickName(row.name, row.local);
    user->ChangeProfileImg(row.img_id);
    user->ChangeRankingPoint(row.ranking_point);
    return user;
}

SocialUsers SocialController::_Users(const Json& rows) {
    SocialUsers users;
    for (const Json& json : rows.items()) {
        auto row = fromJson<Social_UserTag>(json);
        // Rows that are not objects are skipped and a repeated user is taken once. The order of
        // the server is kept.
        if (isUserRow(json) && !listsUser(users, row.user_idx)) users.push_back(UpdateSocialUserData(row));
    }
    return users;
}

Routine SocialController::SearchUser(std::string user_tag, Callback<void(SocialUsers)> onResultList) {
    if (!co_await serverAnswers()) co_return;
    WAS::Object::Social_GetUserTag request;
    request.tag = user_tag;
    Reply reply = co_await askServer(WAS::ServerAPI::SOCIAL_GET_USER_TAG, request);
    if (!reply) co_return;
    SocialUsers found;
    // A tag that nobody has still calls back, with an empty list. A failed request does not call
    // back.
    if (isUserRow(reply["user_tag"]))
        found.push_back(UpdateSocialUserData(fromJson<Social_UserTag>(reply["user_tag"])));
    onResultList(found);
}

Routine SocialController::SearchRndUser(Callback<void(SocialUsers)> onResultList) {
    if (!IsRandomSearchAble() || !co_await serverAnswers()) co_return;
    Reply reply = co_await askServer(WAS::ServerAPI::SOCIAL_RND_TAGS, WAS::Object::Social_GetRndTags());
    if (!reply) co_return;
    // The waiting time starts with an answer, so a failed search may be repeated at once.
    _lastRandomSearchTime = GameTimer::Instance().CurrentTime();
    onResultList(_Users(reply["user_tags"]));
}

float SocialController::RandomSearchCoolTimeAmount() const {
    double since = GameTimer::Instance().CurrentTime() - _lastRandomSearchTime;
    // The share of the waiting time still to go: 1 right after a search, 0.5 at half time, 0 when
    // the next is allowed. The clamp keeps it there long afterwards, and at 1 if the clock has
    // gone back.
    return float(1 - std::clamp(since / RANDOM_SEARCH_COOLTIME, 0.0, 1.0));
}

// Bookmarks

bool SocialController::IsBookmarkUser(int user_idx) const { return listsUser(_dicBookmarkUserData, user_idx); }

Routine SocialController::AddBookmark(int user_idx) {
    if (IsBookmarkUser(user_idx)) co_return;
    // The limit is checked before the server is asked, and a full list is answered with a message
    // instead of a request.
    if (GetBookmarkCount() < MAX_SOCIAL_BOOKMARK_COUNT)
        co_await _SendBookmark(user_idx, true);
    else
        MessageSender::Instance().SocialManageMessage("local_social_full_bookmark");
}

Routine SocialController::DeleteBookmark(int user_idx) {
    if (IsBookmarkUser(user_idx)) co_await _SendBookmark(user_idx, false);
}

Routine SocialController::_SendBookmark(int user_idx, bool isBookMark) {
    if (!co_await serverAnswers()) co_return;
    WAS::Object::Social_Bookmark request;
    request.bookmark_user_idx = user_idx;
    const char* api = isBookMark ? WAS::ServerAPI::SOCIAL_NEW_BOOKMARK : WAS::ServerAPI::SOCIAL_DELETE_BOOKMARK;
    // Without the server's consent the list stays as it was.
    if (!co_await askServer(api, request)) co_return;
    ChangeBookMark(user_idx, isBookMark);
    toast(isBookMark ? "local_social_add_bookmark" : "local_social_remove_bookmark");
}

void SocialController::ChangeBookMark(int user_idx, bool isBookMark) {
    SocialUser user = GetSocialUserData(user_idx);
    // The user must have come in through an earlier answer. A repeated call with the same value
    // stops here, without messages or progress in the quest.
    if (!user || user->IsBookMark() == isBookMark) return;
    // Compares pointers, which works because a user has one shared object. Erasing first keeps a
    // user from being listed twice.
    std::erase(_dicBookmarkUserData, user);
    if (isBookMark) _dicBookmarkUserData.push_back(user);
    user->ChangeBookmark(isBookMark);
    MessageSender::Instance().ChangeBookmark(user_idx, isBookMark);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::RegisterInterestFriend, 0);
}

void SocialController::_TakeBookmarks(const Json& rows) {
    for (const SocialUser& user : _Users(rows)) {
        // Bookmarks the server already knows are added quietly, without the message and quest of
        // ChangeBookMark. Those missing from the rows are not removed.
        if (!IsBookmarkUser(user->UserIdx())) _dicBookmarkUserData.push_back(user);
        user->ChangeBookmark(true);
    }
}

// Help

Routine SocialController::LoadSocialInfos(Callback<void()> onReturnComplete, Refusal refusal) {
    Reply reply = co_await askServer(WAS::ServerAPI::SOCIAL_INFO, WAS::Object::BaseRequest(), refusal);
    if (!reply) co_return;
    // An absent key leaves the player's data alone. A key that is there without an object means
    // that the player has no name yet.
    if (reply.json.has("user_tag")) _TakeMySocialData(reply["user_tag"]);
    // Helpers are added to those known, whereas LoadHelpMeList replaces them.
    for (const SocialUser& user : _Users(reply["behelped_infos"]))
        if (!listsUser(_dicHelpMeUserData, user->UserIdx())) _dicHelpMeUserData.push_back(user);
    _TakeBookmarks(reply["bookmarks"]);
    // _Users runs first and enters the users in _dicAllUserData. AddHelpUser looks them up there
    // and would ignore unknown ones.
    for (const SocialUser& user : _Users(reply["help_record"])) AddHelpUser(user->UserIdx());
    // The same answer brings a first set of random users, so it starts the waiting time like a
    // search.
    _firstRandomSearch = _Users(reply["user_tags"]);
    _lastRandomSearchTime = GameTimer::Instance().CurrentTime();
    onReturnComplete();
}

Routine SocialController::LoadHelpMeList(Callback<void()> onReturnComplete) {
    Reply reply = co_await askServer(WAS::ServerAPI::SOCIAL_GET_BE_HELPED_INFOS, WAS::Object::BaseRequest());
    if (!reply) co_return;
    // If the key is missing, the old list stays and the callback still runs.
    if (reply.json.has("behelped_infos")) _dicHelpMeUserData = _Users(reply["behelped_infos"]);
    onReturnComplete();
}

Routine SocialController::LoadHelpMeListByCurrentRound(Callback<void()> onReturnComplete) {
    WAS::Object::Social_HelpInfoByRnds request;
    // The round to be harvested next, so the list holds those who have helped with the present
    // plant.
    request.rnds = LocalUserInfo::Instance()->HealingPoint.rewardRound;
    Reply reply = co_await askServer(WAS::ServerAPI::SOCIAL_GET_BE_HELPED_INFOS_BY_RNDS, request);
    if (!reply) co_return;
    if (reply.json.has("behelped_infos")) _dicHelpMeRoundUserData = _Users(reply["behelped_infos"]);
    onReturnComplete();
}

void SocialController::AddHelpUser(int user_idx) {
    SocialUser user = GetSocialUserData(user_idx);
    // Help for an unknown user is dropped, and a second entry for the same one would count twice
    // against the daily number.
    if (!user || listsUser(_dicMyHelpUserData, user_idx)) return;
    _dicMyHelpUserData.push_back(user);
    user->ChangeHelp(true);
}

// The hall of fame

Routine SocialController::LoadRanking(Urgency urgency, Callback<void()> onReturnComplete) {
    Reply reply = co_await fetch(WAS::ServerAPI::SOCIAL_GET_LAST_SEASON_HALLFAME, WAS::Object::Social_Ranking(),
                                 Refusal::Told, urgency);
    if (!reply) co_return;
    // Cleared after the answer has come, so a failed request leaves the old ranking on show.
    _dicRankingData.clear();
    // Equal points share a rank and the next one skips ahead: 90, 80, 80, 70 give 1, 2, 2, 4. This
    // relies on the server sending the rows by falling points.
    int place = 0, rank = 1, pointsAbove = 0;
    for (const Json& json : reply["hallfame"].items()) {
        auto row = fromJson<Social_UserTag>(json);
        if (++place > 1 && row.ranking_point < pointsAbove) rank = place;
        pointsAbove = row.ranking_point;
        // A repeated user keeps the first rank, but the row has already counted as a place.
        if (listsUser(_dicRankingData, row.user_idx)) continue;
        _dicRankingData.push_back(UpdateSocialUserData(row));
        _dicRankingData.back()->SetRanking(rank, row.ranking_point);
    }
    onReturnComplete();
}

int SocialController::GetMyRankingByIndex() const {
    auto mine = std::ranges::find_if(_dicRankingData, [](const SocialUser& user) { return IsMe(*user); });
    // This is the position in the list, from 0, and -1 if the player is not in it. With ties it
    // differs from the rank: the third row of 90, 80, 80 has index 2 and rank 2.
    return mine == _dicRankingData.end() ? -1 : int(mine - _dicRankingData.begin());
}

int SocialController::GetMyRanking() const {
    int index = GetMyRankingByIndex();
    // 0 means unranked, as ranks start at 1.
    return index < 0 ? 0 : _dicRankingData[size_t(index)]->Ranking();
}
