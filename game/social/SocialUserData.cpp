/*
 * Builds a player's record from a server row and applies later changes to it. Tag and name go
 * through oneLine at creation, and so does a new name. The Change methods store their value and
 * call onUpdate, so whoever shows the record can redraw.
 */
#include "game/social/SocialUserData.h"

#include "engine/text/Characters.h"
#include "game/framework/localization/Localization.h"
#include "game/net/records/Social_UserTag.h"
#include "game/social/SocialController.h"
#include "game/ui/Words.h"

/// What another player wrote is one short line, and can't turn around what stands beside it.
static std::string oneLine(const std::string& written) {
    constexpr int mostLetters = 24;
    std::string line;
    int letters = 0;
    // The limit counts code points, not bytes. Steering characters are tested first and use up
    // none of it: of 30 characters with 2 that steer, the first 24 of the other 28 stay.
    for (const CodePoint& letter : codePoints(written))
        if (!steersText(letter.value) && letters++ < mostLetters) appendUtf8(line, letter.value);
    return line;
}

SocialUserData::SocialUserData(const WAS::Object::Social_UserTag& row, bool bookMark)
    : _isDeletedUser(row.tag_idx < 0)
    , _userIdx(row.user_idx)
    , _userTag(oneLine(row.tag))
    , _nickName(oneLine(row.name))
    , _bookMark(bookMark)
    , _profileImg(row.img_id)
    , _ver(row.ver)
    , _point(row.point)
    , _localLang(row.local)
    , _rankingPoint(row.ranking_point) {}

SocialUser SocialUserData::SetTokenEventRankUser(const WAS::Object::Social_UserTag& row, bool bookMark) {
    auto user = std::make_shared<SocialUserData>(row, bookMark);
    // The tag "-1" stands for a player without a name, who gets words in the current language
    // instead.
    if (row.tag != "-1") return user;
    user->_userTag.clear();
    user->_nickName =
        localText(SocialController::Instance()->IsMe(*user) ? "local_event_rank_me" : "local_event_rank_nameless");
    user->_profileImg = SocialController::DefualtProfileImg().Id;
    user->_localLang = Localization::Instance().currentLanguage;
    return user;
}

Asset<Sprite> SocialUserData::face() const {
    const UserProfileImgData* image = SocialController::Instance()->GetProfileImgData(_profileImg);
    return (image && !_isDeletedUser ? *image : SocialController::DefualtProfileImg()).sprite();
}

void SocialUserData::ChangeBookmark(bool bBookmark) {
    _bookMark = bBookmark;
    onUpdate();
}

void SocialUserData::ChangeNickName(const std::string& nickName, int local) {
    _nickName = oneLine(nickName);
    _localLang = local;
    onUpdate();
}

void SocialUserData::ChangeProfileImg(int profileImg) {
    // The new picture is stored first; onUpdate runs only if it differs from the old one.
    if (std::exchange(_profileImg, profileImg) != profileImg) onUpdate();
}

void SocialUserData::ChangeRankingPoint(int rankingPoint) {
    // Negative means not known yet, so 0 already counts as a value: -1 becomes 0, and a later 50
    // is ignored.
    if (_rankingPoint < 0) _rankingPoint = rankingPoint;
    onUpdate();
}

void SocialUserData::ChangeHelp(bool help) {
    _help = help;
    onUpdate();
}
