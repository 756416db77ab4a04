#pragma once

#include "game/framework/Singleton.h"

/// The mails that wait on the server.
class MailDataController : public Pebblestone::SingletonMB<MailDataController> {
public:
    FIELDS(MailDataController)

    void RequestMailInfo(bool) {}
};
