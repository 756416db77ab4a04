#pragma once

#include "engine/fields/Json.h"
#include "engine/object/Answer.h"
#include "game/framework/Singleton.h"
#include "game/net/WASPacket.h"

#include <deque>

namespace DataObject {
struct CloudDataHelper;
}

/// The one way to the web server. Requests go one after another, each with the session of its moment. Here is also
/// known whether the player is online.
class WASServerClient : public Pebblestone::Singleton<WASServerClient> {
public:
    FIELDS(WASServerClient, _timeOut)

    // Online

    bool IsConnectNetworkHardWear() const; ///< the device has a network
    bool IsConnectNetwork() const;         ///< and the player is logged in to the server, which tells the time
    bool IsConnectServerAble() const { return IsConnectNetwork(); }
    /// Calls `endCall` when the server is there now. Otherwise a popup says that it isn't; its button is `failCall`.
    void IsConnectNetworkCheckPing(Callback<void()> endCall, Callback<void()> failCall = {});
    bool IsCanCheckPing() const { return !_PingCheckOn; } ///< false while the answer is awaited

    // Requests

    /// What `fetch` and `askServer` are made of. Replies that concern every feature, such as the end of an account, are
    /// taken care of; these don't reach the callback.
    template <class Request>
    void SendWasPacket(const char* server_api, Request request, WAS::WASPacket::Answered answered, Urgency urgency) {
        auto write = [request](WAS::Object::BaseRequest player) {
            Request stamped = request;
            stamped.TakePlayer(player);
            return toJson(stamped);
        };
        _Queue(std::make_shared<WAS::WASPacket>(server_api, write, std::move(answered), urgency));
    }
    bool sendWasPacket() const { return bool(_currentPacket); } ///< one is under way
    bool IsPacketQueue() const;                                 ///< others wait for it, and not only logs
    /// Drops all requests, pings and logins. Nobody hears of them any more.
    void Clear();

    const std::string& SessionId() const { return _sessionId; }
    /// The session of the request under way has expired: sends it again with a new one.
    void UpdateSession();

    // The player's save on the server

    /// Sends the whole save, with all of the island that has changed. Says whether the server has it now.
    Routine UpdateUserInfo(Callback<void(bool)> onCallback);
    /// Fetches it, in place of the local one. The world must not be played meanwhile.
    Routine GetUserInfo(Callback<void(bool)> onCallback);

    // Coming and going

    /// Whether this version of the game may be played; false when that could not be asked.
    Routine VersionCheck(Callback<void(bool)> onCallback);
    Routine coCheckChangePlatform();
    /// Ends when the player is logged in. With `bLoadData` the save of the server takes the place of the local one.
    Routine coServerLogin(Callback<void()> onCallback, bool bLoadData);
    void ServerLogin(Callback<void()> onCallback) { coServerLogin(std::move(onCallback), false); }
    /// When that fails, the decorations on the device stay. It does not end while there are none that go with the save.
    Routine GetDecoInfo(Callback<void()> onCallback);
    /// Whether the player must choose between the save on the device and the one on the server.
    static bool CheckDataDifference(const DataObject::CloudDataHelper& localData,
                                    const DataObject::CloudDataHelper& cloudData);
    void ServerLogout();

private:
    using Packet = std::shared_ptr<WAS::WASPacket>;
    void onFrame() override;

    void _Queue(Packet packet);
    void NextPacket();
    Routine _Exchange(Packet packet);
    WAS::Object::BaseRequest _Player() const;

    void _CheckConnection();
    void _TellConnection(bool isConnected);
    void _StartOnline();
    Routine _Ping(Callback<void()> endCall, Callback<void()> failCall);

    bool _IsQuiet() const; ///< nothing is being asked, and nothing told
    Routine _Halt(int state);
    Routine _ConnectServer(bool bLoadData);
    Routine _ChooseSave(Json reply);
    void _BeginSession(const Json& reply);
    static void _TakeSave(const Json& reply);

    std::deque<Packet> _packetList;
    Packet _currentPacket;
    std::string _sessionId;
    bool _bLogin = false;
    bool _serverUnpacks = false;  ///< as its last answer said; one of an earlier version does not
    bool _wasFailureTold = false; ///< that of the last upload, which is tried again and again
    Routine _login;
    bool _connectNetwork = false; ///< as it was last told
    float _fCheckTimer = 0;
    bool _PingCheckOn = false;
    float _timeOut = 30; ///< seconds
};

/// Asks the server for one of WAS::ServerAPI with a record of WAS::Object:
///     Reply reply = co_await fetch(WAS::ServerAPI::MailBox_Get_Info, request);
/// Nobody sees it. What the player waits for is asked with `askServer`.
template <class Request> Answer<Reply> fetch(const char* server_api, Request request, Refusal refusal = Refusal::Told,
                                             Urgency urgency = Urgency::Unseen) {
    Answer<Reply> reply;
    auto answered = [give = reply.giverAtOnce(), refusal](const Reply& answer) {
        give(answer);
        return refusal == Refusal::Untold;
    };
    WASServerClient::Instance().SendWasPacket(server_api, std::move(request), answered, urgency);
    return reply;
}
