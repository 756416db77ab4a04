#include "engine/app/App.h"

#include "engine/app/MainThread.h"
#include "engine/audio/Audio.h"
#include "engine/content/Asset.h"
#include "engine/device/Input.h"
#include "engine/device/Window.h"
#include "engine/motion/Motions.h"
#include "engine/nav/Navigation.h"
#include "engine/net/HttpThread.h"
#include "engine/object/Frames.h"
#include "engine/object/Guard.h"
#include "engine/object/Routines.h"
#include "engine/physics/Physics.h"
#include "engine/render/PortraitStudio.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/store/StoreFile.h"
#include "engine/time/Clocks.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScreenDrawing.h"
#include "engine/ui/ScreenEvents.h"

#include <algorithm>
#include <chrono>
#include <thread>

namespace engine {

using Clock = std::chrono::steady_clock;
using Seconds = std::chrono::duration<double>;

void runFrame(float delta, Drawing drawing) {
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
    if (drawing == Drawing::On) drawFrame();

    routines().endOfFrame(); // they may read what was drawn
    if (drawing == Drawing::On && hasWindow()) window().present();
    frames().bury();
    navigation().frame();
    runMainThreadWork();
    saveStores();
}

static double drawingSeconds = 0; ///< of the last picture

void drawFrame() {
    Clock::time_point start = Clock::now();
    renderer().draw();
    screenDrawing().frame();
    PortraitStudio::endFrame();
    Texture::endFrame();
    drawingSeconds = Seconds(Clock::now() - start).count();
}

void freeMemory() {
    releaseUnusedAssets();
    Texture::forgetUnused(0);
}

/// Nothing moves and nothing is drawn until the application is back. False when it was closed instead.
static bool sleepInBackground() {
    frames().pause(true);
    audio().setPaused(true);
    saveStores(); // a phone may end the process at any time from now on
    bool open = true;
    while (open && window().inBackground()) {
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
        open = window().poll();
    }
    audio().setPaused(false);
    frames().pause(false);
    return open;
}

void tellSleep(double seconds) {
    clocks().skip(-seconds);
    frames().pause(true);
    clocks().skip(seconds);
    frames().pause(false);
}

static double frameRate = 60;
void setFrameRate(float framesPerSecond) { frameRate = double(framesPerSecond); }

static bool isHurried = false;
void hurry() { isHurried = true; }

/// In a hurry a picture waits for twice as long as the last one took, so that most of the time is left for the work.
static Seconds pauseBetweenPictures() { return Seconds(std::clamp(2 * drawingSeconds, 0.9 / frameRate, 0.2)); }

constexpr double longestFrame = 10; // what takes longer was a sleep

void runUntilClosed() {
    audio().open();
    Clock::time_point last = Clock::now(), lastPicture = last;
    bool focused = window().focused();
    double awake = clocks().real();
    while (window().poll()) {
        if (window().focused() != focused) frames().focus(focused = !focused);
        if (window().inBackground()) {
            if (!sleepInBackground()) break;
        } else if (double gap = clocks().real() - awake; gap > longestFrame) {
            tellSleep(gap);
        }
        awake = clocks().real();
        Clock::time_point now = Clock::now();
        bool draws = !std::exchange(isHurried, false) || now - lastPicture >= pauseBetweenPictures();
        try {
            runFrame(float(Seconds(now - std::exchange(last, now)).count()), draws ? Drawing::On : Drawing::Off);
        } catch (const std::exception& fault) { // of the engine itself; the next frame may well succeed
            reportFault("frame", fault);
        }
        if (draws && window().takeMemoryWarning()) freeMemory();
        if (draws) lastPicture = Clock::now();
        // The display, for which most drivers wait, adds the rest.
        std::this_thread::sleep_until(now + Seconds(isHurried ? 0.002 : 0.9 / frameRate));
    }
    tellEnd();
}

void tellEnd() {
    frames().quit();
    saveStores();
    httpThread().waitForAll(3);
}

} // namespace engine
