#pragma once

#include "game/Engine.h"

/// Lets the player move the camera beside it over the land: the ground stays under the finger, glides on after a flick,
/// and comes nearer and goes away with the wheel or two fingers. The camera never turns.
class CameraHand : public Component {
public:
    FIELDS(CameraHand, middle, reach, nearest, furthest)

    // Beyond these limits it follows reluctantly, and returns when it is let go.
    Vec3 middle;        ///< of the land
    float reach = 10;   ///< how far from there the middle of the picture gets
    float nearest = 16; ///< from the camera to the ground
    float furthest = 60;

protected:
    void onStart() override;
    void onFrame() override;

private:
    struct Grip {
        int fingers = 0;
        bool isNew = false; ///< with other fingers than in the frame before
        Vec2 place;         ///< between them, in pixels
        float spread = 0;   ///< how far they are from there
    };
    Grip takeGrip();
    void follow(const Grip& grip);
    void glide();
    void turnWheel();
    void place();

    float shownDistance() const;
    Vec3 shownFocus() const;
    Vec3 fromFocus(Vec2 pixel) const;

    // As the fingers want it, whatever the limits
    Vec3 focus_; ///< the ground in the middle of the picture
    float distance_ = 0;

    std::vector<int> fingers_; ///< that touch the land
    Grip grip_;                ///< of the frame before
    Vec3 held_;                ///< the ground between the fingers
    Vec3 speed_;               ///< of the focus, a second
    float wheel_ = 0;          ///< turns that the camera has yet to follow
};
