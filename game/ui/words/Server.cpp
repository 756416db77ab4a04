#include "game/ui/words/Server.h"

#include "game/ui/UIManager.h"

Answer<bool> serverAnswers() {
    Answer<bool> isThere;
    WASServerClient::Instance().IsConnectNetworkCheckPing(isThere.giver(true), isThere.giver(false));
    return isThere;
}

std::pair<WAS::WASPacket::Rcv_WASPacket, WAS::WASPacket::Rcv_WASErrorPacket>
WAS::ExpectReply(const Answer<Reply>& reply, Refusal refusal) {
    UIManager::Instance().ShowLoadingIndicator(true); // any end of the request takes it away
    auto replied = [give = reply.giver()](const Json& json) { give({json, true}); };
    auto failed = [give = reply.giver(), refusal](const Json* json) {
        give({json ? *json : Json()});
        if (!json && refusal == Refusal::Told) UIManager::Instance().ShowNetworkPingErrorPop();
        return refusal == Refusal::Untold;
    };
    return {replied, failed};
}
