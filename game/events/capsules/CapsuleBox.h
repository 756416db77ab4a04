#pragma once

#include "engine/physics/Collider2D.h"
#include "engine/template/Template.h"
#include "game/Engine.h"

class CapsuleBox;
class EventStage;

/// One capsule of a machine: a round body that tumbles on the screen. Its model follows it in the scene behind.
class EventCapsule : public Component {
public:
    FIELDS(EventCapsule)
    OPERATIONS(EventCapsule, OnClick)

    int numIdx = 0;       ///< its number in the machine, or that of its look
    int exitSlotIdx = -1; ///< the exit that it touched last
    Asset<Template> look;
    Ref<Object> model;

    Vec2 Place() const { return transform().anchoredPosition(); }

private:
    void OnClick();
};

/// What lies in the glass of a machine. It stands in `behind` of its screen, at the place that the scene calls
/// `capsules`, and a hundred of its units are one of the scene.
class CapsuleBox : public Component {
public:
    FIELDS(CapsuleBox, capsule, exits, floor, first, apart, added, room, round, shakeSound)

    struct Content {
        int numIdx;
        Asset<Template> look;
    };
    static constexpr size_t columnHeight = 4, most = 16;

    Callback<void(EventCapsule&)> clicked;

    /// Fills the box in columns, each from below, from where they fall.
    void Lay(const std::vector<Content>& contents);
    void Add(const Content& content); ///< from above
    void Empty();
    /// Takes a capsule out of the box. What is left of it is its model.
    Ref<Object> TakeOut(EventCapsule& capsule);

    const std::vector<Ref<EventCapsule>>& All() const { return _capsules; }
    Ref<EventCapsule> Lowest() const; ///< none in an empty box
    /// The capsule that comes out next: at an exit the one with the lowest number, else the one that lies lowest.
    Ref<EventCapsule> Next() const;

    /// Whether one can lie there.
    bool IsInside(Vec2 place) const;
    void Shake(); ///< they jump up and fall anew
    void Drain(); ///< they fall out below, until others are laid
    static constexpr float drainSeconds = 0.6f;

protected:
    void onCreate() override;
    void onLateFrame() override;

private:
    void _Make(const Content& content, Vec2 place);
    void _SetCapsuleExitSlot(Ref<Collider2D> other, int slot);
    /// Lies over the glass of the scene, so that a capsule can be tapped.
    void _FollowScene(Object& glass);

    Ref<Object> capsule; ///< the first, which is copied
    std::vector<Ref<Collider2D>> exits;
    Ref<Collider2D> floor;
    Vec2 first, apart, added; ///< places: the first of a filled box, from there to the next ones, and a new one's
    Vec2 room;                ///< how far from the middle a capsule can lie
    bool round = false;       ///< as in a ball, and not in a box

    Asset<Template> shakeSound;

    std::vector<Ref<EventCapsule>> _capsules;
    Ref<EventStage> _stage;
    Ref<Object> _glass;
    Vec2 _seen, _seenBeside; ///< where the scene's glass was seen last
};
