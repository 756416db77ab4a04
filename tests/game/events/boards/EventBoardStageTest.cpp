/*
 * Builds the real stages of the board events and checks what a player can see from their camera.
 * The first test goes through the layouts of 19 steps and looks for meshes between the camera and
 * a space. The second watches the floating event cards and asks which space each seems to belong
 * to. Both take the spaces from a DiceBoard and their positions from the stage built for it, so
 * Build has to come before any position is asked for.
 */
#include "game/events/boards/EventBoardStage.h"

#include "engine/render/Camera.h"
#include "game/data/tables/EventGameBoardStageData.h"
#include "game/events/boards/EventBoardDie.h"
#include "game/events/boards/EventBoardSpace.h"
#include "game/scenery/ClearView.h"
#include "game/scenery/motion/SinWaveMovement.h"
#include "tests/game/events/EventsTest.h"

/// Dice that show what they will roll are chosen, and paid, by counting spaces.
class EventBoardStageTest : public EventsTest {
protected:
    // The event has to run before a board can be opened. The view stays in the world until it is
    // destroyed, and the three references are overwritten by the next call.
    void open(int eventId, const char* name) {
        start(eventId);
        view = &Asset<Template>::find(name)->make(world);
        stage = view->find<EventBoardStage>();
        camera = view->find<Camera>();
    }

    Ref<Object> view;
    Ref<EventBoardStage> stage;
    Ref<Camera> camera;
};

TEST_F(EventBoardStageTest, NothingHidesASpace) {
    open(26, "bridges-stage");
    auto& record = Events::running(26)->record<DataObject::EventTypeAdvantureData>();
    for (int step = 1; step <= 19; step++) {
        auto row = Events::tables().GetEventBoardStageData(26, step);
        // Both ends of the range belong to the step, so the last layout is checked as well.
        for (int layout = row->stage_id_start; layout <= row->stage_id_end; layout++) {
            // Step and layout are written before the board is opened, which fixes the layout
            // instead of leaving it to the dice.
            record.currentBoardStageStep = std::to_string(step);
            record.currentBoardId = std::to_string(layout);
            auto board = DiceBoard::of(26);
            stage->Build(*board);
            wait(1);
            for (auto& space : board->Spaces()) {
                if (space.type == Event_Board_Space_Type::Start) continue; // the piece stands there
                // Hidden objects are skipped, as they can't cover anything.
                for (auto& mesh : stage->object().findAll<MeshRenderer>(Hidden::Skip))
                    EXPECT_FALSE(ClearView::Hides(*mesh, camera->transform().position(), stage->PlaceOf(space.order)))
                        << mesh->object().path() << " before space " << space.order << " of board " << layout << " at "
                        << step;
            }
        }
    }
}

TEST_F(EventBoardStageTest, ACardIsSeenOnItsOwnSpace) {
    for (auto [eventId, name] : {std::pair{26, "bridges-stage"}, {25, "lake-stage"}}) {
        open(eventId, name);
        auto board = DiceBoard::of(eventId);
        stage->Build(*board);
        auto seen = [&](Vec3 place) { return camera->toScreen(place).xy(); };
        // The card moves on a sine wave, so one look could catch it at a harmless height. Ten
        // looks with a wait between them catch it at different ones.
        for (int look = 0; look < 10; look++) {
            wait(12);
            for (auto& space : board->Spaces()) {
                if (space.type != Event_Board_Space_Type::Event) continue;
                Vec2 card = seen(stage->Space(space.order).object().find<SinWaveMovement>()->transform().position());
                // Distances are measured on the screen, not in the world: a card floats above its
                // space and may appear over the one behind it.
                auto nearest = std::ranges::min_element(
                    board->Spaces(), {}, [&](auto& each) { return distance(seen(stage->PlaceOf(each.order)), card); });
                EXPECT_EQ(nearest->order, space.order) << name;
            }
        }
        // Removes this stage before the next event's one is made in the same world.
        view->destroyNow();
    }
}
