#include "game/tutorial/screens/Places.h"

#include "game/camera/CameraManager.h"

Vec2 middleOf(const Object& element) { return element.transform().screenArea().center(); }

Vec2 seenAt(Vec3 pointOfWorld) { return CameraManager::Instance()->mainCamera()->toScreen(pointOfWorld).xy(); }

void placeAt(Object& element, Vec2 pixel, Vec2 offset) {
    Transform& place = element.transform();
    if (place.scale().x == 0) return; // what is shrunk to nothing has no pixels to count from
    place.setPosition({pixel.x, pixel.y, 0});
    place.setAnchoredPosition(place.anchoredPosition() + offset);
}
