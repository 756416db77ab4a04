/*
 * Builds templates from short texts and checks the meshes, places and errors that come out. Shapes
 * that cannot move on their own end up in one mesh at the top object, while named parts keep their
 * own object and mesh. On land, parts are also raised to the ground below them. Texts with a
 * broken shape have to fail with the place of the fault.
 */
#include "engine/object/Object.h"
#include "engine/render/MeshRenderer.h"
#include "tests/engine/ReadTemplate.h"

#include <gtest/gtest.h>

using namespace engine;

static void expectNear(Vec3 a, Vec3 b) { EXPECT_LT(distance(a, b), 1e-3f) << a.x << " " << a.y << " " << a.z; }

/// Whether all normals point away from the middle of a mesh.
static bool facesOutwards(const MeshData& mesh) {
    Vec3 middle = mesh.bounds().center();
    for (size_t i = 0; i < mesh.indices.size(); i += 3) {
        const Vertex &a = mesh.vertices[mesh.indices[i]], &b = mesh.vertices[mesh.indices[i + 1]],
                     &c = mesh.vertices[mesh.indices[i + 2]];
        // The order of the corners gives the direction of the face. Measuring it from the middle
        // of the bounds suits boxes and balls, but not shapes that bend inwards.
        if (dot(cross(b.position - a.position, c.position - a.position), a.position - middle) <= 0) return false;
        if (dot(a.normal(), a.position - middle) <= 0) return false;
    }
    return true;
}

TEST(Melting, KeepsPosesAndSparesParts) {
    auto thing = readTemplate(R"x(<object position="9 9 9">
        <object position="0 1 0" rotation="0 90 0" scale="-1 2 1">
            <box color="#fff" size="2 1 4" position="1 0 0"/>
            <part name="lid" position="3 0 0"><sphere color="#f00"/></part>
            <part name="knob" position="0 3 0" scale="2"><sphere color="#f00"/></part>
        </object></object>)x");
    const Object& top = thing->prototype();
    const MeshData& still = top.get<MeshRenderer>()->mesh()->data();
    // The box reaches from 0 to 2 along its x, which was mirrored and then turned towards -z.
    expectNear(still.bounds().min, {-2, 0, 0});
    // Along y the box's -0.5 to 0.5 is doubled and raised by 1, which gives 0 to 2; its z from -2
    // to 2 has become x. The 9 9 9 of the top object is not part of the mesh.
    expectNear(still.bounds().max, {2, 2, 2});
    // The scale of -1 turns triangles inside out, so their corners have to be reordered when they
    // are melted in.
    EXPECT_TRUE(facesOutwards(still));
    EXPECT_EQ(top.find("box"), nullptr);

    const MeshData& moving = top.find("lid")->get<MeshRenderer>()->mesh()->data();
    // The sphere stays around the origin of its own part, as its position belongs to the object
    // and not to the mesh.
    expectNear(moving.bounds().center(), {0, 0, 0});
    EXPECT_TRUE(facesOutwards(moving));

    // The knob is twice as large, but by the scale of its object, so the mesh can still be the
    // same one.
    EXPECT_EQ(top.find("knob")->get<MeshRenderer>()->mesh(), top.find("lid")->get<MeshRenderer>()->mesh())
        << "equal shapes share theirs";

    Object& copy = thing->make();
    EXPECT_EQ(copy.get<MeshRenderer>()->mesh(), top.get<MeshRenderer>()->mesh()) << "copies share the mesh";
    copy.destroyNow();
}

TEST(Melting, StandsThingsOnTheLand) {
    auto island = readTemplate(R"x(<object>
        <Land outline="9 0;0 9;-9 0;0 -9">
            <shore at="-1" height="-2" color="#cc8"/><shore at="1" height="1" color="#8c8"/>
        </Land>
        <Hill at="3 0" radius="2 2" height=".5" flat=".5"/>
        <object><part name="high" position="3 .25 0"/></object>
        <part name="low" position="-3 0 0"/><part name="sea" position="3 -1.3 0"/></object>)x");
    // The land is 1 high and the hill adds 0.5, so 0.25 above it is 1.75. The part at -1.3 lies
    // below the water and keeps its height.
    expectNear(island->prototype().find("high")->transform().position(), {3, 1.75f, 0});
    expectNear(island->prototype().find("low")->transform().position(), {-3, 1, 0});
    expectNear(island->prototype().find("sea")->transform().position(), {3, -1.3f, 0});
    EXPECT_NEAR(island->prototype().get<MeshRenderer>()->mesh()->bounds().max.y, 1.5f, 0.01f);
}

TEST(Melting, TellsWhereAShapeIsBroken) {
    struct Case {
        const char *text, *error;
    };
    for (const Case& c : std::initializer_list<Case>{
             {"<object>\n<sphere color='mauvish'/></object>", ":2: <sphere> color: "},
             {"<sphere height='3'/>", ":1: <sphere>: a shape is no part of a screen"},
             {"<prism outline='0 0;1 0'/>", ":1: <prism>: an outline has at least three points"},
             {"<prism outline='0 0;0 1;1 0'/>", ":1: <prism>: the outline crosses itself or runs clockwise"},
             {"<lathe profile='1 2 3'/>", ":1: <lathe> profile: "},
             {"<tube path='0 0 0;0 1 0;0 2 0' radius='1;2'/>", ":1: <tube>: give one radius, or one for each point"},
             {"<object><Land outline='0 0;1 0;0 1'/></object>", ":1: <Land>: a shore has at least two steps"},
             {"<object><Hill/></object>", ":1: <Hill>: there is no land before it"}}) {
        try {
            readTemplate(c.text);
            // Without this a text that is accepted by mistake would pass unnoticed.
            ADD_FAILURE() << "no error: " << c.text;
        } catch (const Error& error) {
            EXPECT_TRUE(std::string(error.what()).starts_with(std::string("templates/built.xml") + c.error))
                << error.what();
        }
    }
}
