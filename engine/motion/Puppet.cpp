/*
 * Moves named parts of an object by clips, measured from how each part stood when learn() first
 * met it. learn() has to come before pose(), which goes only through the parts already known.
 * ease() sets a time that the following calls of pose() use up while they close the gap.
 */
#include "engine/motion/Puppet.h"

#include "engine/motion/Property.h"

namespace engine {

void Puppet::learn(Object& root, const Clip& clip) {
    for (const Clip::Part& moved : clip.parts) {
        // A known part keeps its first rest values; taking them again in the middle of a motion
        // would make a moved place the new rest.
        auto part = std::find_if(parts_.begin(), parts_.end(), [&](const Part& p) { return p.name == moved.name; });
        if (part == parts_.end()) {
            Ref<Object> object = root.name() == moved.name.text() ? &root : root.find(moved.name.text());
            if (!object) continue;
            const Transform& t = object->transform();
            part = parts_.insert(part, {moved.name, object, t.place(), t.localRotation(), t.localScale(), {}});
        }
        // Taken apart from the rest, since a later clip may be the first to fade a known part.
        if (moved.alpha.empty() || part->alpha) continue;
        if (auto fading = Property::fading(*part->object)) part->alpha = fading->get().w;
    }
}

void Puppet::ease(const Clip& clip, float seconds) {
    for (Part& part : parts_)
        if (clip.find(part.name)) part.easing = std::max(part.easing, seconds);
}

void Puppet::pose(std::span<const ClipMoment> clips, float delta) {
    for (Part& part : parts_) {
        if (!part.object) continue;
        Clip::Pose pose;
        bool moved = false;
        for (const ClipMoment& moment : clips) {
            const Clip::Part* wanted = moment.clip->find(part.name);
            if (!wanted) continue;
            // Starts from the pose of rest: a move of 8 at weight 0.25 gives 2. A full weight
            // discards what earlier clips gave.
            pose = moment.weight < 1 ? lerp(pose, wanted->at(moment.time), moment.weight) : wanted->at(moment.time);
            moved = true;
        }
        if (!moved && part.rests) continue;
        // A part that no clip names any more is still written until its easing is used up, then
        // left alone.
        part.rests = !moved && part.easing <= delta;
        // With 0.3 seconds left and steps of 0.1 it goes a third of the way, then half of what
        // remains, then all, and so arrives on time.
        part.go(pose, part.easing > delta ? delta / part.easing : 1);
        part.easing -= delta;
    }
}

/// With a `share` below 1 it goes only so much of the way from where it is.
void Puppet::Part::go(const Clip::Pose& pose, float share) {
    auto towards = [share](auto now, auto wanted) { return share < 1 ? lerp(now, wanted, share) : wanted; };
    Transform& transform = object->transform();
    Quat turned = rotation * Quat::euler(pose.turn);
    transform.setPlace(towards(transform.place(), place + pose.move));
    transform.setLocalRotation(share < 1 ? slerp(transform.localRotation(), turned, share) : turned);
    transform.setLocalScale(towards(transform.localScale(), scale * pose.scale));
    if (!alpha) return;
    if (auto fading = Property::fading(*object))
        fading->set({keep, keep, keep, towards(fading->get().w, *alpha * pose.alpha)});
}

} // namespace engine
