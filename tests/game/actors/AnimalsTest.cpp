/*
 * Measures the models of travelers and costumes by their geometry instead of by pictures. The
 * tests pose an actor, visit the corners of its visible meshes in world space and carry them into
 * the space of the head or the mouth. There plain numbers tell whether a nose sticks out, glasses
 * cover the eyes, or something hangs before the face. LooksTest supplies the shared steps: make(),
 * eachCorner() and Face.
 */
#include "engine/content/Content.h"
#include "engine/render/MeshRenderer.h"
#include "game/actors/models/ModelActor.h"
#include "game/actors/parts/AttachPart.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/AccessoryData.h"
#include "tests/game/actors/ActorTest.h"

/// The models of all travelers and of their costumes.
static std::vector<std::string> allLooks() {
    // The stems returned here double as template names. Comparing the parent path drops files in
    // deeper folders, and names beginning with "coat-" are passed over.
    std::vector<std::string> looks;
    for (const std::filesystem::path folder : {"templates/travelers", "templates/costumes"})
        for (const std::filesystem::path path : content().list(folder.string()))
            if (path.parent_path() == folder && path.extension() == ".xml" &&
                !path.stem().string().starts_with("coat-"))
                looks.push_back(path.stem());
    return looks;
}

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
        // Three indices make one triangle, so the limit below means fewer than 33000 indices,
        // summed over the meshes found in one traveler.
        for (const Ref<MeshRenderer>& renderer : traveler.findAll<MeshRenderer>())
            triangles += renderer->mesh()->data().indices.size() / 3;
        EXPECT_LT(triangles, 11000u) << animal;
    }
}

/// Real animals in real poses: what one sees of them can be reckoned.
class LooksTest : public ActorTest {
protected:
    // The data of id 1 serves for every look, so results differ by model alone. Unlike traveler(),
    // it does not enable interaction.
    BaseActor& make(const std::string& look) {
        const ActorPrivateData anybody(1);
        BaseActor& actor = BaseActor::Make(Asset<Template>::find(look), *anybody.tableData, &roster);
        actor.Init(anybody, false);
        return actor;
    }
    /// The middles of both eyes.
    static std::vector<Vec3> eyesOf(const BaseActor& actor) {
        std::vector<Vec3> eyes;
        for (const Object* eye : actor.object().find("eyes")->children()) eyes.push_back(eye->transform().position());
        return eyes;
    }
    /// Each corner of its shapes, in the world.
    static void eachCorner(const Object& thing, const std::function<void(const Object& part, Vec3 corner)>& visit) {
        // Hidden renderers are skipped, so a belonging that an accessory or a pose has switched
        // off cannot fail a test. The visitor also gets the part itself, to ask where it hangs.
        for (const Ref<MeshRenderer>& renderer : thing.findAll<MeshRenderer>(Hidden::Skip))
            for (const Vertex& vertex : renderer->mesh()->data().vertices)
                visit(renderer->object(), renderer->transform().toWorld(vertex.position));
    }
    /// The eyes, the mouth and the cheeks, as the head sees them.
    struct Face {
        // The cheeks are fixed points of the head's space, while mouth and eyes are read from the
        // model. toHead has to be declared before points, since members are initialised in that
        // order and points already uses it.
        explicit Face(const BaseActor& actor)
            : toHead(actor.object().find("head")->transform().matrix().inverse())
            , points{{-.41f, .23f, .35f}, {.41f, .23f, .35f}, toHead.point(actor.mouth->transform().position())} {
            for (Vec3 eye : eyesOf(actor)) points.push_back(toHead.point(eye));
        }
        // Tells whether a corner covers one of the points: less than .1 away across the face, and
        // no more than .05 deeper than the point. For the cheek at (.41, .23, .35), a corner at
        // (.45, .26, .32) is .05 aside and counts; the same corner at z .29 lies too deep and does
        // not.
        bool isBehind(Vec3 corner) const {
            const Vec3 place = toHead.point(corner);
            return std::ranges::any_of(points, [&](Vec3 point) {
                return std::hypot(place.x - point.x, place.y - point.y) < .1f && place.z > point.z - .05f;
            });
        }
        Mat4 toHead;
        std::vector<Vec3> points;
    };
};

TEST_F(LooksTest, EverybodyHasANoseABeakOrAMouth) {
    for (const std::string& look : allLooks()) {
        BaseActor& actor = make(look);
        const Mat4 toHead = actor.object().find("head")->transform().matrix().inverse();
        float farthest = 0; // from the middle of the bare head, whose skin is at 1
        eachCorner(*actor.object().find("head"), [&](const Object&, Vec3 corner) {
            // Moves the origin to the middle of the head, .38 above its pivot. The divisors below
            // are the half axes of the bare head, so a length of 1 lies on the skin. A corner at
            // (0, -.1, .55) gives about 1.08 and passes as a nose.
            const Vec3 place = toHead.point(corner) - Vec3{0, .38f, 0};
            // Only a narrow strip at the front, just below the middle, is searched, so that ears
            // or a hat cannot pass for a nose.
            if (std::fabs(place.x) < .12f && place.y < -.02f && place.y > -.25f && place.z > 0)
                farthest = std::max(farthest, length(Vec3{place.x / .6f, place.y / .52f, place.z / .52f}));
        });
        EXPECT_GT(farthest, 1.03f) << look;
        actor.object().destroyNow();
    }
}

TEST_F(LooksTest, GlassesLieOverBothEyes) {
    for (const std::string& look : allLooks())
        for (const CSVData::AccessoryData* row : CSVDataManager::Instance().AccessoryShowData()) {
            if (row->parts_type != AttachPivotType::Eye) continue;
            BaseActor& actor = make(look);
            Bounds glasses;
            eachCorner(Asset<Template>::find(row->prefab)->make(actor.eye),
                       [&](const Object&, Vec3 corner) { glasses.add(corner); });
            // Across and up, the box must enclose the middle of each eye; in depth only its front
            // has to lie beyond the eye. The comparison uses world axes, so it relies on the actor
            // standing unturned, as it was made.
            for (Vec3 eye : eyesOf(actor)) {
                EXPECT_TRUE(glasses.min.x < eye.x && eye.x < glasses.max.x && glasses.min.y < eye.y &&
                            eye.y < glasses.max.y && eye.z < glasses.max.z)
                    << look << " looks past its " << row->prefab;
            }
            actor.object().destroyNow();
        }
}

/// Hats, collars, flowers and tails: however it rests.
TEST_F(LooksTest, NothingLiesBeforeAFace) {
    for (auto pose : {LowerBodyState::Standing, LowerBodyState::SittingChair, LowerBodyState::SittingGround,
                      LowerBodyState::Lying}) {
        // Every look takes the pose first and then they settle together, so each pose costs one
        // wait of 1.5 seconds instead of one per look.
        std::vector<std::pair<std::string, BaseActor*>> actors;
        for (const std::string& look : allLooks()) {
            actors.emplace_back(look, &make(look));
            actors.back().second->ForceUpdateLowerState(pose);
        }
        live(1.5f);
        for (auto& [look, actor] : actors) {
            const Object &head = *actor->object().find("head"), &hat = *actor->object().find("ownHead");
            const Face face(*actor);
            // A set, because many corners of one part may lie before the face and each part should
            // be reported once.
            std::set<std::string> covering;
            eachCorner(actor->object(), [&](const Object& part, Vec3 corner) {
                // Parts of the head are exempt, or its own eyes and mouth would count as covering
                // themselves. What hangs below "ownHead" is checked again, although it belongs to
                // the head.
                if ((!part.isBelow(head) || part.isBelow(hat)) && face.isBehind(corner)) covering.insert(part.name());
            });
            for (const std::string& part : covering)
                ADD_FAILURE() << look << ", " << enumName(pose) << ": " << part << " lies before the face";
            actor->object().destroyNow();
        }
    }
}

TEST_F(LooksTest, WhatTheyCarryStaysAwayFromTheFace) {
    std::vector<std::pair<std::string, BaseActor*>> actors;
    // One actor per action and look, all playing at the same time, so the whole list is checked in
    // a single run of frames.
    for (const EnumType::Member& action : enumType(UpperBodyAction{}).members())
        for (const char* look : {"squirrel", "lion-marmalade"}) {
            BaseActor& actor = make(look);
            actor.PushActionCommand({UpperBodyAction(action.value)});
            actors.emplace_back(action.name + " of the " + look, &actor);
        }
    std::set<std::string> seen;
    // Twelve looks at intervals of .3 seconds follow each action through its first 3.6 seconds.
    for (int i = 0; i < 12; i++) {
        live(.3f);
        for (auto& [what, actor] : actors) {
            // Built anew for each sample, since the head moves with the animation.
            const Face face(*actor);
            eachCorner(*actor->object().find("ownRightHand"), [&](const Object&, Vec3 corner) {
                if (face.isBehind(corner)) seen.insert(what);
            });
        }
    }
    for (const std::string& what : seen) ADD_FAILURE() << what << " hides the face behind what it carries";
}

TEST_F(LooksTest, WhatTheyEatAndDrinkReachesTheMouth) {
    for (UpperBodyAction action : {Teatime, Drinking, Eating, EatingBread, EatingCake, EatingCookie, Licking}) {
        BaseActor& actor = make("fox");
        actor.ForceUpdateLowerState(LowerBodyState::SittingChair);
        actor.PushActionCommand({action});
        // Together they start at 2, far above the limit, so an action that never brings anything
        // into the right hand fails too.
        float nearest = 1, aside = 1; // the gap to the mouth, and how far from its middle
        // The condition never holds on purpose: within() serves as a loop that measures before
        // every frame for the full five seconds.
        within(5, [&] {
            Bounds held; // as the head sees it
            if (auto part = actor.GetActionPart(AttachPivotType::RightHand))
                eachCorner(part->object(),
                           [&](const Object&, Vec3 corner) { held.add(actor.mouth->transform().toLocal(corner)); });
            if (held.empty()) return false;
            // The distance from the mouth, which is the origin here, to the box, axis by axis. A
            // box from .05 to .09 gives .05; one from -.02 to .03 spans the mouth and gives 0.
            const Vec3 gap{std::max({held.min.x, -held.max.x, 0.f}), std::max({held.min.y, -held.max.y, 0.f}),
                           std::max({held.min.z, -held.max.z, 0.f})};
            // Gap and offset are taken from the same frame and judged by their sum, so a cup that
            // comes close but beside the mouth does not pass.
            if (length(gap) + std::abs(held.center().x) < nearest + aside)
                nearest = length(gap), aside = std::abs(held.center().x);
            return false;
        });
        EXPECT_LT(nearest + aside, .08f) << enumName(action);
        actor.object().destroyNow();
    }
}
