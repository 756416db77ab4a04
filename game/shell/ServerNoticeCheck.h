#pragma once

#include "game/net/ServerCheckData.h"
#include "game/shell/BTSProcessor.h"

/// Finds the player's language, and waits with the boot while the servers are being worked on.
class ServerNoticeCheck : public BTSProcessor {
public:
    FIELDS(ServerNoticeCheck)

private:
    Routine Execute() override;
    std::string _GetNoticeURL() const;
    void _SetServerCheckUI(const DataObject::ServerCheckData& notice) const;
};
