#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameNewDay.h"
#include "game/social/SocialUserData.h"

#include <map>

namespace engine {
class Json;
}
namespace Message {
struct SocialManageMessage;
} // namespace Message
enum class Refusal;
enum class Urgency;

/// The player's name and picture, and all others whom the game has met since it started. Screens ask the server through
/// it; after a failure nothing has changed, and nobody is called back.
class SocialController : public GameController<SocialController>, public IGameNewDay {
public:
    FIELDS(SocialController)

    static constexpr int RANDOM_SEARCH_COOLTIME = 3; ///< seconds
    static constexpr int MAX_SOCIAL_BOOKMARK_COUNT = 20;

    void Init() override;
    void SyncData() override;
    void Release() override;
    void BeginDay() override;

    // The way in
    bool IsOpenContent() const { return _bOpenContent; }
    void CheckOpenContent();
    /// The friends, or first the question for a name.
    void OpenSocialContent();
    /// Loads the profile unless it is there.
    void CheckSocialInfos(Callback<void()> onReturnComplete, Refusal refusal = {});

    // The player
    const SocialUser& MySocialData() const { return _mySocialData; } ///< none until it is loaded
    bool IsRegistSocialData() const { return _mySocialData && !_mySocialData->UserTag().empty(); }
    static bool IsMe(const SocialUserData& user);
    /// The first name is free.
    Routine ChangeNickName(std::string nick_name);
    Routine ChangeProfileImg(int img_id);
    const std::vector<UserProfileImgData>& UserProfileImgList() const { return _listUserProfileImg; }
    const UserProfileImgData* GetProfileImgData(int id) const;
    static const UserProfileImgData& DefualtProfileImg();
    bool IsNewProfile() const;
    void ClearNewProfile();

    // Others
    SocialUser GetSocialUserData(int user_idx) const;
    /// The one record of that player, made or brought up to date.
    SocialUser UpdateSocialUserData(const WAS::Object::Social_UserTag& row);
    Routine SearchUser(std::string user_tag, Callback<void(SocialUsers)> onResultList);
    Routine SearchRndUser(Callback<void(SocialUsers)> onResultList);
    bool IsRandomSearchAble() const { return RandomSearchCoolTimeAmount() <= 0; }
    float RandomSearchCoolTimeAmount() const;                        ///< the share of the pause that is left
    SocialUsers& RandomSearchResult() { return _firstRandomSearch; } ///< who came with the profile

    // Bookmarks
    Routine AddBookmark(int user_idx);
    Routine DeleteBookmark(int user_idx);
    void ChangeBookMark(int user_idx, bool isBookMark);
    bool IsBookmarkUser(int user_idx) const;
    int GetBookmarkCount() const { return int(_dicBookmarkUserData.size()); }
    const SocialUsers& GetBookmarkList() const { return _dicBookmarkUserData; }

    // Help
    Routine LoadSocialInfos(Callback<void()> onReturnComplete, Refusal refusal = {});
    Routine LoadHelpMeList(Callback<void()> onReturnComplete);
    Routine LoadHelpMeListByCurrentRound(Callback<void()> onReturnComplete);
    const SocialUsers& GetHelpMeAllList() const { return _dicHelpMeUserData; }
    const SocialUsers& GetHelpMeCurrentRoundList() const { return _dicHelpMeRoundUserData; }
    int GetHelpMeCurrentRoundCount() const { return int(_dicHelpMeRoundUserData.size()); }
    void AddHelpUser(int user_idx);
    int HelpCount() const { return int(_dicMyHelpUserData.size()); } ///< whom the player has helped today

    // The hall of fame of the last season
    Routine LoadRanking(Urgency urgency, Callback<void()> onReturnComplete = {});
    const SocialUsers& GetRankingList() const { return _dicRankingData; }
    int GetMyRanking() const;        ///< 0 for one who is not in it
    int GetMyRankingByIndex() const; ///< -1 then

private:
    Routine _Register(std::string nick_name);
    Routine _Rename(std::string nick_name);
    void _PayForName();
    Routine _SendBookmark(int user_idx, bool isBookMark);
    void _OpenFriendsOrAskName();
    void _TakeMySocialData(const Json& row);
    void _TakeBookmarks(const Json& rows);
    SocialUsers _Users(const Json& rows); ///< each of them once
    void _SortProfileImgs();
    void _OnTravelersChange();
    /// Whichever screen is open.
    void _OnSocialManageMessage(const Message::SocialManageMessage& line);
    void _UpdateSocialAlarm();

    std::map<int, SocialUser> _dicAllUserData;
    SocialUsers _dicHelpMeUserData, _dicHelpMeRoundUserData, _dicBookmarkUserData, _dicMyHelpUserData, _dicRankingData;
    SocialUser _mySocialData;
    std::vector<UserProfileImgData> _listUserProfileImg;
    bool _bOpenContent = false;
    SocialUsers _firstRandomSearch;
    double _lastRandomSearchTime = 0;
    MessageListeners _messages;
};
