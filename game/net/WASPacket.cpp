/*
 * Carries one request from its making to its end. Rcv takes a reply that could be read and sorts
 * it by the server's error code, while Error ends a request without one. Both pass the outcome to
 * the sender through _Answer, whose result says whether the player still has to be told. Some
 * codes are dealt with here alone, by a popup, a toast or a new session, and the sender's callback
 * is not run for them.
 */
#include "game/net/WASPacket.h"

#include "game/data/rules/ServerErrors.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/ServerAPI.h"
#include "game/net/ServerPopups.h"
#include "game/net/WASServerClient.h"
#include "game/net/WAS_ERROR_CODE.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/words/Holds.h"

namespace WAS {

static void tellError(const std::string& code, Callback<void()> confirmed) {
    TellFromServer("local_server_error_title", {"local_server_error_desc", code}, std::move(confirmed));
}

static void tellDeleted() {
    TellFromServer("local_server_error_title",
                   Phrase::plain("{0}\n{1}", Phrase("local_withdrawal_social_user_notice"),
                                 Phrase("local_withdrawal_login_error_desc")),
                   [] { Main::Instance().DoLocalDeleteAndRestart(false); });
}

/// The points of this round were counted before; the next harvest is for the next one.
static void skipHealingRound() {
    // With lastRound 4 the rewardRound becomes 5, so round 4 is not claimed again.
    auto& healing = LocalUserInfo::Instance()->HealingPoint;
    healing.rewardRound = healing.lastRound + 1;
    LocalUserInfo::Instance()->SaveHealingPointData();
    MentionFromServer("local_common_server_error_restart");
}

/// Whoever opens the game only to hear that another device goes on has not played this copy since.
static void giveWay() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto game = GamePlayManager::Instance();
    // The later of the last save and the last pause counts; without a running game the pause is 0
    // and the save decides.
    player.GiveWay(std::max(player.User.lastSaveServerTime, game ? game->PausedTime() : 0));
}

// Urgency settles two things here: only Awaited puts up a cover, and only Log gets a count of 1.
// DecreaseRetryCount lowers the count before testing it, so 3 allows two more posts after the
// first (2, 1, then 0), and 1 allows none.
WASPacket::WASPacket(std::string server_api, Write write, Answered answered, Urgency urgency)
    : _server_api(std::move(server_api))
    , write(std::move(write))
    , urgency(urgency)
    , _cover(urgency == Urgency::Awaited ? showWaiting() : Hold())
    , _retryCount(urgency == Urgency::Log ? 1 : 3)
    , _answered(std::move(answered)) {}

bool WASPacket::_Answer(const Reply& reply) {
    // The cover goes first, so that whatever the callback shows is not beneath it.
    _cover.release();
    return _answered(reply);
}

void WASPacket::Error(ErrorType type) {
    // The order of the tests matters: a WasError never reaches the callback here, any other error
    // always does, and the popup comes only if the callback returned false and the player was
    // waiting.
    if (type != ErrorType::WasError && !_Answer({}) && urgency == Urgency::Awaited) TellNoNetwork({});
}

void WASPacket::Rcv(const Json& reply) {
    if (reply.isNone()) {
        // The result is ignored, because an empty reply ends in a restart whatever the sender
        // makes of it.
        _Answer({});
        return tellError(DefsFunc::GetApiErrorCode(_server_api), StartOver);
    }
    switch (WAS_ERROR_CODE(reply["err"].integer())) {
    case WAS_ERROR_CODE::SUCCEED:
        // The clock is set before the callback runs, so that the sender can already rely on the
        // server's time.
        if (reply.has("server_time")) GameTimer::Instance().StartServerTime(reply["server_time"].text());
        _Answer({reply, true});
        return;
    case WAS_ERROR_CODE::SERVER_UNDER_MAINTENANCE:
        return TellFromServer("local_check_server_title", "local_check_server_desc", LeaveGame);
    case WAS_ERROR_CODE::DATA_FAIL: return TellNetworkUnstable(StartOver);
    case WAS_ERROR_CODE::DELETED_USER:
        tellDeleted();
        // The player has been told by now, so the callback's result does not matter.
        _Answer({reply});
        return;
    case WAS_ERROR_CODE::SOCIAL_HELP_FRIEND_HELP_MAX:
        return MentionFromServer("local_social_error_help_friend_help_max");
    case WAS_ERROR_CODE::SOCIAL_HELP_FRIEND_ALREADY: return MentionFromServer("local_social_error_help_friend_already");
    case WAS_ERROR_CODE::SOCIAL_HELP_FRIEND_DAY_MAX: return MentionFromServer("local_social_error_help_friend_day_max");
    case WAS_ERROR_CODE::SOCIAL_HEALING_POINT_REWARD_ALREADY: return skipHealingRound();
    case WAS_ERROR_CODE::DUPLICATE_LOGIN:
        // Done before the popup, since confirming that closes the game.
        giveWay();
        return TellFromServer("local_server_error_title", "local_server_error_duplicate", LeaveGame);
    case WAS_ERROR_CODE::SESSION_EXPIRED:
        // Only the first expiry leads to a new session, and the sender hears nothing yet. A
        // request that was renewed before, or that asks for the session itself, goes on to the
        // general refusal below.
        if (!isRenewed && _server_api != ServerAPI::NEW_SESSION) return WASServerClient::Instance().UpdateSession();
        break;
    case WAS_ERROR_CODE::DISK_FULL: // what is played meanwhile stays on the device, and goes up later
        if (!_Answer({reply})) TellFromServer("local_server_error_title", "local_server_error_full");
        return;
    default: break;
    }
    // For codes without a case of their own. The empty callback lets the player dismiss the popup
    // and play on, unlike the empty reply above, which starts the game over.
    if (!_Answer({reply})) tellError(reply["err"].text(), {});
}

} // namespace WAS
