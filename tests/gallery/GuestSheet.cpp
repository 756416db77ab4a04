/*
 * Lines up each guest and each costume above common grade in columns, three views below one
 * another, under an orthographic-like fit of camera height to window shape. The words given to
 * show() are put on all of them, and each call clears the guests and builds them anew. The first
 * call waits one frame for the size of the window.
 */
#include "engine/render/Camera.h"
#include "engine/ui/Text.h"
#include "game/actors/BaseActor.h"
#include "game/actors/parts/AccessoryPart.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/CostumeData.h"
#include "game/framework/ResourceManager.h"
#include "game/items/AccessoryDressRoom.h"
#include "game/items/AccessoryElement.h"
#include "game/ui/widgets/Slots.h"

/// All guests and all costumes beside each other, each from the front, from the side and from behind, with what is
/// written above them: accessories, a pose, an action.
class GuestSheet : public Component {
public:
    FIELDS(GuestSheet, guests, camera, nameTxt)
    OPERATIONS(GuestSheet, show)

    void show(std::string words);

private:
    void onStart() override { _beginning = begin(); }
    Routine begin() {
        co_await nextFrame(); // by when the screen fits the window
        show("");
    }

    Ref<Object> guests, nameTxt;
    Ref<Camera> camera;
    Routine _beginning;
};
COMPONENT(GuestSheet)

namespace {

struct Look {
    // Points to a row that the tables own.
    const CSVData::TravelerData* guest;
    std::string folder, model;
};

std::vector<Look> allLooks() {
    std::vector<Look> looks;
    CSVDataManager& tables = CSVDataManager::Instance();
    for (auto row : tables.TravelerData()) looks.push_back({row, row->assets_bundle, row->prefab});
    for (auto row : tables.CostumeData())
        if (row->grade != CostumeGradeType::Common)
            looks.push_back(
                {tables.GetTravelerData(row->traveler_id).get(), row->linked_assets_bundle, row->linked_prefab});
    return looks;
}

void wear(BaseActor& actor, std::string_view accessory) {
    for (auto row : CSVDataManager::Instance().AccessoryShowData())
        if (row->prefab == accessory) {
            AccessoryElement item;
            item.Init(row->id);
            return AccessoryDressRoom::MakePart(item).AttachActor(actor);
        }
    throw Error("there is no accessory, pose or action '" + std::string(accessory) + "'");
}

// Poses are looked up first, then actions, and what is neither is taken for an accessory, so a
// name shared by two kinds means the earlier one. An unknown word ends in the error that wear()
// throws.
void take(BaseActor& actor, std::string_view word) {
    if (auto pose = enumType(LowerBodyState{}).find(word))
        actor.ForceUpdateLowerState(LowerBodyState(pose->value));
    else if (auto action = enumType(UpperBodyAction{}).find(word))
        actor.PushActionCommand({UpperBodyAction(action->value)});
    else
        wear(actor, word);
}

} // namespace

void GuestSheet::show(std::string words) {
    constexpr Vec2 cell{1.6f, 1.8f};
    constexpr float sides[]{160, 90, -20}, heading = 1;
    const std::vector<Look> looks = allLooks();
    const float shape = camera->pixels().y / camera->pixels().x;
    // Columns are added until the rows fit the height. With 30 looks and a shape of 0.5, 14
    // columns need 9 rows and 17.2 units where 11.2 are there; 15 need 6 rows and 11.8 of 12, so
    // the loop ends there.
    size_t columns = 1;
    auto rows = [&] { return (looks.size() + columns - 1) / columns * std::size(sides); };
    while (float(rows()) * cell.y + heading > float(columns) * cell.x * shape) columns++;
    const float width = float(columns) * cell.x;
    camera->height = width * shape;

    guests->destroyChildren();
    showSlots(*nameTxt, int(looks.size()), [&](Object& name, int index) {
        const Look& look = looks[size_t(index)];
        // Starts at the top of the look's block, and each side steps one cell down before it is
        // used. In a height of 12 the first block starts at 5, and its feet come to 3.2, 1.4 and
        // -0.4.
        Vec3 feet{(float(size_t(index) % columns) + .5f) * cell.x - width / 2,
                  camera->height / 2 - heading - float(size_t(index) / columns * std::size(sides)) * cell.y, 0};
        for (float side : sides) {
            feet.y -= cell.y;
            Object& stand = Object::make(look.model, guests);
            stand.transform().setLocalPosition(feet + Vec3{0, .3f, 0});
            stand.transform().setLocalAngles({-8, 0, 0}); // seen a little from above
            BaseActor& actor =
                BaseActor::Make(ResourceManager::LoadAsset<Template>(look.folder, look.model), *look.guest, &stand);
            // The turn is on the actor and the tilt on its stand, so all three sides lean alike
            // towards the camera.
            actor.transform().setLocalAngles({0, side, 0});
            actor.Init(ActorPrivateData(*look.guest), false);
            for (std::string_view word : split(words, ' '))
                if (!word.empty()) take(actor, word);
        }
        name.get<Text>()->setText(look.model);
        // By now feet is at the third view, so the name goes beneath it.
        name.transform().setPosition(camera->toScreen(feet));
    });
}
