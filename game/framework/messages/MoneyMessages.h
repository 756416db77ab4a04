#pragma once

#include "engine/math/BigInteger.h"
#include "engine/math/Color.h"
#include "game/framework/Message.h"

enum class CameraEffectColorType : int;

namespace DefsValue {
enum class E_MoneyType : int;
enum class E_UnlockNoticeType : int;
} // namespace DefsValue

namespace Pebblestone::Actor {
class BaseActor;
}

namespace Message {

/// Gold (shown amount) changed.
struct ChangeGold : Coded<eMESSAGE_CODE::ChangeGold> {};

/// Hearts changed.
struct ChangeHeart : Coded<eMESSAGE_CODE::ChangeHeart> {};

/// Ruby changed (also posted by TravelerController after a paid invitation).
struct ChangeRuby : Coded<eMESSAGE_CODE::ChangeRuby> {};

/// Tickets changed.
struct ChangeTicket : Coded<eMESSAGE_CODE::ChangeTicket> {};

/// Move the gold display by value.
struct UpdateGold : Coded<eMESSAGE_CODE::UpdateGold> {
    BigInteger value;
};

/// Move the heart display by value; afterwards reports quest term NeedHeartScale.
struct UpdateHeart : Coded<eMESSAGE_CODE::UpdateHeart> {
    BigInteger value;
};

/// Refresh the ruby display.
struct UpdateRuby : Coded<eMESSAGE_CODE::UpdateRuby> {};

/// Refresh the ticket display.
struct UpdateTicket : Coded<eMESSAGE_CODE::UpdateTicket> {};

/// A VIP invitation ticket was added or used.
struct UpdateVipTicket : Coded<eMESSAGE_CODE::UpdateVipTicket> {};

/// Show a floating amount text at a world position (gold produced by a travel area, 1.5 above it; hearts
/// collected from a traveler, 2.5 above it).
struct MoneyAcquireEffect : Coded<eMESSAGE_CODE::MoneyAcquireEffect> {
    DefsValue::E_MoneyType moneyType{};
    BigInteger value;
    Vec3 vPosition;
    Color color;
};

/// Fly effectCount reward icons of a money type from a start position to its display;
/// isNotConvertStartPosition: the position is one in the effect layer; isUpdateMoney: the player has yet to be
/// credited with it; isEmptyText: no amount text; param: the event material id.
struct MoneyAcquireIconEffect : Coded<eMESSAGE_CODE::MoneyAcquireIconEffect> {
    Vec3 vStartPosition;
    DefsValue::E_MoneyType moneyType{};
    int effectCount = 0;
    int param = 0;
    BigInteger value;
    bool isNotConvertStartPosition = false;
    bool isUpdateMoney = false;
    bool isEmptyText = false;
    mutable bool isFlying = false; ///< a layer has taken it on, and will tell the counter when it arrives
};

/// Heart boosting began (or is found running when play resumes).
struct HeartBoostingStart : Coded<eMESSAGE_CODE::HeartBoostingStart> {};

/// Heart boosting ended.
struct HeartBoostingStop : Coded<eMESSAGE_CODE::HeartBoostingStop> {};

/// Token boosting began.
struct TokenBoostingStart : Coded<eMESSAGE_CODE::TokenBoostingStart> {};

/// Token boosting ended.
struct TokenBoostingStop : Coded<eMESSAGE_CODE::TokenBoostingStop> {};

/// A photo mission started.
struct PhotoMissionActive : Coded<eMESSAGE_CODE::PhotoMissionActive> {};

/// The photo mission ended.
struct PhotoMissionDeactive : Coded<eMESSAGE_CODE::PhotoMissionDeactive> {};

/// A heart icon was collected by touch (position 2.5 above the traveler; scale 1 or 2, the size of the heart).
struct HeartTouchEffect : Coded<eMESSAGE_CODE::HeartTouchEffect> {
    Vec3 vStartPosition;
    int scale = 0;
};

/// A token icon was collected by touch.
struct TokenTouchEffect : Coded<eMESSAGE_CODE::TokenTouchEffect> {
    Vec3 vStartPosition;
    int scale = 0;
};

/// Dia changed.
struct ChangeDia : Coded<eMESSAGE_CODE::ChangeDia> {};

/// Rainbow coins changed.
struct ChangeRainbowCoin : Coded<eMESSAGE_CODE::ChangeRainbowCoin> {};

/// Refresh the dia display.
struct UpdateDia : Coded<eMESSAGE_CODE::UpdateDia> {};

/// Move the token display by value (negative when spent).
struct UpdateToken : Coded<eMESSAGE_CODE::UpdateToken> {
    BigInteger value;
};

/// Refresh the rainbow-coin display.
struct UpdateRainbowCoin : Coded<eMESSAGE_CODE::UpdateRainbowCoin> {};

/// A traveler in view has a low happiness level (looked for only once tutorial 12 is cleared).
struct HappyLevelAlarmActive : Coded<eMESSAGE_CODE::HappyLevelAlarmActive> {
    Ref<Pebblestone::Actor::BaseActor> baseActor;
};

/// No such traveler any more.
struct HappyLevelAlarmDeactive : Coded<eMESSAGE_CODE::HappyLevelAlarmDeactive> {};

/// Fly the icon of an unlocked content or item (healing point, package and the other unlock kinds) from a
/// position after delay seconds, then call completeAction.
struct ItemAcquireIconEffect : Coded<eMESSAGE_CODE::ItemAcquireIconEffect> {
    int itemId = 0;
    DefsValue::E_UnlockNoticeType itemAcquireType{};
    Vec3 vStartPosition;
    int effectCount = 0;
    bool isNotConvertStartPosition = false;
    float delay = 0;
    Callback<void()> completeAction;
};

/// Play the coloured sparkle effect of the screen camera at a position (yellow for attendance and beginner-
/// quest rewards).
struct UICameraEffect : Coded<eMESSAGE_CODE::UICameraEffect> {
    CameraEffectColorType colorType{};
    Vec3 vStartPosition;
    bool isNotConvertStartPosition = false;
    float delay = 0;
};

} // namespace Message
