#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/Motion.h"
#include "engine/render/Camera.h"
#include "game/Engine.h"

#include <optional>

/// Whether a line works as usual, waits to be cheered on, or works the faster for that.
ENUM(Event_Factory_Slot_State, Normal, Help, CheerUp)

/// One room of the shop, and who works there.
class FactoryWorkshop : public Component {
public:
    FIELDS(FactoryWorkshop, worker, shutter, tired, cheered, looks, work)

    void SetState(Event_Factory_Slot_State state);
    void SetOpen(bool isOpen, bool atOnce);
    void SetStep(int step); ///< what it has been given so far
    void Make();            ///< something is done
    void Lean(float degrees);

private:
    Ref<Object> worker, shutter, tired, cheered, looks;
    std::string work; ///< what it does all day
    std::optional<Event_Factory_Slot_State> _state;
    Motion _hop, _opening;
};

/// The shop as it is seen behind the screen: a unit of it is 100 of the screen, with the same middle.
class FactoryStage : public Component {
public:
    FIELDS(FactoryStage, lens, workshops, trays, slats, host, luckyBag, bell, party)

    std::vector<Ref<FactoryWorkshop>> workshops;
    Ref<Object> trays, slats; ///< of the belt, in whose units both are
    Ref<Object> host, luckyBag, bell, party;

    /// The camera goes near to something, and back when it is none.
    void LookAt(Ref<Object> thing);
    void SetHeight(float height); ///< of the screen

private:
    void _Place();

    Ref<Camera> lens;
    Vec3 _near;
    float _height = 0, _nearness = 0;
    Motion _flight;
};
