#pragma once

#include "engine/content/Content.h"
#include "engine/template/Template.h"
#include "tests/TestFolder.h"

#include <fstream>

/// A template that a test writes itself. Each needs a name of its own.
inline engine::Asset<engine::Template> testTemplate(const std::string& name, const std::string& text) {
    std::filesystem::path folder = testFolder() / "content", file = folder / "templates" / (name + ".xml");
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file) << text;
    engine::content().addFolder(folder);
    return engine::Asset<engine::Template>::find(name);
}
