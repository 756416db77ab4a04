#pragma once

#include "game/net/ServerCheckData.h"
#include "game/shell/BTSProcessor.h"

/// Ends the boot while the servers are being worked on.
class ServerNoticeCheck : public BTSProcessor {
public:
    FIELDS(ServerNoticeCheck)
    ServerNoticeCheck()
        : BTSProcessor(0.15f) {}

private:
    Routine Execute() override;
    std::string _GetNoticeURL() const;
    void _SetServerCheckUI();

    std::vector<DataObject::ServerCheckData> _serverCheckInfoList;
};
