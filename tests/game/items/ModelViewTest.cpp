/*
 * Drives the viewer that shows a single 3D model inside a window: when model and camera exist, how
 * models of very different size are brought to one scale, and how the backdrop is swapped. The
 * fixture builds the real deco-view template and two boxes to put on show.
 */
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/ui/CameraView.h"
#include "game/items/models/DecoObjectViewer.h"
#include "tests/game/ui/UITest.h"

namespace {

class ModelViewTest : public UITest {
protected:
    Object& frame = Asset<Template>::find("deco-view")->make(canvas);
    DecoObjectViewer& view = *frame.get<DecoObjectViewer>();
    // The longest sides are 30 and 0.2, a factor of 150 apart, yet both must end up between 1.5
    // and 2.2 on the stage.
    Asset<Template> huge = testTemplate("a-huge-thing", "<object><box size='30 10 4'/></object>"),
                    tiny = testTemplate("a-tiny-thing", "<object><box size='.1 .2 .1'/></object>");
};

} // namespace

TEST_F(ModelViewTest, ItHasAModelAndACameraOnlyWhileItIsShown) {
    frame.hide();
    view.Open(1, huge, note("made "), note("changed "));
    EXPECT_FALSE(view.CurrentModel());
    frame.show();
    Ref<Object> first = view.CurrentModel();
    // The same id keeps the model that stands there; only a new id replaces it, which empties the
    // Ref to the old one.
    view.ChangeModel(1, huge);
    EXPECT_TRUE(first);
    view.ChangeModel(2, tiny);
    EXPECT_FALSE(first);
    EXPECT_EQ(heard, "made changed ");

    Ref<Camera> camera = frame.get<CameraView>()->camera;
    frame.hide();
    EXPECT_FALSE(camera || view.CurrentModel());
}

TEST_F(ModelViewTest, AThingOfAnySizeFillsTheStage) {
    for (const Asset<Template>& thing : {huge, tiny}) {
        view.Open(1, thing);
        Vec3 size = view.CurrentModel()->find<MeshRenderer>()->bounds().size();
        float longest = std::max({size.x, size.y, size.z});
        EXPECT_TRUE(longest > 1.5f && longest < 2.2f) << longest;
    }
}

TEST_F(ModelViewTest, TheStageChangesBehindTheCurtain) {
    view.Open(1, tiny);
    Ref<Object> dais = frame.get<CameraView>()->camera->object().parent()->find("costumeObj");
    view.ChangeModelView(ModelViewType::Costume, true);
    // The change must wait until the curtain covers the stage, so right after the call the old
    // view is still there.
    EXPECT_FALSE(dais->shown());
    wait(1);
    EXPECT_TRUE(dais->shown());
    EXPECT_FALSE(frame.find("changeCurtain")->shown());
}
