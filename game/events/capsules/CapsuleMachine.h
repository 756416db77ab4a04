#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "engine/template/Template.h"
#include "game/Engine.h"

class EventCapsule;

/// Shows how a machine gives a capsule away. It moves what the scene calls `lever`, `coinSlot`, `tray`, `shown`,
/// `confetti` and `host`.
class CapsuleMachine : public Component {
public:
    FIELDS(CapsuleMachine, coin, prize, lights, capsuleCoinFlySound, capsuleCoinInSound, capsuleLeverSound,
           capsuleSelectSound, capsuleOutSound, capsuleExitSound, capsuleLeverRotateValue)

    /// The coin flies into its slot from where it lies, and the lever turns.
    Routine TakeCoin(Asset<Sprite> look);
    /// The lamps over the exits go round, slower and slower, to the one where the capsule lies.
    Routine SelectExit(int exitSlotIdx);
    /// Lets a capsule drop out of the box, come out below and open.
    Routine LetOut(Ref<EventCapsule> capsule, Asset<Sprite> content);
    /// The player has what was in it.
    void PutAway();

protected:
    void onCreate() override;
    void onEnable() override;

private:
    Ref<Object> _Thing(std::string_view name) const;
    Vec3 _PlaceOnScreen(std::string_view name) const;
    void _Light(int lamp);

    Ref<Object> coin, prize;
    int lights = 0; ///< lamps of the scene: light0, light1 …
    Asset<Template> capsuleCoinFlySound, capsuleCoinInSound, capsuleLeverSound, capsuleSelectSound, capsuleOutSound,
        capsuleExitSound;
    float capsuleLeverRotateValue = -100;
    Ref<Object> _given;
    Vec3 _coinHome;
};
