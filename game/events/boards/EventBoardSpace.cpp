/*
 * Colours the parts of a space and plays its animations.
 */
#include "game/events/boards/EventBoardSpace.h"

#include "engine/motion/TweenGroup.h"
#include "engine/render/MeshRenderer.h"

COMPONENT(EventBoardSpace)

static void paint(const Object& part, Color color) {
    auto& mesh = *part.get<MeshRenderer>();
    Material material = mesh.material();
    material.color = color;
    mesh.setMaterial(material);
}

void EventBoardSpace::SetSpaceSprite(Color color) { paint(*floor, color); }

void EventBoardSpace::SetBoxColor(Color color) {
    // A space without a box has no paper. One with paper must have lidPaper too.
    if (!paper) return;
    paint(*paper, color);
    paint(*lidPaper, color);
}

void EventBoardSpace::ShowGetRewardInfo(bool isNow) {
    TweenGroup lid(object(), "Open");
    lid.restart();
    // A box opened earlier jumps to the end of the same animation.
    if (!isNow) lid.finish();
}

void EventBoardSpace::DoDownSpaceAction() { TweenGroup(object(), "Down").restart(); }
