#pragma once

#include "game/framework/loop/GameController.h"

/// The mails that wait on the server.
class MailDataController : public GameController<MailDataController> {
public:
    FIELDS(MailDataController)

    void RequestMailInfo(bool) {} // unbuilt
};
