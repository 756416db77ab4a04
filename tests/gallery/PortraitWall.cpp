/*
 * Collects the picture names of four tables into one list when it starts, then gives each name a
 * slot. The tables follow one another, so with 30 travelers slot 30 shows the first accessory. A
 * picture named by two rows appears twice.
 */
#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/LandmarkData.h"
#include "game/data/tables/TravelerData.h"
#include "game/ui/widgets/Slots.h"

/// The pictures of all travelers, accessories, decorations and landmarks beside each other.
class PortraitWall : public Component {
public:
    FIELDS(PortraitWall, portrait)

private:
    void onStart() override {
        CSVDataManager& tables = CSVDataManager::Instance();
        std::vector<std::string> sprites;
        for (auto row : tables.TravelerData()) sprites.push_back(row->ui_icon_path + "/" + row->ui_icon_name);
        for (auto row : tables.AccessoryShowData()) sprites.push_back(row->icon_path + "/" + row->icon_name);
        for (auto row : tables.DecoObjectData()) sprites.push_back(row->icon_path + "/" + row->icon_name);
        for (auto row : tables.LandmarkDatas()) sprites.push_back(row->icon_path + "/" + row->icon_name);
        // The list ends with onStart, and the function refers to it, so the slots must be filled
        // within this call.
        showSlots(*portrait, int(sprites.size()),
                  [&](Object& slot, int index) { slot.get<Image>()->setSprite(sprites[size_t(index)]); });
    }

    Ref<Object> portrait;
};
COMPONENT(PortraitWall)
