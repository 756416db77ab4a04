/*
 * Two static Tappables tie a tap in normal play to a box: each looks for the nearest object on the
 * ray with its tag, then either shows the offline finds or collects the treasure.
 */
#include "game/camera/Tappable.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/items/OfflineBoxElement.h"
#include "game/items/TreasureElement.h"

// What a tap on a box does.

static Ref<Object> findTagged(const Ray& ray, std::string_view tag) {
    return Tappable::nearest(ray, [tag](const Object& object) { return object.tag() == tag; });
}

static const Tappable offlineBox(
    GamePlayMode::Normal, Tappable::Rank::OfflineBox,
    [](const Ray& ray) { return findTagged(ray, DefsValue::ConstantValue::TAG_OFFLINEBOX); },
    [](Object&) { OfflineBoxElement::ShowFinds(); });

static const Tappable treasureBox(
    GamePlayMode::Normal, Tappable::Rank::Treasure,
    [](const Ray& ray) { return findTagged(ray, DefsValue::ConstantValue::TAG_TREASUREBOX); },
    [](Object& tapped) {
        // The object was found by its tag alone, so one without the component is passed over.
        if (auto treasure = tapped.get<TreasureElement>()) treasure->GetTreasure();
    });
