#pragma once

#include "game/social/UserProfileImgData.h"

namespace WAS::Object {
struct Social_UserTag;
}

/// A player as others know them. All lists that show one share the record.
class SocialUserData {
public:
    SocialUserData(const WAS::Object::Social_UserTag& row, bool bookMark);
    /// A player of whom only the number is known.
    explicit SocialUserData(int userIdx)
        : _userIdx(userIdx) {}
    /// Makes one for the ranking of an event, where players without a name stand, too.
    static std::shared_ptr<SocialUserData> SetTokenEventRankUser(const WAS::Object::Social_UserTag& row, bool bookMark);

    bool IsDeletedUser() const { return _isDeletedUser; }
    int UserIdx() const { return _userIdx; }
    const std::string& UserTag() const { return _userTag; }
    const std::string& UserName() const { return _nickName; }
    int LocalLang() const { return _localLang; }
    int ProfileImg() const { return _profileImg; }
    const std::string& Ver() const { return _ver; }
    int Point() const { return _point; }
    int RankingPoint() const { return _rankingPoint; }
    int Ranking() const { return _ranking; }
    bool IsBookMark() const { return _bookMark; }
    bool IsHelp() const { return _help; } ///< the player has helped them today
    /// A stand-in for one who has left, or whose picture this version lacks.
    Asset<Sprite> face() const;

    void ChangeBookmark(bool bBookmark);
    void ChangeNickName(const std::string& nickName, int local);
    void ChangeProfileImg(int profileImg);
    void ChangeRankingPoint(int rankingPoint); ///< only the first counts
    void ChangeHelp(bool help);
    /// Keeps a rank with the points that have earned it, which are others after each season.
    void SetRanking(int ranking, int points) { _ranking = ranking, _rankingPoint = points; }

    Callback<void()> onUpdate; ///< of whoever has shown it last

private:
    bool _isDeletedUser = false;
    int _userIdx = 0;
    std::string _userTag, _nickName;
    bool _bookMark = false;
    int _profileImg = 0;
    std::string _ver;
    int _point = 0, _localLang = 0;
    bool _help = false;
    int _rankingPoint = -1, _ranking = 0;
};

using SocialUser = std::shared_ptr<SocialUserData>;
using SocialUsers = std::vector<SocialUser>;
