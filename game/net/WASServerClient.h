#pragma once

#include "engine/fields/Json.h"
#include "game/framework/Singleton.h"

/// The one way to the web server. As long as no server is told of, the game is played on this device alone.
class WASServerClient : public Pebblestone::Singleton<WASServerClient> {
public:
    FIELDS(WASServerClient)

    bool IsConnectNetworkHardWear() const;          ///< the device has a network
    bool IsConnectNetwork() const { return false; } ///< and the player is logged in to the server, which tells the time
    bool IsConnectServerAble() const { return IsConnectNetwork(); }
    void IsConnectNetworkCheckPing(Callback<void()> endCall, Callback<void()> = {}) { endCall(); }

    using Rcv_WASPacket = Callback<void(const Json&)>;
    /// Hears the reply that tells what went wrong, if there was any. False leaves the player to be told.
    using Rcv_WASErrorPacket = Callback<bool(const Json*)>;
    /// Asks the server for `server_api` with a record of WAS::Object.
    template <class Request> void SendWasPacket(const char*, const Request&, Rcv_WASPacket, Rcv_WASErrorPacket = {}) {}

    /// Whether this version of the game may be played; false when that could not be asked.
    void VersionCheck(Callback<void(bool)> onCallback) { onCallback(true); }
    Routine coCheckChangePlatform();
    /// Ends when the player is logged in. With `bLoadData` the save of the server takes the place of the local one.
    Routine coServerLogin(Callback<void()> onCallback, bool bLoadData);
    /// Sends the whole save. Says whether the server has it now.
    void UpdateUserInfo(Callback<void(bool)> onCallback) { onCallback(false); }
    Routine GetDecoInfo(Callback<void()> onCallback);
    void ServerLogout() {}
};
