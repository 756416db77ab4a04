/*
 * Fills one row with an icon and a sentence that depend on the kind of unlock. Open shows the row
 * and sets the icon for any type, then picks the text.
 */
#include "game/lobby/notices/MenuContentUnlockNoticeSlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/EventData.h"
#include "game/framework/localization/LocalFont.h"

COMPONENT(MenuContentUnlockNoticeSlot)

void MenuContentUnlockNoticeSlot::Open(DefsValue::E_UnlockNoticeType type, int id) {
    object().show();
    noticeIcon->setSprite(DefsFunc::GetUnlockNoticeIcon(type, id));
    // The name goes in as a Phrase, a key of its own, not as finished text.
    auto announce = [this](const std::string& nameKey) {
        noticeText->show("local_main_event_unlock_content", Phrase(nameKey));
    };
    switch (type) {
        using enum DefsValue::E_UnlockNoticeType;
    case Social: return noticeText->show("local_social_unlock_content");
    case PlayReward: return noticeText->show("local_play_reward_unlock_content");
    case MainEvent1:
    // The id must name a row of the event table here, since the result is dereferenced at once.
    case MainEvent2: return announce(CSVDataManager::Instance().GetEventData(id)->local_event_name);
    case MiniGame: return announce("tutorial_total_minigame_title");
    case DreamPicture: return announce("local_dreampicture_get_title");
    default: return;
    }
}
