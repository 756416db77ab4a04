#pragma once

#include "engine/content/Content.h"
#include "engine/template/Template.h"
#include "tests/TestFolder.h"

#include <fstream>

/// The template that a text describes, as if it stood in built.xml.
inline std::shared_ptr<const engine::Template> readTemplate(const std::string& text) {
    auto folder = testFolder() / "built";
    std::filesystem::create_directories(folder / "templates");
    std::ofstream(folder / "templates/built.xml") << text;
    engine::content().addFolder(folder);
    return engine::Template::load("built");
}
