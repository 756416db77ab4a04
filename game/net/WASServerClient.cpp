/*
 * Sends requests to the web server one at a time and watches the connection. _Queue sorts packets
 * by urgency, NextPacket moves the front one into _currentPacket, and _Exchange sends it, hands it
 * the outcome and calls NextPacket again. While _currentPacket is set, new packets wait. An
 * expired session is renewed through the same queue. Pings go out beside it, and during play
 * onFrame polls the network and logs in when needed.
 */
#include "game/net/WASServerClient.h"

#include "engine/math/Secure.h"
#include "engine/net/Transfer.h"
#include "engine/object/Guard.h"
#include "game/framework/MessageSender.h"
#include "game/framework/developer/Debug.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/DeviceKey.h"
#include "game/net/IslandOwner.h"
#include "game/net/ServerAPI.h"
#include "game/net/ServerInfo.h"
#include "game/net/ServerPopups.h"
#include "game/net/records/NewSession.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/shop/InAppManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/words/Holds.h"

COMPONENT(WASServerClient)

// Requests

bool WASServerClient::IsPacketQueue() const {
    // _Queue keeps the most urgent in front, so the front one speaks for all behind it.
    return !_packetList.empty() && _packetList.front()->urgency > Urgency::Log;
}

void WASServerClient::_Queue(Packet packet) {
    // Equals keep their order: with urgencies 3, 2, 1 waiting, a new 2 lands between the 2 and the
    // 1.
    auto isLessUrgent = [&](const Packet& other) { return other->urgency < packet->urgency; };
    _packetList.insert(std::ranges::find_if(_packetList, isLessUrgent), packet);
    if (!_currentPacket) NextPacket();
}

void WASServerClient::NextPacket() {
    if (_packetList.empty()) return;
    _currentPacket = _packetList.front();
    _packetList.pop_front();
    _Exchange(_currentPacket);
}

// Asked for when a packet goes out, not when it is queued, so one that waited through a renewal
// carries the new session.
WAS::Object::BaseRequest WASServerClient::_Player() const {
    WAS::Object::BaseRequest player = IslandOwner::sender();
    player.session_id = _sessionId;
    return player;
}

/// Half a reply is as good as none.
static bool isLost(const Response& answer, const Json& reply) {
    // An empty body with a good status still counts as an answer. So does a bad status, which is
    // therefore not sent again.
    bool isBroken = answer.good() && !answer.body.empty() && !reply.has("err");
    return answer.fault != Response::Fault::None || isBroken;
}

/// What gets lost is sent again. By its key the server knows it, so that nothing is done twice.
Routine WASServerClient::_Exchange(Packet packet) {
    Request request = ServerInfo::Instance().GetWasServerIP() + "/" + packet->_server_api;
    // The key is drawn ahead of the loop; drawn inside, it would make each try look like a new
    // request.
    request.headers = {{"Content-Type", "application/json"}, {"Idempotency-Key", hexDigits(secureBytes(16))}};
    request.form = {{"params", packet->write(_Player())}};
    if (_serverUnpacks) request.packedUpTo = WAS::ServerAPI::longestPackedForm;
    request.seconds = double(_timeOut);
    Response answer;
    Json reply;
    do {
        Transfer transfer = send(request);
        answer = co_await transfer;
        reply = Json::parseOrNone(answer.body);
    } while (isLost(answer, reply) && packet->DecreaseRetryCount());
    _serverUnpacks = answer.header("Accept-Encoding") == "deflate";

    DebugExtend::Debug::Log("server", packet->_server_api + (isLost(answer, reply) ? " is lost" : " is answered"));
    // The packet is still _currentPacket here, so requests made by its callback wait, and
    // UpdateSession can find it.
    guarded(*this, packet->_server_api.c_str(), [&] {
        if (isLost(answer, reply)) return packet->Error(WAS::WASPacket::ErrorType::NetworkError);
        if (!answer.good()) return packet->Error(WAS::WASPacket::ErrorType::HttpError);
        packet->Rcv(reply);
    });
    if (_currentPacket != packet) co_return; // the game has started over, and dropped it
    _currentPacket = nullptr;
    NextPacket();
}

/// What waits behind it must go with the new one, so this hears of it at once.
void WASServerClient::UpdateSession() {
    Packet expired = _currentPacket;
    if (_sessionId.empty()) return expired->Error(WAS::WASPacket::ErrorType::NetworkError); // the login is yet to come
    expired->isRenewed = true;
    auto answered = [this, expired](const Reply& reply) {
        if (!reply) return expired->Error(WAS::WASPacket::ErrorType::NetworkError), false;
        if (reply.json.has("session_id")) _sessionId = reply["session_id"].text();
        _packetList.push_front(expired); // where it was
        return true;
    };
    WAS::Object::NewSession request;
    request.device_key = deviceKey();
    // This does not start yet, as the expired packet still holds _currentPacket. It can go once
    // _Exchange reaches NextPacket.
    SendWasPacket(WAS::ServerAPI::NEW_SESSION, request, {this, answered}, Urgency::Session);
}

void WASServerClient::Clear() {
    routines().stopAll(*this);
    _packetList.clear();
    _currentPacket = nullptr;
    // A stopped _Ping can't reset this itself, and IsCanCheckPing would stay false.
    _PingCheckOn = false;
}

void WASServerClient::ServerLogout() {
    _bLogin = false;
    _sessionId.clear();
    Clear();
}

// Online

bool WASServerClient::IsConnectNetworkHardWear() const { return online(); }
bool WASServerClient::IsConnectNetwork() const {
    return IsConnectNetworkHardWear() && _bLogin && GameTimer::Instance().IsSyncTimeServer();
}

void WASServerClient::onFrame() {
    if (!GamePlayManager::CheckInstance() || !GamePlayManager::Instance()->IsGamePlay()) return;
    // With frames of 30 ms the check comes on every seventh, at 0.21 s.
    _fCheckTimer += clocks().delta();
    if (_fCheckTimer <= 0.2f) return;
    _fCheckTimer = 0;
    _CheckConnection();
}

void WASServerClient::_CheckConnection() {
    bool isReachable = IsConnectNetworkHardWear();
    // Without the look at _login, each check during a login would add another call of
    // _StartOnline.
    if (isReachable && !_bLogin && !_login.running()) {
        _TellConnection(true);
        ServerLogin({this, &WASServerClient::_StartOnline});
    }
    if (isReachable != _connectNetwork) _TellConnection(isReachable);
}

/// What the boot does otherwise.
void WASServerClient::_StartOnline() {
    InAppManager::Instance().InitStore();
    // Told again because the first time came before _bLogin was set. The field holds what later
    // checks found, so a network lost during the login isn't announced as there.
    _TellConnection(_connectNetwork);
    if (auto requests = DailyRequestQuestController::Instance()) requests->LoadDailyRequestServerData();
}

void WASServerClient::_TellConnection(bool isConnected) {
    _connectNetwork = isConnected;
    MessageSender::Instance().ServerStateChange(isConnected);
}

void WASServerClient::IsConnectNetworkCheckPing(Callback<void()> endCall, Callback<void()> failCall) {
    if (IsConnectNetworkHardWear())
        _Ping(std::move(endCall), std::move(failCall));
    else
        TellNoNetwork(std::move(failCall));
}

Routine WASServerClient::_Ping(Callback<void()> endCall, Callback<void()> failCall) {
    Hold cover = showWaiting(); // which an answer to something else must not take away
    if (_PingCheckOn) co_await nextFrame();
    _PingCheckOn = true;
    Request request = ServerInfo::Instance().GetServerPingAddress();
    request.seconds = double(_timeOut);
    Transfer ping = send(request);
    Response answer = co_await ping;
    // Reset before the callbacks, so that endCall may start another ping without waiting a frame.
    _PingCheckOn = false;
    cover.release();
    if (answer.good())
        endCall();
    else
        TellNoNetwork(failCall);
}
