#include "engine/app/App.h"

#include "engine/app/MainThread.h"
#include "engine/audio/Audio.h"
#include "engine/device/Input.h"
#include "engine/device/Window.h"
#include "engine/motion/Motions.h"
#include "engine/nav/Navigation.h"
#include "engine/object/Frames.h"
#include "engine/object/Routines.h"
#include "engine/physics/Physics.h"
#include "engine/render/Renderer.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScreenDrawing.h"
#include "engine/ui/ScreenEvents.h"

namespace engine {

void runFrame(float delta) {
    clocks().advance(delta);
    input().next();
    screenEvents().frame();

    for (int i = 0; i < clocks().fixedSteps(); i++) {
        frames().fixedStep();
        physics().step();
    }
    frames().frame();
    routines().frame();
    motions().frame();
    frames().animate();
    frames().lateFrame();
    audio().step();
    Layout::arrangeChanged();
    renderer().draw();
    screenDrawing().frame();

    routines().endOfFrame(); // they may read what was drawn
    if (hasWindow()) window().present();
    frames().bury();
    navigation().frame();
    runMainThreadWork();
}

} // namespace engine
