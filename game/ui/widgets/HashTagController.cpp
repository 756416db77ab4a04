/*
 * Gives each phrase a tag through showSlots, which reuses the tags of earlier calls and hides
 * those left over.
 */
#include "game/ui/widgets/HashTagController.h"

#include "game/framework/localization/LocalFont.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(HashTagController)

void HashTagController::Init(const std::vector<Phrase>& tagStrList) {
    showSlots(*originTagUI, int(tagStrList.size()),
              [&](Object& tag, int index) { tag.find<LocalFont>()->showPhrase(tagStrList[size_t(index)]); });
}
