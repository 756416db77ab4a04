#include "engine/content/Content.h"
#include "engine/fields/Csv.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/widgets/Slots.h"

/// All pictures that a table names, each as large as on a shelf and as small as beside a price.
class IconSheet : public Component {
public:
    FIELDS(IconSheet, icon)
    OPERATIONS(IconSheet, show)

    void show(std::string table);

private:
    void onStart() override { Localization::Instance().Init(); }

    Ref<Object> icon;
};
COMPONENT(IconSheet)

void IconSheet::show(std::string table) {
    struct Icon {
        Asset<Sprite> sprite;
        std::string name;
    };
    const auto csv = content().read("tables/" + table + ".csv");
    if (!csv) throw Error("there is no table '" + table + "'");
    std::vector<Icon> icons;
    const Localization& texts = Localization::Instance();
    for (const CsvRow& row : parseCsv(*csv)) {
        std::string name = row.cells.front();
        auto text = std::ranges::find_if(row.cells, [&](auto& cell) { return texts.HasKey(cell); });
        if (text != row.cells.end()) name += " " + texts.GetLocalText(*text);
        std::erase_if(name, [](char c) { return c == '{' || c == '}'; }); // of what is filled in elsewhere
        // Tables name a picture by its atlas and itself, side by side.
        for (size_t i = 1; i < row.cells.size(); i++)
            if (!row.cells[i - 1].empty() && !row.cells[i].empty())
                if (auto sprite = Asset<Sprite>::find(row.cells[i - 1] + "/" + row.cells[i]);
                    sprite && std::ranges::find(icons, sprite, &Icon::sprite) == icons.end())
                    icons.push_back({sprite, name});
    }
    showSlots(*icon, int(icons.size()), [&](Object& slot, int index) {
        slot.find("large")->get<Image>()->setSprite(icons[size_t(index)].sprite);
        slot.find("small")->get<Image>()->setSprite(icons[size_t(index)].sprite);
        slot.find("nameTxt")->get<Text>()->setText(icons[size_t(index)].name);
    });
}
