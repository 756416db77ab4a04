/*
 * Chooses a virtual camera each late frame and gives its view to the real camera. goOver starts a
 * change, and look moves the live camera and mixes in the view it came from. left_ holds a value
 * only while such a change is under way, and its end is told by look clearing it.
 */
#include "engine/motion/camera/CameraBrain.h"

#include "engine/time/Clocks.h"

namespace engine {

COMPONENT(CameraBrain)

void CameraBrain::take(Ref<VirtualCamera> camera, CameraBlend blend) { order_ = {camera, blend}; }

Ref<VirtualCamera> CameraBrain::choose() const {
    // Once the ordered camera is gone, the priorities rule again.
    if (order_.camera) return order_.camera;
    Ref<Object> around = object().parent();
    Ref<VirtualCamera> best;
    for (const Ref<VirtualCamera>& camera : VirtualCamera::shown())
        if ((!best || camera->priority >= best->priority) && (!around || camera->object().isBelow(*around)))
            best = camera;
    return best;
}

CameraBlend CameraBrain::blendTo(const VirtualCamera& next) const {
    if (order_.camera) return order_.blend;
    for (const CameraBlend& known : blend)
        if ((!known.from || known.from == live_->name()) && (!known.to || known.to == next.name())) return known;
    return {};
}

void CameraBrain::goOver(VirtualCamera& next) {
    blending_ = live_ ? blendTo(next) : CameraBlend{.seconds = 0};
    // Asked before left_ is overwritten. A change in the middle of a blend starts from the picture
    // now seen, which then stands still, so nothing jumps.
    before_ = left_ ? nullptr : live_;
    left_ = view_;
    onWay_ = 0;
    live_ = &next;
    next.taken();
}

/// As somebody's hands would hold it.
static Quat swaying(float degrees) {
    double t = clocks().engine();
    // Each sum stays within -2 and 2, so halved it turns by at most `degrees` about an axis.
    Vec3 wobble(float(std::sin(t) + std::sin(2.7 * t + 1)), float(std::sin(1.3 * t + 2) + std::sin(3.1 * t)));
    return Quat::euler(wobble / 2 * degrees);
}

void CameraBrain::onLateFrame() {
    Ref<VirtualCamera> next = choose();
    if (next && next != live_) goOver(*next);
    // Without a camera this forgets the last one, so the next to appear comes with a cut.
    live_ = next;
    Ref<Camera> camera = get<Camera>();
    if (!live_ || !camera) return;

    Vec2 size = camera->pixels();
    bool wasOnWay = left_.has_value();
    view_ = look(size.x / size.y);
    transform().setPose(view_.position, view_.rotation * swaying(view_.sway));
    camera->fieldOfView = view_.fieldOfView;
    // A cut sets left_ and has it cleared in the same frame, so it is told as reached too.
    if (wasOnWay && !left_) live_->reached();
}

View CameraBrain::look(float aspect) {
    View view = live_->move(aspect);
    onWay_ += clocks().delta();
    // Comes before the division, which a cut with 0 seconds thus never gets to. Half a second of 2
    // gives a share of 0.25.
    if (onWay_ >= blending_.seconds) left_.reset();
    if (!left_) return view;
    // The one before moves on, unless the way to it was never finished.
    if (before_) left_ = before_->move(aspect);
    return lerp(*left_, view, eased(blending_.ease, onWay_ / blending_.seconds));
}

} // namespace engine
