#pragma once

#include "engine/fields/Fields.h"

namespace DataObject {

/// The account, the money, and what belongs nowhere else. Amounts are decimal texts, times epoch seconds of the
/// server's clock.
struct User {
    int first_login = 0;   ///< 1 once the new player was given what everybody starts with
    uint32_t user_idx = 0; ///< by which the server knows the player
    std::string guid;      ///< the server's account
    std::string platformuserid;
    std::string prev_platformuserid;
    std::string legacyid;
    std::string uuid; ///< of the device
    std::string deviceModel;
    std::string deviceName;
    std::string nickName;
    int server_state = 0;  ///< of the account, as the server said at login
    std::string version;   ///< of the application that last ran with this
    std::string move_code; ///< moves the account to another device: it never leaves this one
    std::string reg_date;  ///< as the server writes it
    int oscode = 20;       ///< by which the server knows this client
    std::string gold;
    std::string heart;
    std::string token = "0";
    std::string inappCash = "0"; ///< rubies
    std::string freeCash = "0";
    std::string ticket;
    std::string inappDia; ///< copies of those in UserMoney
    std::string freeDia;
    std::string rainbowCoin;
    double firstLoginTime = 0;
    int checkRetention = 0;
    double lastUpdate = 0; ///< time away from the game counts from here
    double lastGiftGold = 0;
    int offlineReward = 0;
    bool isSetOfflineTreasure = false;
    double offlineTreasureTime = 0;
    double lastAttendanceTime = 0; ///< when the clock last saw a day change
    double boostingEndTime = 0;
    double boostingEndTime_Token = 0;
    double tokenAdsEndTime = 0;
    double photoMissionCooltime = 0;
    int pictureCount = 0;
    bool ads_optIn = true;
    bool isAgeRestrictedUser = true;
    double lastSaveServerTime = 0;
    bool isReview = false; ///< asked for a review once and for all
    bool isFreeDecoGacha = true;
    bool isNotDailyRequestSave = false; ///< set by earlier versions alone: the daily requests wait for their upload
    bool isFirstOpenDecoGachaUI = false;
    bool isFirstOpenGalleryUI = false;
    double galleryNewImageNumber = 0;
    double galleryRewardResetTime = 0;
    bool isGalleryReward = false;
    double healingPointResetTime = 0;
    std::string UserTag;
    std::string shop_ad_stamp_group_id = "1";
    std::string shop_ad_stamp_step = "1";
    int adPoint = 0;
    std::string savedAdPointStr = "0";    ///< read it through newAdPoint()
    std::string openBoxPointInfo = "0_0"; ///< points towards the next free box of a personal event, and boxes earned
    std::vector<std::string> eventStoryBookOpenList;
    bool isEndGetFernhollow2Reward = false;
    bool isBannerOneDayCheckToggleOn = false; ///< today
    bool isBuyOneDayPackage = false;
    bool isInviteSocialPopup = false;
    std::vector<std::string> oneDayPopupList; ///< popups hidden for today, and for good
    std::vector<std::string> everSeePopupList;
    int tokenEventID = 0;

    /// Points for ads, with those that earlier versions counted elsewhere.
    int newAdPoint();
    void setNewAdPoint(int points);
    double Get_Reg_Time() const; ///< 0 when it is unknown
    /// Takes over all by which servers know the player. A new User takes it away.
    void takeAccountOf(const User& other);

    FIELDS(User, first_login, user_idx, guid, platformuserid, prev_platformuserid, legacyid, uuid, deviceModel,
           deviceName, nickName, server_state, version, move_code, reg_date, oscode, gold, heart, token, inappCash,
           freeCash, ticket, inappDia, freeDia, rainbowCoin, firstLoginTime, checkRetention, lastUpdate, lastGiftGold,
           offlineReward, isSetOfflineTreasure, offlineTreasureTime, lastAttendanceTime, boostingEndTime,
           boostingEndTime_Token, tokenAdsEndTime, photoMissionCooltime, pictureCount, ads_optIn, isAgeRestrictedUser,
           lastSaveServerTime, isReview, isFreeDecoGacha, isNotDailyRequestSave, isFirstOpenDecoGachaUI,
           isFirstOpenGalleryUI, galleryNewImageNumber, galleryRewardResetTime, isGalleryReward, healingPointResetTime,
           UserTag, shop_ad_stamp_group_id, shop_ad_stamp_step, adPoint, savedAdPointStr, openBoxPointInfo,
           eventStoryBookOpenList, isEndGetFernhollow2Reward, isBannerOneDayCheckToggleOn, isBuyOneDayPackage,
           isInviteSocialPopup, oneDayPopupList, everSeePopupList, tokenEventID)
};

/// The money that the server keeps a copy of.
struct UserMoney {
    std::string inappDia;
    std::string freeDia;
    std::string rainbowCoin;

    FIELDS(UserMoney, inappDia, freeDia, rainbowCoin)
};

} // namespace DataObject
