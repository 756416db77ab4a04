#include "engine/app/Flaws.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

#include <cctype>

namespace engine {

static bool hasUnfilledPlace(const std::string& text) {
    for (size_t at = text.find('{'); at != std::string::npos; at = text.find('{', at + 1))
        if (std::isdigit(uint8_t(text[at + 1]))) return true;
    return false;
}

static std::string flawOf(const Text& label, std::span<const std::string> missingTexts) {
    const std::string quoted = " '" + label.text() + "'";
    for (const std::string& missing : missingTexts)
        if (label.text().find(missing) != std::string::npos) return "lacks its text:" + quoted;
    if (hasUnfilledPlace(label.text())) return "is not filled in:" + quoted;
    return label.leavesItsArea() ? "leaves its box:" + quoted : "";
}

static bool isSeen(const Ref<Graphic>& graphic) { return graphic && graphic->enabled() && graphic->color().a > 0; }

static void collectFlaws(const Object& element, std::span<const std::string> missingTexts, std::string& flaws) {
    auto group = element.get<CanvasGroup>();
    if (!element.active() || (group && group->alpha() == 0) || element.transform().localScale().x == 0) return;
    std::string flaw;
    if (auto label = element.get<Text>(); isSeen(label)) flaw = flawOf(*label, missingTexts);
    if (auto image = element.get<Image>(); isSeen(image) && image->lacksSprite()) flaw = "lacks its sprite";
    if (!flaw.empty()) flaws += (flaws.empty() ? "" : "\n  ") + element.path() + " " + flaw;
    for (const auto& child : element.children()) collectFlaws(*child, missingTexts, flaws);
}

std::string flawsOnScreens(std::span<const std::string> missingTexts) {
    std::string flaws;
    for (const Ref<Canvas>& canvas : Canvas::tops()) collectFlaws(canvas->object(), missingTexts, flaws);
    return flaws;
}

} // namespace engine
