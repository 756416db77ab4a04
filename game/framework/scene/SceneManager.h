#pragma once

#include "engine/template/SceneLoading.h"
#include "game/framework/Singleton.h"
#include "game/framework/scene/ContentsThemaType.h"

class ContentsScene;

namespace Scene {

/// Shows one content scene at a time, beside the scene that stays, and changes from one to another.
class SceneManager : public Pebblestone::Singleton<SceneManager> {
public:
    FIELDS(SceneManager)
    using Done = Callback<void(bool)>;

    /// Closes the present scene, then brings in the other. `changeDone` hears true a frame after that one is shown. Of
    /// those asked for during a change the last one follows it; the others hear false.
    void ChangeScene(ContentsThemaType type, Done changeDone = {});
    /// A content scene tells that it has started.
    void SetCurrentContentsScene(ContentsScene& scene);

    Ref<ContentsScene> CurrentContentScene() const { return _currentContentScene; }
    ContentsThemaType CurrentSceneType() const;
    /// Up to 1 while a scene is brought in, else 0.
    float LoadingSceneProgress() const { return _loading ? _loading->progress() : 0; }

private:
    struct Change {
        ContentsThemaType type;
        Done done;
    };
    Routine coChange();
    void LoadForAWhile();

    Ref<ContentsScene> _currentContentScene;
    std::optional<Change> _next;
    std::optional<SceneLoading> _loading;
    Routine _change;
};

} // namespace Scene
