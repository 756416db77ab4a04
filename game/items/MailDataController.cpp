#include "game/items/MailDataController.h"

COMPONENT(MailDataController)
