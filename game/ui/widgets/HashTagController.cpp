#include "game/ui/widgets/HashTagController.h"

#include "engine/ui/Sizing.h"
#include "engine/ui/Text.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(HashTagController)

void HashTagController::Init(const std::vector<std::string>& tagStrList) {
    showSlots(*originTagUI, int(tagStrList.size()), [&](Object& tag, int index) {
        Ref<Text> text = tag.find<Text>();
        text->setText(tagStrList[size_t(index)]);
        tag.get<Sizing>()->grow = float(text->characterCount());
    });
}
