/*
 * Gathers the names of all pictures in the wide and tall folders, then fills, draws and saves one
 * page after another. Both pictures of a screen share a slot under its name. When the last page is
 * saved, the window closes.
 */
#include "engine/app/App.h"
#include "engine/device/Log.h"
#include "engine/device/Window.h"
#include "engine/render/RenderTarget.h"
#include "engine/render/Texture.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/Text.h"
#include "game/Engine.h"
#include "game/ui/widgets/Slots.h"

#include <filesystem>
#include <fmt/format.h>
#include <set>

/// Puts what `--sheets` has pictured onto pages, each screen with its name, then ends the program.
class SheetPages : public Component {
public:
    FIELDS(SheetPages, sheet, _perPage)

private:
    const std::filesystem::path _folder = "build/pictures/sheets";

    void onStart() override { _making = make(); }

    Routine make() {
        // A set, so a screen found in both folders is listed once, and the pages are in order of
        // name.
        std::set<std::string> found;
        for (const char* display : {"wide", "tall"}) {
            // Made if absent, since going through a missing folder would throw.
            std::filesystem::create_directories(_folder / display);
            for (auto& file : std::filesystem::directory_iterator(_folder / display))
                found.insert(file.path().filename().string());
        }
        const std::vector<std::string> names(found.begin(), found.end());
        // Ten names at four a page give pages 1 to 3, the last with two. _perPage must be above 0,
        // or first would not advance.
        for (size_t first = 0, page = 1; first < names.size(); first += _perPage, page++) {
            showSlots(*sheet, int(std::min<size_t>(_perPage, names.size() - first)),
                      [&](Object& slot, int index) { fill(slot, names[first + size_t(index)]); });
            co_await nextFrame();
            drawFrame();
            // Saved beside the two folders, not in them, so a later run does not take pages for
            // screens.
            std::string file = _folder / fmt::format("page-{:03}.png", page);
            readWindow().save(file);
            log(Level::Info, "took " + file);
        }
        window().close();
    }

    void fill(Object& slot, const std::string& name) const {
        slot.find("nameTxt")->get<Text>()->setText(std::filesystem::path(name).stem().string());
        for (const char* display : {"wide", "tall"}) {
            const std::filesystem::path file = _folder / display / name;
            auto picture = std::filesystem::exists(file) ? std::make_shared<Texture>(Picture::load(file)) : nullptr;
            if (picture) picture->id(); // made at once: the page is saved before others would have been drawn
            // Set even when there is no picture, so the slot does not keep one from an earlier
            // page.
            slot.find(display)->get<RawImage>()->setTexture(picture);
        }
    }

    Ref<Object> sheet;
    size_t _perPage = 4;
    Routine _making;
};
COMPONENT(SheetPages)
