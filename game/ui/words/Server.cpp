#include "game/ui/words/Server.h"

#include "game/ui/UIManager.h"
#include "game/ui/words/Holds.h"

Answer<bool> serverAnswers() {
    Answer<bool> isThere;
    WASServerClient& server = WASServerClient::Instance();
    if (server.IsCanCheckPing()) server.IsConnectNetworkCheckPing(isThere.giver(true), isThere.giver(false));
    return isThere;
}

bool isOnlineOrTell() {
    if (WASServerClient::Instance().IsConnectNetwork()) return true;
    UIManager::Instance().ShowNetworkErrorPop();
    return false;
}

std::pair<WAS::WASPacket::Rcv_WASPacket, WAS::WASPacket::Rcv_WASErrorPacket>
WAS::ExpectReply(const Answer<Reply>& reply, Refusal refusal) {
    // It goes with this request, however that ends, and not with one that was sent before.
    auto cover = std::make_shared<Hold>(showWaiting());
    auto replied = [cover, give = reply.giver()](const Json& json) {
        cover->release();
        give({json, true});
    };
    auto failed = [cover, give = reply.giver(), refusal](const Json* json) {
        cover->release();
        give({json ? *json : Json()});
        if (!json && refusal == Refusal::Told) UIManager::Instance().ShowNetworkPingErrorPop();
        return refusal == Refusal::Untold;
    };
    return {replied, failed};
}
