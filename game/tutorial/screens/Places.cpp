/*
 * Finds where elements and points of the world lie on the screen, and brings them to where the
 * player sees them. World points go through the main camera, which is moved only if the point lies
 * outside the middle part of the screen. Elements are moved by their scroll list, or put straight
 * on a pixel.
 */
#include "game/tutorial/screens/Places.h"

#include "engine/device/Window.h"
#include "engine/ui/ScrollView.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"

Vec2 middleOf(const Object& element) { return element.transform().screenArea().center(); }

Vec2 seenAt(Vec3 pointOfWorld) { return CameraManager::Instance()->mainCamera()->toScreen(pointOfWorld).xy(); }

void bringIntoView(Vec3 pointOfWorld) {
    const Vec2 screen = window().size();
    if (Area{screen * Vec2{0.15f, 0.3f}, screen * Vec2{0.7f, 0.5f}}.contains(seenAt(pointOfWorld))) return;
    CameraManager& cameras = *CameraManager::Instance();
    const Camera& camera = *cameras.mainCamera();
    const Ray middle = camera.rayAt(screen * 0.5f);
    // Where the middle of the screen meets the point's height. From a height of 10 with a slope of
    // -0.5 that is 20 along the ray. Moving by the difference centres the point and keeps the
    // camera's height.
    const Vec3 seenNow = middle.at((pointOfWorld.y - middle.origin.y) / middle.direction.y);
    cameras.cameraMoveController->NormalCameraMove(camera.transform().position() + pointOfWorld - seenNow);
}

void scrollIntoView(const Object& element) {
    Ref<ScrollView> list = element.findAbove<ScrollView>();
    if (!list) return;
    const Area view = list->transform().screenArea(), wanted = element.transform().screenArea();
    const float above = view.max().y - wanted.max().y, below = wanted.min.y - view.min.y; // room that is left there
    // With a view from 0 to 100 and an element from 110 to 130, down is 30 and up is 0. One larger
    // than the view at both ends gives 0 for both, and the list stays.
    const float up = std::max(std::min(-below, above), 0.f), down = std::max(std::min(-above, below), 0.f);
    if (up == down) return;
    const float y = list->offset().y + (up - down) / list->transform().scale().y;
    list->setOffset({list->offset().x, std::clamp(y, 0.f, std::max(list->reach().y, 0.f))});
}

void placeAt(Object& element, Vec2 pixel, Vec2 offset) {
    Transform& place = element.transform();
    if (place.scale().x == 0) return; // what is shrunk to nothing has no pixels to count from
    place.setPosition({pixel.x, pixel.y, 0});
    place.setAnchoredPosition(place.anchoredPosition() + offset);
}
