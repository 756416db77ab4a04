#pragma once

#include "game/framework/Message.h"

enum class GamePlayMode : int;

namespace Message {

/// The network state seen by WASServerClient (true: reachable).
struct ServerStateChange : Coded<eMESSAGE_CODE::ServerStateChange> {
    bool bConnectNetwork = false;
};

/// The day clock crossed day or night.
struct DayTimeChange : Coded<eMESSAGE_CODE::DayTimeChange> {
    int decoId = 0;
    bool isStartNight = false;
};

/// The decoration mode was entered (DecoObject) or left (Normal).
struct GameModeChange : Coded<eMESSAGE_CODE::GameModeChange> {
    GamePlayMode nextGamePlayMode{};
};

} // namespace Message
