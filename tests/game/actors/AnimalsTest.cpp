#include "engine/content/Content.h"
#include "engine/object/Object.h"
#include "engine/render/MeshRenderer.h"
#include "engine/template/Template.h"

#include <gtest/gtest.h>

using namespace engine;

/// One clip moves all travelers, and a phone keeps dozens of them.
TEST(Travelers, ShareTheirPartsAndAreLight) {
    const std::filesystem::path folder = "templates/travelers";
    for (const std::filesystem::path path : content().list(folder.string())) {
        if (path.parent_path() != folder || path.extension() != ".xml") continue;
        const std::string animal = path.stem();
        auto shape = Template::load(animal);
        const Object& traveler = shape->prototype();
        for (const char* part : {"body", "head", "eyes", "leftArm", "rightArm", "leftLeg", "rightLeg", "neck", "back",
                                 "eye", "mouth", "leftHand", "rightHand"})
            EXPECT_TRUE(traveler.find(part)) << animal << " has no " << part;
        size_t triangles = 0;
        for (const Ref<MeshRenderer>& renderer : traveler.findAll<MeshRenderer>())
            triangles += renderer->mesh()->data().indices.size() / 3;
        EXPECT_LT(triangles, 11000u) << animal;
    }
}
