#pragma once

#include "engine/template/Template.h"
#include "game/Engine.h"

/// The small place in which an event's game stands, behind its buttons: a scene far from the world, with a camera that
/// only sees that. It is there as long as the screen is shown.
class EventStage : public Component {
public:
    FIELDS(EventStage, scene, usual)

    /// What stands on it. None while the screen is hidden.
    Ref<Object> stage() const { return _stage; }
    /// Where a point of the stage is seen, in units of this element and from its middle.
    Vec2 Seen(Vec3 place) const;
    /// The one called `host` there plays a clip, such as "cheer".
    void Act(std::string_view clip) const;

protected:
    void onEnable() override;
    void onDisable() override;
    void onLateFrame() override;

private:
    Asset<Template> scene;
    float usual =
        1280.0f / 720; ///< how tall the camera takes it to be, for its width; a taller one shows more above and below
    Ref<Object> _stage;
    float _view = 0; ///< upwards, of the usual display
};
