#include "game/ui/widgets/HashTagController.h"

#include "game/ui/widgets/Slots.h"

COMPONENT(HashTagController)

void HashTagController::Init(const std::vector<std::string>& tagStrList) {
    std::vector<Ref<HashTagUI>> tags;
    int total = 0;
    showSlots(originTagUI->object(), int(tagStrList.size()), [&](Object& slot, int index) {
        Ref<HashTagUI> tag = tags.emplace_back(slot.get<HashTagUI>());
        tag->SetText(tagStrList[size_t(index)]);
        total += tag->tagText->characterCount();
    });
    for (const Ref<HashTagUI>& tag : tags)
        tag->transform().setWidth(_maxWidth * float(tag->tagText->characterCount()) / float(std::max(total, 1)));
}
