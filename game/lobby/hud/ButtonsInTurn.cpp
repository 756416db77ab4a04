#include "game/lobby/hud/ButtonsInTurn.h"

#include "engine/motion/Motion.h"
#include "engine/store/Store.h"
#include "engine/ui/Graphic.h"
#include "game/framework/MessageSender.h"
#include "game/framework/sound/SoundManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

COMPONENT(ButtonsInTurn)

/// A setting for each island, as a newcomer on this device may go on with an old one. None for who played before there
/// was one.
static std::string groupsToCome() { return "LobbyGroupsToCome_" + LocalUserInfo::Instance()->User.guid; }

bool ButtonsInTurn::AreComing() { return settings().integer(groupsToCome()) > 0; }

void ButtonsInTurn::onCreate() {
    _messages.Listen(eMESSAGE_CODE::TutorialClear, this, &ButtonsInTurn::refresh);
    refresh();
    if (AreComing()) _coming = comeInTurn();
}

void ButtonsInTurn::Begin() {
    settings().set(groupsToCome(), int(groups.size()));
    refresh();
    _coming = comeInTurn();
}

void ButtonsInTurn::refresh() {
    const bool hasBegun = LocalUserInfo::Instance()->KnowsTheCamp();
    const size_t hidden = hasBegun ? size_t(settings().integer(groupsToCome())) : groups.size();
    for (size_t index = 0; index < groups.size(); index++) groups[index]->setShown(index + hidden < groups.size());
}

/// False when there is nothing in that group yet.
bool ButtonsInTurn::showNext() {
    const size_t left = size_t(settings().integer(groupsToCome())) - 1;
    Object& group = *groups[groups.size() - left - 1];
    settings().set(groupsToCome(), int(left));
    refresh();
    MessageSender::Instance().MenuAlarmNoticeShowInfo();
    if (!group.find<Graphic>(Hidden::Skip)) return false;
    group.transform().setLocalScale(0.3f);
    scale(&group, 1, 0.4f).ease(Ease::OutBack);
    playSound("open-sound");
    return true;
}

Routine ButtonsInTurn::comeInTurn() {
    while (AreComing()) {
        const bool isFirst = settings().integer(groupsToCome()) == int(groups.size());
        for (int quiet = isFirst ? 1 : quietWhile; quiet > 0; quiet -= UIManager::Instance().IsLobbyFree())
            co_await gameSeconds(1);
        while (AreComing() && !showNext()) {
        }
    }
    refresh(); // whoever began offline gets the others at once, when the server has given the island its name
}
