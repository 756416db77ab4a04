#include "engine/motion/Puppet.h"

#include "engine/motion/Property.h"

namespace engine {

void Puppet::learn(Object& root, const Clip& clip) {
    for (const Clip::Part& moved : clip.parts) {
        auto part = std::find_if(parts_.begin(), parts_.end(), [&](const Part& p) { return p.name == moved.name; });
        if (part == parts_.end()) {
            Ref<Object> object = root.name() == moved.name.text() ? &root : root.find(moved.name.text());
            if (!object) continue;
            const Transform& t = object->transform();
            part = parts_.insert(part, {moved.name, object, t.place(), t.localRotation(), t.localScale(), {}});
        }
        if (moved.alpha.empty() || part->alpha) continue;
        if (auto fading = Property::fading(*part->object)) part->alpha = fading->get().w;
    }
}

void Puppet::pose(const Clip& clip, float time, float share) {
    auto towards = [share](auto now, auto wanted) { return share < 1 ? lerp(now, wanted, share) : wanted; };
    for (const Part& part : parts_) {
        if (!part.object) continue;
        const Clip::Part* moved = clip.find(part.name);
        Clip::Pose pose = moved ? moved->at(time) : Clip::Pose();
        Transform& transform = part.object->transform();
        Quat rotation = part.rotation * Quat::euler(pose.turn);
        transform.setPlace(towards(transform.place(), part.place + pose.move));
        transform.setLocalRotation(share < 1 ? slerp(transform.localRotation(), rotation, share) : rotation);
        transform.setLocalScale(towards(transform.localScale(), part.scale * pose.scale));
        if (!part.alpha) continue;
        if (auto fading = Property::fading(*part.object))
            fading->set({keep, keep, keep, towards(fading->get().w, *part.alpha * pose.alpha)});
    }
}

} // namespace engine
