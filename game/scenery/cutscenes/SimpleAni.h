#pragma once

#include "engine/motion/timeline/ClipTrack.h"
#include "game/Engine.h"

/// Tracks that set something of an object to the sum of their clips, each as much as it counts just now. Between clips
/// that is nothing: the object is gone.
///     <SimpleAni_Position_Track target="boat"> <clip position="0 0 -9"/> <clip at="1" fadeIn="3"/> </…>
namespace TimeLine_SimpleAni {

struct SimpleAni_Asset : TrackClip {
    Vec3 position, rotation, scale{1, 1, 1};
    float alpha = 1;
    FIELDS(SimpleAni_Asset, position, rotation, scale, alpha)
};

class SimpleAni_Track : public ClipTrack<SimpleAni_Asset> {
public:
    FIELDS(SimpleAni_Track, target, clip)

    OptionalRef<Object> target;
    void show(double time) final;

protected:
    virtual void Apply(const SimpleAni_Asset& mixed) = 0;
    void Fade(float alpha);
};

class SimpleAni_Alpha_Track : public SimpleAni_Track {
    FIELDS(SimpleAni_Alpha_Track)
    void Apply(const SimpleAni_Asset& mixed) override { Fade(mixed.alpha); }
};

class SimpleAni_Position_Track : public SimpleAni_Track {
    FIELDS(SimpleAni_Position_Track)
    void Apply(const SimpleAni_Asset& mixed) override { target->transform().setLocalPosition(mixed.position); }
};

class SimpleAni_Rotation_Track : public SimpleAni_Track {
    FIELDS(SimpleAni_Rotation_Track)
    void Apply(const SimpleAni_Asset& mixed) override { target->transform().setLocalAngles(mixed.rotation); }
};

class SimpleAni_Scale_Track : public SimpleAni_Track {
    FIELDS(SimpleAni_Scale_Track)
    void Apply(const SimpleAni_Asset& mixed) override { target->transform().setLocalScale(mixed.scale); }
};

class SimpleAni_Transform_Track : public SimpleAni_Track {
    FIELDS(SimpleAni_Transform_Track)
    void Apply(const SimpleAni_Asset& mixed) override;
};

} // namespace TimeLine_SimpleAni
